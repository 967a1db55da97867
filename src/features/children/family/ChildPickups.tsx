import user from 'lucide/dist/esm/icons/user.mjs'
import { View } from 'react-native'
import { type AuthorizedPickup, useChildPickupsQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { NumberUtils } from '@/core/utils/NumberUtils'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { type InformationRow, InformationRows } from '@/ui/layout/InformationRows'

/** Everybody who may collect a child, beside its parents. */
export function ChildPickups({ childId }: { childId: string }) {
  const { currentData: pickups, isError, refetch } = useChildPickupsQuery({ childId }, readOnReturn)

  if (pickups?.length) {
    return pickups.map((pickup, i) => (
      <View key={pickup._id} style={{ gap: 12 }}>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6 }}>
          <LuIcon name={user} size={14} color="black60" />
          <UIText heading={3} weight="semiBold" color="black60">
            {`${NumberUtils.formatOrdinalWord(i + 1)} ${translate('LABEL_AUTHORIZED_PICKUP')}`}
          </UIText>
        </View>
        <View style={{ paddingLeft: 20 }}>
          <InformationRows rows={listContacts(pickup)} />
        </View>
      </View>
    ))
  }

  return (
    <View style={{ minHeight: 100, alignItems: 'center', justifyContent: 'center' }}>
      {pickups && <UIText text="HINT_NO_PICKERS_ADDED" color="black60" align="center" />}
      {isError && (
        <LuButton variant="outline" onPress={refetch}>
          BTN_TRY_AGAIN
        </LuButton>
      )}
    </View>
  )
}

function listContacts({ email, profile }: AuthorizedPickup): InformationRow[] {
  const relation = profile.relation && `(${profile.relation})`
  return [
    { title: 'LABEL_NAME', value: ArrayUtils.joinTruthyStrings([fullName(profile), relation]) },
    { title: 'LABEL_PIN', value: profile.attendance_pin_code || '-' },
    { title: 'LABEL_EMAIL', value: email || '-' },
    { title: 'LABEL_PHONE_NUMBER', value: PhoneUtils.formatPhoneNumber(profile.phone) || '-' },
  ]
}

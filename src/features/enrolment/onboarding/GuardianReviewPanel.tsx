import person from 'lucide/dist/esm/icons/user-round.mjs'
import type { ComponentType } from 'react'
import { View } from 'react-native'
import type { LeadParent, LeadPickup } from '@/core/api/leads'
import { AddressUtils } from '@/core/utils/AddressUtils'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { EmailText } from '@/ui/basics/EmailText'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { themed } from '@/ui/theme/theme'
import { ReviewAccordion } from './ReviewAccordion'
import { ReviewHead } from './ReviewHead'

type GuardianReviewPanelProps = { title: string; Picture: ComponentType; users: (LeadParent | LeadPickup)[] }

const useStyles = themed(theme => ({
  box: {
    gap: theme.space(1),
    padding: theme.space(4),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.sm,
  },
}))

const { returnIf } = ArrayUtils
const addressOf = ({ basic_profile }: LeadParent | LeadPickup) =>
  'addresses' in basic_profile ? AddressUtils.format(basic_profile.addresses[0]) : '-'

/** The adults of the registration, be they parents or pickup persons. */
export function GuardianReviewPanel({ title, Picture, users }: GuardianReviewPanelProps) {
  const styles = useStyles()
  const address = users.map(addressOf).find(text => text !== '-')
  return (
    <>
      <ReviewHead title={title} Picture={Picture} />
      <View>
        {users.map(({ basic_profile: profile }, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: nothing changes here, and two may share an address
          <ReviewAccordion key={i} title={fullName(profile)} description={profile.relation} iconName={person}>
            <View style={styles.box}>
              <InformationRows
                rows={[
                  { title: 'LABEL_EMAIL', value: <EmailText email={profile.email} /> },
                  ...returnIf(profile.phone, { title: 'LABEL_PHONE_NUMBER', value: profile.phone }),
                  ...returnIf(profile.workplace, { title: 'LABEL_WORKPLACE', value: profile.workplace }),
                ]}
              />
            </View>
          </ReviewAccordion>
        ))}
      </View>
      {address && (
        <View style={styles.box}>
          <UIText weight="bold">Address of your child</UIText>
          <UIText>{address}</UIText>
        </View>
      )}
    </>
  )
}

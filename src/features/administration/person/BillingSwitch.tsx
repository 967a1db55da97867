import { View } from 'react-native'
import type { User } from '@/core/api/users'
import { translate } from '@/core/texts/translate'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UISwitch } from '@/ui/choices/UISwitch'
import { LuTooltip } from '@/ui/menus/LuTooltip'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { ChangeBillingAddressModal } from './ChangeBillingAddressModal'

type BillingSwitchProps = {
  parent: User
  /** Whether this parent pays the family's bills. */
  isPayer: boolean
  refetch: () => unknown
}

/** Whether a parent pays the bills. It moves with the school's record alone: a press only asks who is to pay instead. */
export function BillingSwitch({ parent, isPayer, refetch }: BillingSwitchProps) {
  // The child tells who its other parents are.
  const seesChildren = useUserAuthority().currentUserHasPermission(['school.student.view'])
  const dialog = useKeptDialog<{ isPayer: boolean }>()
  const hint = translate(isPayer ? 'HINT_TOGGLE_OFF_BILLING_EMAIL' : 'HINT_TOGGLE_ON_BILLING_PARENT')
  return (
    <View style={{ alignSelf: 'flex-start' }}>
      <LuTooltip label={hint}>
        <UISwitch
          aria-label={`${translate('LABEL_BILLING_ADDRESS')}. ${hint}`}
          value={isPayer}
          isDisabled={!seesChildren}
          onToggle={() => dialog.open({ isPayer })}
        />
      </LuTooltip>
      <ChangeBillingAddressModal
        key={dialog.key}
        isOpen={dialog.isOpen}
        onClose={dialog.close}
        userId={parent._id}
        childId={parent.children?.[0]?._id}
        value={dialog.subject?.isPayer ?? isPayer}
        refetch={refetch}
      />
    </View>
  )
}

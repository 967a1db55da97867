import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import { useState } from 'react'
import { BillState } from '@/core/enums/bills'
import { UserRole } from '@/core/enums/users'
import { BookedCareLink, StoreHint } from '@/features/billing-store/parts/StoreHint'
import { usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { PageScroll } from '@/ui/basics/PageScroll'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { AvailAnExtraDaySlider } from './AvailAnExtraDaySlider'

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
  content: { gap: theme.space(6), width: '100%', maxWidth: 640, alignSelf: 'center', padding: theme.space(4) },
}))

/** Where parents ask for days beyond their children's plans, and the family finds those that it has. */
export default function MyExtraDay() {
  const styles = useStyles()
  const router = useExtendedRouter()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const [isPicking, setPicking] = useState(false)
  const { pay, paymentSheet } = usePaymentSheet()

  /** The days are there by now, paid or not. */
  function settle(cost: number, id?: string) {
    if (cost === 0) return
    const unpaidNote = 'The care is booked. You can also pay later: the bill is under Billing.'
    if (id) pay({ checkoutData: { id, scope: 'Store::ExtraDayBillable' }, amount: cost, unpaidNote })
    // The answer that names the payment got lost, but each day has a bill of its own.
    else router.push(`/my-bills?activeBillChip=${BillState.PENDING}`)
  }

  return (
    <>
      <PageTitle>LABEL_EXTRA_DAY</PageTitle>
      <PageScroll showsVerticalScrollIndicator={false} style={styles.page} contentContainerStyle={styles.content}>
        <StoreHint text="HINT_EXTRA_DAY_REQUESTS" />
        {isParent && (
          <>
            <UIText
              text="LABEL_PICK_YOUR_DESIRED_DAY_EXTRA_DAY"
              heading={1}
              size={18}
              weight="semiBold"
              align="center"
            />
            <LuButton variant="outline" endIconName={calendar} testID="btnPickADate" onPress={() => setPicking(true)}>
              BTN_PICK_A_DATE
            </LuButton>
          </>
        )}
        <BookedCareLink title="LABEL_AVAILED_EXTRA_DAY" href="/my-store/my-extra-day/my-extra-day-requests" />
      </PageScroll>
      {isPicking && <AvailAnExtraDaySlider onClose={() => setPicking(false)} onAvailed={settle} />}
      {paymentSheet}
    </>
  )
}

/*
 * Reads all the family's bills in one state and shows them as cards, with a header that sums up
 * what is to be paid. One filter serves both the reading and the removal of a bill that has just
 * been paid. If nothing is overdue, the pending bills are read as well, so that the header can
 * point to them. The payment sheet belongs to this component, and whether it is open also decides
 * how the bills are refreshed.
 */
import { useRouter } from 'expo-router'
import { memo } from 'react'
import { RefreshControl, View } from 'react-native'
import unpaidBill from '@/assets/images/unpaid-bill.svg'
import { takeOutBill, useAllBillsQuery } from '@/core/api/bills'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { BillState, BillTag } from '@/core/enums/bills'
import { useAppDispatch } from '@/core/store/createStore'
import { translate } from '@/core/texts/translate'
import { MobilePaymentCard } from '@/features/billing-store/payments/MobilePaymentCard'
import { thank, usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuList } from '@/ui/lists/LuList'
import { useResponsiveValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { billLooks } from './billLooks'
import { MyBillsCard } from './MyBillsCard'
import { totalAmount } from './totalAmount'

/**
 * This query names each tag, where the office's list begins with an empty array. It is made once
 * here and so stays the same array on every render.
 */
const tag = Object.values(BillTag)

const useStyles = themed(theme => ({
  bills: { flex: 1 },
  list: { paddingHorizontal: theme.space(2), paddingBottom: theme.space(4) },
  title: { paddingHorizontal: theme.space(4), paddingBottom: theme.space(3) },
}))

/** The bills in one state, what they come to, and the way to pay them. */
export const ParentBills = memo(function ParentBills({ status }: { status: BillState }) {
  const styles = useStyles()
  const router = useRouter()
  const columns = useResponsiveValue({ base: 1, md: 2, xl: 3 })
  const dispatch = useAppDispatch()
  // The query and takeOutBill get this same filter, so the paid bill is taken from the list that
  // is on show. The two must not drift apart.
  const filter = { state: status, stage: null, period: TimePeriods.YEARLY, billing_start_date: useToday(), tag }
  const { pay, paymentSheet } = usePaymentSheet((_, { id }) => {
    dispatch(takeOutBill(filter, id))
    thank()
  })
  // A payment can arrive while the window is out of sight. One that the sheet waits for is read when it closes.
  const reading = { ...readOnReturn, refetchOnFocus: !paymentSheet }
  const { data: bills, isError, isFetching, refetch } = useAllBillsQuery(filter, reading)
  // What remains in look after the title and the summary is spread onto each card as props, and
  // may include the words of the pay link.
  const { title, summary, ...look } = billLooks[status]
  // Whoever is late with nothing may still have something to pay.
  const isNothingLate = status === BillState.OVERDUE && bills?.length === 0
  // Skipped until the overdue list has been read and found empty; bills being undefined doesn't
  // count as empty. The skip stands last so that nothing in reading can undo it.
  const pending = useAllBillsQuery({ ...filter, state: BillState.PENDING }, { ...reading, skip: !isNothingLate })
  // With 0 overdue and 2 pending, the header adds up those 2 and the list says "Nothing is
  // overdue". With 0 and 0 it says "There are no bills". If the pending ones couldn't be read, it
  // claims only the former.
  const open = isNothingLate && pending.data?.length ? pending.data : undefined

  // The list waits for the pending bills too, or it would say for a moment that there are none.
  // Bills already at hand are tested before isError, so a failed refresh doesn't replace them with
  // the error panel.
  return (
    <View style={styles.bills}>
      <UIText heading={2} weight="semiBold" color="black60" style={styles.title}>
        {translate(title).toUpperCase()}
      </UIText>
      {bills && !pending.isLoading ? (
        <LuList
          data={bills}
          columns={columns}
          header={
            summary && bills.length > 0 ? (
              <MobilePaymentCard {...summary} imgSrc={unpaidBill} amount={totalAmount(bills)} />
            ) : open ? (
              <MobilePaymentCard
                {...billLooks.pending.summary!}
                imgSrc={unpaidBill}
                amount={totalAmount(open)}
                onShow={() => router.setParams({ activeBillChip: BillState.PENDING })}
              />
            ) : undefined
          }
          empty={open || pending.isError ? 'Nothing is overdue' : 'There are no bills'}
          refreshControl={<RefreshControl refreshing={isFetching} onRefresh={() => void refetch()} />}
          contentContainerStyle={styles.list}
        >
          {bill => <MyBillsCard {...look} bill={bill} pay={pay} />}
        </LuList>
      ) : isError ? (
        <ErrorPanel retry={refetch} />
      ) : (
        <Loader />
      )}
      {paymentSheet}
    </View>
  )
})

/*
 * Holds what the office has chosen (page, search text and filters) and hands it to the bar above
 * and to the list in each tab. A choice in the bar comes back as a change to that state, and the
 * lists get it as props on the next render. A list that wants to change a bill calls askWhether,
 * which puts the question first and leaves the mutation to the answer.
 */
import ban from 'lucide/dist/esm/icons/ban.mjs'
import cheque from 'lucide/dist/esm/icons/banknote-check.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import { useState } from 'react'
import { type Bill, type BillFilter, useChangeBillPaymentStatusMutation } from '@/core/api/bills'
import { TimePeriods } from '@/core/enums/attendance'
import { BillState } from '@/core/enums/bills'
import { written } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { PageSheet } from '@/shell/pages/StaffPage'
import { LuTabs } from '@/ui/layout/LuTabs'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { AmountPaidList } from './AmountPaidList'
import { BillingActions } from './BillingActions'
import type { BillChange } from './billChanges'

const tabs = [
  { key: BillState.OVERDUE, title: 'LABEL_AMOUNT_OVERDUE', iconName: clock },
  { key: BillState.PENDING, title: 'LABEL_PENDING', iconName: loader },
  { key: BillState.PAID, title: 'LABEL_AMOUNT_PAID', iconName: cheque },
  { key: BillState.CANCELLED, title: 'LABEL_CANCELLED', iconName: ban },
]

/** The bills by their state, and the question that is asked before one changes it. */
export function BillingTabs() {
  const { page, setPage, perPage, query, search } = useListQueryStates()
  // The initial value is made by a function, so the date is worked out once, when the tabs are
  // first shown, and not on each render. The state stays null here because AmountPaidList puts
  // that of its own tab over it.
  const [filters, setFilters] = useState<BillFilter>(() => ({
    billing_start_date: DateUtils.serializeDate(new Date()),
    period: TimePeriods.YEARLY,
    tag: [],
    stage: null,
    state: null,
  }))
  const { ask, confirmation } = useConfirmation()
  const [changeStatus] = useChangeBillPaymentStatusMutation()

  const askWhether = ({ bill, change }: { bill: Bill; change: BillChange }) =>
    ask({
      icon: change.icon,
      description: change.question,
      about: written(`${bill.actor?.name ?? '-'}, CHF ${bill.amount}`),
      btnText: { primary: change.name, secondary: change.refusal },
      primaryBtnColor: 'primary.500',
      // Asking changes nothing by itself: the mutation runs only when write is called. It sends
      // the bill's ref_id and the state it is to get, for example paid for "Mark as Paid".
      write: () => changeStatus({ billId: bill.ref_id, body: { state: change.state } }),
    })

  return (
    <>
      <BillingActions
        filters={filters}
        onFiltersChange={change => {
          // The bar tells only what differs, so it is laid over the other filters. Page 1 follows
          // because a page number fits one set of filters: page 4 of a long list may not exist in
          // a shorter one.
          setFilters({ ...filters, ...change })
          setPage(1)
        }}
        onQueryChange={search}
      />
      <PageSheet>
        <LuTabs
          tabs={tabs.map(tab => ({
            ...tab,
            component: AmountPaidList,
            props: { query, filters, state: tab.key, page, perPage, onPageChange: setPage, onChange: askWhether },
          }))}
          onChangeTabIndex={() => setPage(1)}
        />
      </PageSheet>
      {confirmation}
    </>
  )
}

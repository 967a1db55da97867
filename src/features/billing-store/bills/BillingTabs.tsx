/*
 * Ties the bar, the four tabs and the question before a change to one list query. useListQuery
 * supplies the filters, the search field and the paging; the bar and the lists change them only
 * through what it hands out. The tab in front is itself a filter, so choosing a tab and choosing a
 * period take the same path. A change to a bill goes from the list to askWhether and is written
 * from there.
 */
import ban from 'lucide/dist/esm/icons/ban.mjs'
import cheque from 'lucide/dist/esm/icons/banknote-check.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import { type Bill, type BillFilter, useChangeBillPaymentStatusMutation } from '@/core/api/bills'
import { TimePeriods } from '@/core/enums/attendance'
import { BillState } from '@/core/enums/bills'
import { written } from '@/core/texts/translate'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { LuTabs } from '@/ui/layout/LuTabs'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { AmountPaidList } from './AmountPaidList'
import { BillingActions } from './BillingActions'
import type { BillChange } from './billChanges'
import { billTitle } from './billTitle'

/**
 * The key serves as the state to read and as the mark of the active tab. LuTabs reports a tab by
 * its index, which is looked up in this array, so the tabs must be drawn in this order.
 */
const tabs = [
  { key: BillState.OVERDUE, title: 'LABEL_AMOUNT_OVERDUE', iconName: clock },
  { key: BillState.PENDING, title: 'LABEL_PENDING', iconName: loader },
  { key: BillState.PAID, title: 'LABEL_AMOUNT_PAID', iconName: cheque },
  { key: BillState.CANCELLED, title: 'LABEL_CANCELLED', iconName: ban },
]

/** The bills by their state, and the question that is asked before one changes it. */
export function BillingTabs() {
  // The starting filters are a function of the day, since the list begins at today. The state has
  // to name a tab from the start, because activeTabKey is read from it.
  const { params, filters, changeFilters, searchField, pages } = useListQuery<BillFilter>({
    filters: today => ({
      billing_start_date: today,
      period: TimePeriods.YEARLY,
      tag: [],
      stage: null,
      // That of the tab in front.
      state: BillState.OVERDUE,
    }),
    keptAs: 'bills',
  })
  const { ask, confirmation } = useConfirmation()
  const [changeStatus] = useChangeBillPaymentStatusMutation()

  // The title from billTitle goes through written and not as a bare string, unlike the question
  // and the button texts beside it.
  const askWhether = ({ bill, change }: { bill: Bill; change: BillChange }) =>
    ask({
      icon: change.icon,
      description: change.question,
      about: written(billTitle(bill)),
      btnText: { primary: change.name, secondary: change.refusal },
      primaryBtnColor: 'primary.500',
      // Handed over as a function, so a bill keeps its state until the question calls it.
      write: () => changeStatus({ billId: bill.ref_id, body: { state: change.state } }),
    })

  return (
    <>
      <BillingActions filters={filters} onFiltersChange={changeFilters} {...searchField} />
      <PageSheet>
        <LuTabs
          tabs={tabs.map(tab => ({
            ...tab,
            component: AmountPaidList,
            props: {
              query: params.query,
              filters,
              state: tab.key,
              ...pages,
              // LastYearsBills reaches this through AmountPaidList. Only the start date is
              // replaced; the period, the kind and the tab stay as they were chosen.
              onDateChange: (billing_start_date: string) => changeFilters({ billing_start_date }),
              onChange: askWhether,
            },
          }))}
          activeTabKey={filters.state ?? undefined}
          onChangeTabIndex={i => changeFilters({ state: tabs[i]!.key })}
        />
      </PageSheet>
      {confirmation}
    </>
  )
}

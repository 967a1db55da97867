import ban from 'lucide/dist/esm/icons/ban.mjs'
import cheque from 'lucide/dist/esm/icons/banknote-check.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { type Bill, type BillFilter, useChangeBillPaymentStatusMutation } from '@/core/api/bills'
import { TimePeriods } from '@/core/enums/attendance'
import { BillState } from '@/core/enums/bills'
import { useListQuery } from '@/shell/pages/useListQuery'
import { LuTabs } from '@/ui/layout/LuTabs'
import { DeleteConfirmationModal } from '@/ui/overlays/DeleteConfirmationModal'
import { themed } from '@/ui/theme/theme'
import { AmountPaidList } from './AmountPaidList'
import { BillingActions } from './BillingActions'
import type { BillChange } from './billChanges'

const tabs = [
  { key: BillState.OVERDUE, title: 'LABEL_AMOUNT_OVERDUE', iconName: clock },
  { key: BillState.PENDING, title: 'LABEL_PENDING', iconName: loader },
  { key: BillState.PAID, title: 'LABEL_AMOUNT_PAID', iconName: cheque },
  { key: BillState.CANCELLED, title: 'LABEL_CANCELLED', iconName: ban },
]

const useStyles = themed(theme => ({
  sheet: { overflow: 'hidden', borderRadius: theme.radius.md, backgroundColor: theme.color('white') },
}))

/** The bills by their state, and the question that is asked before one changes it. */
export function BillingTabs() {
  const styles = useStyles()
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
  const [asked, setAsked] = useState<{ bill: Bill; change: BillChange }>()
  const [changeStatus] = useChangeBillPaymentStatusMutation()

  async function confirm({ bill, change }: NonNullable<typeof asked>) {
    const { error } = await changeStatus({ billId: bill.ref_id, body: { state: change.state } })
    // Whoever has gone on to another bill meanwhile keeps that question.
    if (!error) setAsked(current => (current === asked ? undefined : current))
  }

  return (
    <>
      <BillingActions filters={filters} onFiltersChange={changeFilters} {...searchField} />
      <View style={styles.sheet}>
        <LuTabs
          tabs={tabs.map(tab => ({
            ...tab,
            component: AmountPaidList,
            props: { query: params.query, filters, state: tab.key, ...pages, onChange: setAsked },
          }))}
          activeTabKey={filters.state ?? undefined}
          onChangeTabIndex={i => changeFilters({ state: tabs[i]!.key })}
        />
      </View>
      {asked && (
        <DeleteConfirmationModal
          open
          onClose={() => setAsked(undefined)}
          icon={asked.change.icon}
          description={asked.change.question}
          btnText={{ primary: asked.change.name, secondary: asked.change.refusal }}
          primaryBtnColor="primary.500"
          onConfirmedClose={() => confirm(asked)}
        />
      )}
    </>
  )
}

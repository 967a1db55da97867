/*
 * Draws the bar above the bills: search, date, period, kind of bill and the button that starts a
 * reconciliation. It holds no choice itself; what is selected is worked out from the filters it is
 * given, and each choice is reported as a partial change for the owner to merge. The two tables
 * below tie the position of an entry in its menu to the filter value it stands for.
 */
import sync from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { type BillFilter, useReconcileBillsMutation } from '@/core/api/bills'
import { TimePeriods } from '@/core/enums/attendance'
import { BillTag } from '@/core/enums/bills'
import { LuButton } from '@/ui/basics/LuButton'
import { ListBar } from '@/ui/lists/ListBar'
import { DropDownSelector } from '@/ui/menus/DropDownSelector'
import { LuTooltip } from '@/ui/menus/LuTooltip'

/**
 * The position links both ways: findIndex marks the period in use, and the index that was pressed
 * picks the new one. The menu and these lookups must use the same array.
 */
const periods = [
  { name: 'LABEL_MONTHLY', period: TimePeriods.MONTHLY },
  { name: 'LABEL_YEARLY', period: TimePeriods.YEARLY },
]

/**
 * An entry is recognised by its first tag alone, so no two may begin with the same one. "All" has
 * none: for an empty filter both sides are undefined, which gives index 0.
 */
const kinds: { name: string; tag: BillTag[] }[] = [
  { name: 'LABEL_ALL', tag: [] },
  { name: 'LABEL_TUITION_FEES', tag: [BillTag.TUITION] },
  { name: 'LABEL_CHANGE_REQUEST', tag: [BillTag.CHANGE_REQUEST] },
  { name: 'LABEL_BOOKING', tag: [BillTag.BOOKING] },
  { name: 'LABEL_ENROLLMENT', tag: [BillTag.ENROLLMENT] },
  { name: 'LABEL_WAIT_LIST', tag: [BillTag.WAIT_LIST] },
]

type BillingActionsProps = {
  filters: BillFilter
  /** Told only of what changes. */
  onFiltersChange: (change: Partial<BillFilter>) => void
  query: string
  onQueryChange: (query: string) => void
}

/** Chooses which bills are listed, and has the school look for payments that have arrived. */
export function BillingActions({ filters, onFiltersChange, query, onQueryChange }: BillingActionsProps) {
  // Called without arguments, so the filters and the search on show have no part in what is
  // reconciled.
  const [reconcile] = useReconcileBillsMutation()
  return (
    <ListBar
      placeholder="LABEL_SEARCH_STUDENT"
      mode={filters.period}
      date={filters.billing_start_date}
      onDateChange={billing_start_date => onFiltersChange({ billing_start_date })}
      query={query}
      onQueryChange={onQueryChange}
    >
      <LuTooltip label="HINT_RECONCILE_INVOICES">
        <LuButton LeftIconName={sync} aria-label="HINT_RECONCILE_INVOICES" onPress={() => reconcile()}>
          BTN_RECONCILE
        </LuButton>
      </LuTooltip>
      <DropDownSelector
        items={periods}
        activeFilterIndexes={[periods.findIndex(({ period }) => period === filters.period)]}
        onPress={([i]) => onFiltersChange({ period: periods[i!]!.period })}
        width={124}
      />
      <DropDownSelector
        items={kinds}
        activeFilterIndexes={[kinds.findIndex(({ tag }) => tag[0] === filters.tag[0])]}
        onPress={([i]) => onFiltersChange({ tag: kinds[i!]!.tag })}
        maxWidth={194}
      />
    </ListBar>
  )
}

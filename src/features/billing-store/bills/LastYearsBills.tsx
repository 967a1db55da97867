import { type BillFilter, inYearBefore, useBillsQuery } from '@/core/api/bills'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { MoreInYear } from '@/ui/lists/MoreInYear'

type LastYearsBillsProps = { filters: BillFilter; query: string; onShow: (billing_start_date: string) => void }

/** In January families still owe what was billed in December, which the list of a year doesn’t show. */
export function LastYearsBills({ filters, query, onShow }: LastYearsBillsProps) {
  const billing_start_date = inYearBefore(filters.billing_start_date)
  const { currentData } = useBillsQuery(
    { filter: { ...filters, billing_start_date }, query, page: 1, per_page: 1 },
    { ...readOnReturn, skip: filters.period !== TimePeriods.YEARLY },
  )
  return (
    <MoreInYear
      total={currentData?.meta.total}
      year={billing_start_date.slice(0, 4)}
      onPress={() => onShow(billing_start_date)}
      style={{ margin: 8 }}
    />
  )
}

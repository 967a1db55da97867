import { useEventsQuery } from '@/core/api/events'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { MoreInYear } from '@/ui/lists/MoreInYear'
import type { BoardFilters } from './EventRequestsScrollView'

type NextYearsRequestsProps = { filters: BoardFilters; query: string; onShow: (start_date: string) => void }

/** In December families ask for days in January, which the board of a year doesn’t show. */
export function NextYearsRequests({ filters, query, onShow }: NextYearsRequestsProps) {
  const year = String(Number(filters.start_date.slice(0, 4)) + 1)
  const start_date = `${year}-01-01`
  const filter = { ...filters, start_date, state: [EventState.REQUESTED] }
  const { currentData } = useEventsQuery(
    { page: 1, per_page: 1, query, sort_by: { created_at: 'desc' }, filter },
    { ...readOnReturn, skip: filters.period !== TimePeriods.YEARLY },
  )
  return <MoreInYear total={currentData?.meta.total} year={year} onPress={() => onShow(start_date)} />
}

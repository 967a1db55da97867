import arrowRight from 'lucide/dist/esm/icons/arrow-right.mjs'
import { useEventsQuery } from '@/core/api/events'
import { keptFresh } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { EventState } from '@/core/enums/events'
import { LuButton } from '@/ui/basics/LuButton'
import type { BoardFilters } from './EventRequestsScrollView'

type NextYearsRequestsProps = { filters: BoardFilters; query: string; onShow: (start_date: string) => void }

/** In December families ask for days in January, which the board of a year doesn’t show. */
export function NextYearsRequests({ filters, query, onShow }: NextYearsRequestsProps) {
  const year = Number(filters.start_date.slice(0, 4)) + 1
  const start_date = `${year}-01-01`
  const filter = { ...filters, start_date, state: [EventState.REQUESTED] }
  const { currentData } = useEventsQuery(
    { page: 1, per_page: 1, query, sort_by: { created_at: 'desc' }, filter },
    { ...keptFresh, skip: filters.period !== TimePeriods.YEARLY },
  )
  const total = currentData?.meta.total
  if (!total) return null
  return (
    <LuButton variant="subtle" size="sm" endIconName={arrowRight} onPress={() => onShow(start_date)}>
      {`${total} more in ${year}`}
    </LuButton>
  )
}

import type { PlanChangeRequestFilter } from '@/core/api/carePlans'
import { TimePeriods } from '@/core/enums/attendance'
import { useToday } from '@/ui/basics/useToday'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { GroupFilterMenu } from '@/ui/lists/GroupFilterMenu'
import { ListBar } from '@/ui/lists/ListBar'

type ScheduleRequestActionsProps = {
  query: string
  onQueryChange: (query: string) => void
  filters: PlanChangeRequestFilter
  onFiltersChange: (filters: PlanChangeRequestFilter) => void
}

/** Chooses whose requests are listed, and from when they are to count. */
export function ScheduleRequestActions({ filters, onFiltersChange, ...search }: ScheduleRequestActionsProps) {
  const today = useToday()
  return (
    <ListBar
      placeholder="LABEL_SEARCH_STUDENT"
      mode={filters.period}
      date={filters.effect_from || today}
      onDateChange={effect_from => onFiltersChange({ ...filters, effect_from })}
      {...search}
    >
      <GroupFilterMenu
        groupIds={filters.group_id ?? []}
        onGroupIdsChange={group_id => onFiltersChange({ ...filters, group_id })}
      />
      <TimePeriodMenu
        periods={[TimePeriods.DAILY, TimePeriods.MONTHLY]}
        value={filters.period}
        onChange={period => onFiltersChange({ ...filters, period })}
      />
    </ListBar>
  )
}

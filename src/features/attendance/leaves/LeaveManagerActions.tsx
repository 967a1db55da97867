import cards from 'lucide/dist/esm/icons/layout-grid.mjs'
import rows from 'lucide/dist/esm/icons/list.mjs'
import { Pressable } from 'react-native'
import type { TimePeriods } from '@/core/enums/attendance'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuGroupRadio } from '@/ui/choices/LuGroupRadio'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { GroupFilterMenu } from '@/ui/lists/GroupFilterMenu'
import { ListBar } from '@/ui/lists/ListBar'
import { themed } from '@/ui/theme/theme'

/** What the leaves are narrowed to, as it travels. */
export type LeaveFilters = {
  period: TimePeriods
  /** Groups by their `ref_id`; null for all. */
  room: string[] | null
  /** "YYYY-MM-DD" */
  start_date: string
}

export type LeaveView = 'cards' | 'table'

type LeaveManagerActionsProps = {
  listViewMode: LeaveView
  onListViewModeChange: (view: LeaveView) => void
  filters: LeaveFilters
  onFiltersChange: (filters: LeaveFilters) => void
  query: string
  onQueryChange: (query: string) => void
}

const views = [
  { value: 'cards', label: 'Cards', icon: cards },
  { value: 'table', label: 'Table', icon: rows },
] as const

const useStyles = themed(theme => ({
  views: {
    width: 'auto',
    flexWrap: 'nowrap',
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('primary.600'),
  },
  view: { alignItems: 'center', justifyContent: 'center', width: 48, height: 46, outlineOffset: -2 },
  chosen: { backgroundColor: theme.color('primary.600') },
}))

/** Chooses the time, the children and the look of the list of leaves. */
export function LeaveManagerActions({ filters, onFiltersChange, ...actions }: LeaveManagerActionsProps) {
  const styles = useStyles()
  return (
    <ListBar
      placeholder="LABEL_SEARCH_STUDENT"
      mode={filters.period}
      date={filters.start_date}
      onDateChange={start_date => onFiltersChange({ ...filters, start_date })}
      query={actions.query}
      onQueryChange={actions.onQueryChange}
    >
      <GroupFilterMenu
        groupIds={filters.room ?? []}
        onGroupIdsChange={ids => onFiltersChange({ ...filters, room: ids.length > 0 ? ids : null })}
      />
      <TimePeriodMenu value={filters.period} onChange={period => onFiltersChange({ ...filters, period })} />
      <LuGroupRadio
        aria-label="View"
        options={[...views]}
        value={actions.listViewMode}
        onChange={actions.onListViewModeChange}
        style={styles.views}
        renderItem={({ radio, option }) => {
          const isChosen = radio['aria-checked']
          return (
            <Pressable {...radio} style={[styles.view, isChosen && styles.chosen]}>
              <LuIcon
                name={views.find(({ value }) => value === option.value)!.icon}
                size={20}
                color={isChosen ? 'white' : 'primary.600'}
              />
            </Pressable>
          )
        }}
      />
    </ListBar>
  )
}

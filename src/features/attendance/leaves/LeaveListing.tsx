import { useState } from 'react'
import { View } from 'react-native'
import { useLeavesQuery } from '@/core/api/leaves'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useKeptState } from '@/shell/router/kept'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LeaveDetailsSlide } from './LeaveDetailsSlide'
import { LeaveListCards } from './LeaveListCards'
import { LeaveListTable } from './LeaveListTable'
import { type LeaveFilters, LeaveManagerActions, type LeaveView } from './LeaveManagerActions'

/** The leaves that touch a day or a longer time, nine at once. */
export function LeaveListing() {
  const list = useListQuery<LeaveFilters>({
    filters: today => ({ period: TimePeriods.DAILY, room: null, start_date: today }),
    keptAs: 'leaves',
    perPage: 9,
  })
  const [view, setView] = useKeptState<LeaveView>('view', 'cards')
  const [openLeave, setOpenLeave] = useState<string>()
  const read = useLeavesQuery({ ...list.params, sort_by: { number_of_days: null } }, readOnReturn)
  const [LeaveList, Ground] = view === 'cards' ? [LeaveListCards, View] : [LeaveListTable, PageSheet]

  return (
    <StaffPage title="LABEL_LEAVE_SUBMISSIONS" description="HINT_LEAVE_SUBMISSIONS">
      <LeaveManagerActions
        listViewMode={view}
        onListViewModeChange={setView}
        filters={list.filters}
        onFiltersChange={list.changeFilters}
        {...list.searchField}
      />
      <Ground>
        <ListAnswer read={read}>
          {({ leaves }) => (
            <LuEmptyStateView isEmpty={leaves.length === 0}>
              <LeaveList leaves={leaves} onPressLeaveItem={setOpenLeave} />
            </LuEmptyStateView>
          )}
        </ListAnswer>
        <ListPages read={read} {...list.pages} />
      </Ground>
      <LeaveDetailsSlide leaveId={openLeave} isOpen={openLeave !== undefined} onClose={() => setOpenLeave(undefined)} />
    </StaffPage>
  )
}

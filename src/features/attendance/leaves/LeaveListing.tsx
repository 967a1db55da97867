import { useState } from 'react'
import { View } from 'react-native'
import { useLeavesQuery } from '@/core/api/leaves'
import { TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
import { LeaveDetailsSlide } from './LeaveDetailsSlide'
import { LeaveListCards } from './LeaveListCards'
import { LeaveListTable } from './LeaveListTable'
import { type LeaveFilters, LeaveManagerActions, type LeaveView } from './LeaveManagerActions'

/** The leaves that touch a day or a longer time, nine at once. */
export function LeaveListing() {
  const { page, setPage, perPage, query, search } = useListQueryStates({ perPage: 9 })
  const [filters, setFilters] = useState<LeaveFilters>(() => ({
    period: TimePeriods.DAILY,
    room: null,
    start_date: DateUtils.serializeDate(new Date()),
  }))
  const [view, setView] = useState<LeaveView>('cards')
  const [openLeave, setOpenLeave] = useState<string>()
  const read = useLeavesQuery({
    query,
    page,
    per_page: perPage,
    filter: filters,
    sort_by: { number_of_days: null },
  })
  const [LeaveList, Ground] = view === 'cards' ? [LeaveListCards, View] : [LeaveListTable, PageSheet]

  return (
    <StaffPage title="LABEL_LEAVE_SUBMISSIONS" description="HINT_LEAVE_SUBMISSIONS">
      <LeaveManagerActions
        listViewMode={view}
        onListViewModeChange={setView}
        filters={filters}
        onFiltersChange={changed => {
          setFilters(changed)
          setPage(1)
        }}
        onQueryChange={search}
      />
      <Ground>
        <ListAnswer read={read}>
          {({ leaves }) => (
            <LuEmptyStateView isEmpty={leaves.length === 0}>
              <LeaveList leaves={leaves} onPressLeaveItem={setOpenLeave} />
            </LuEmptyStateView>
          )}
        </ListAnswer>
        <ListPages read={read} page={page} perPage={perPage} onPageChange={setPage} />
      </Ground>
      <LeaveDetailsSlide leaveId={openLeave} isOpen={openLeave !== undefined} onClose={() => setOpenLeave(undefined)} />
    </StaffPage>
  )
}

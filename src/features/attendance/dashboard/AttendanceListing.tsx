import { skipToken } from '@reduxjs/toolkit/query'
import { useRef } from 'react'
import { type AttendanceListFilter, useAttendanceListQuery, useVirtualAttendanceListQuery } from '@/core/api/attendance'
import { restBaseUrl } from '@/core/config/addresses'
import { TimePeriods } from '@/core/enums/attendance'
import { StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useToday } from '@/ui/basics/useToday'
import { saveFrom } from '@/ui/files/saveFrom'
import { showResultToast } from '@/ui/overlays/toasts'
import { AttendanceAction } from './AttendanceAction'
import { AttendanceOverview } from './AttendanceOverview'
import { AttendanceTable } from './AttendanceTable'
import {
  attendanceParams,
  changedFilters,
  exportAddress,
  startingFilters,
  virtualAttendanceParams,
} from './attendanceList'

/** What the staff have before them all day: the figures of a day or a week, and its children. */
export function AttendanceListing() {
  const today = useToday()
  const list = useListQuery({ filters: startingFilters, keptAs: 'attendance' })
  const { params, filters } = list
  const overview = useRef<{ refetchStats: () => void }>(null)
  const isFuture = filters.date > today

  // Only what is read of the answers here: the table alone is drawn again when they come.
  const { isEmpty } = useAttendanceListQuery(isFuture ? skipToken : attendanceParams(params), {
    selectFromResult: ({ currentData }) => ({ isEmpty: currentData?.attendance.length === 0 }),
  })
  const { total } = useVirtualAttendanceListQuery(isFuture ? virtualAttendanceParams(params) : skipToken, {
    selectFromResult: ({ currentData }) => ({ total: currentData?.meta.total }),
  })

  const changeFilters = (change: Partial<AttendanceListFilter>) =>
    list.changeFilters(changedFilters(filters, change, today))

  function exportReport() {
    if (isFuture || isEmpty) showResultToast('error', 'ERROR_NO_DATA_TO_EXPORT')
    else void saveFrom(exportAddress(restBaseUrl, params), `attendance-${filters.date}.csv`)
  }

  return (
    <StaffPage title="LABEL_ATTENDANCE" description="HINT_ATTENDANCE">
      <AttendanceOverview
        ref={overview}
        activeDate={filters.date}
        isFuture={isFuture}
        isWeek={filters.period === TimePeriods.WEEKLY}
        totalAbsentStudents={total}
      />
      <AttendanceAction
        {...list.searchField}
        filters={filters}
        isFuture={isFuture}
        onFiltersChange={changeFilters}
        onExport={exportReport}
      />
      <AttendanceTable
        list={list}
        isFuture={isFuture}
        today={today}
        onFiltersChange={changeFilters}
        onNews={() => overview.current?.refetchStats()}
      />
    </StaffPage>
  )
}

import { skipToken } from '@reduxjs/toolkit/query'
import { useRef, useState } from 'react'
import { Linking } from 'react-native'
import { type AttendanceListFilter, useAttendanceListQuery, useVirtualAttendanceListQuery } from '@/core/api/attendance'
import { useManifestQuery } from '@/core/api/tenant'
import { restBaseUrl } from '@/core/config/addresses'
import { StaffPage } from '@/shell/pages/StaffPage'
import { useToday } from '@/ui/basics/useToday'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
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
  const { page, setPage, perPage, query, search } = useListQueryStates()
  const [filters, setFilters] = useState(() => startingFilters(today))
  const overview = useRef<{ refetchStats: () => void }>(null)
  const { data: manifest } = useManifestQuery()
  const list = { page, perPage, query, filters }
  const isFuture = filters.date > today

  // Only what is read of the answers here: the table alone is drawn again when they come.
  const { isEmpty } = useAttendanceListQuery(isFuture ? skipToken : attendanceParams(list), {
    selectFromResult: ({ currentData }) => ({ isEmpty: currentData?.attendance.length === 0 }),
  })
  const { total } = useVirtualAttendanceListQuery(isFuture ? virtualAttendanceParams(list) : skipToken, {
    selectFromResult: ({ currentData }) => ({ total: currentData?.meta.total }),
  })

  function changeFilters(change: Partial<AttendanceListFilter>) {
    setFilters(current => changedFilters(current, change, today))
    setPage(1)
  }

  // A page that stays open overnight goes on with the new day.
  const [lastToday, setLastToday] = useState(today)
  if (lastToday !== today) {
    setLastToday(today)
    if (filters.date === lastToday) changeFilters({ date: today })
  }

  function exportReport() {
    if (isFuture || isEmpty) showResultToast('error', 'ERROR_NO_DATA_TO_EXPORT')
    else Linking.openURL(exportAddress(manifest?.fe_keys.REST_BASE_URL || restBaseUrl, list))
  }

  return (
    <StaffPage title="LABEL_ATTENDANCE" description="HINT_ATTENDANCE">
      <AttendanceOverview ref={overview} activeDate={filters.date} isFuture={isFuture} totalAbsentStudents={total} />
      <AttendanceAction
        filters={filters}
        isFuture={isFuture}
        onFiltersChange={changeFilters}
        onQueryChange={search}
        onExport={exportReport}
      />
      <AttendanceTable
        list={list}
        isFuture={isFuture}
        today={today}
        onFiltersChange={changeFilters}
        onPageChange={setPage}
        onNews={() => overview.current?.refetchStats()}
      />
    </StaffPage>
  )
}

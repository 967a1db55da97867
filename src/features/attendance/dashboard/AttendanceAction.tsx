import bell from 'lucide/dist/esm/icons/bell.mjs'
import book from 'lucide/dist/esm/icons/book.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import qrCode from 'lucide/dist/esm/icons/qr-code.mjs'
import funnel from 'lucide/dist/esm/icons/sliders-horizontal.mjs'
import { useState } from 'react'
import type { AttendanceListFilter } from '@/core/api/attendance'
import { TimePeriods } from '@/core/enums/attendance'
import { PlacesMenu } from '@/shell/pages/PlacesMenu'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuIconButton } from '@/ui/basics/LuIconButton'
import { TimePeriodMenu } from '@/ui/dates/TimePeriodMenu'
import { GroupFilterMenu } from '@/ui/lists/GroupFilterMenu'
import { ListBar } from '@/ui/lists/ListBar'
import { LuFiltersSlide } from '@/ui/lists/LuFiltersSlide'

type AttendanceActionProps = {
  filters: AttendanceListFilter
  /** Told only of what changes. */
  onFiltersChange: (change: Partial<AttendanceListFilter>) => void
  query: string
  onQueryChange: (query: string) => void
  onExport: () => void
  /** Of a day to come the school only knows who is expected: there is nothing to filter. */
  isFuture: boolean
}

const timings = [
  {
    key: 'normal_care',
    label: 'Timings',
    type: 'multiple',
    options: [
      { label: 'Mornings', value: 'mornings' },
      { label: 'Afternoons', value: 'afternoons' },
    ],
  },
]

const periods = [TimePeriods.DAILY, TimePeriods.WEEKLY]

/** Chooses the day, the children and the period of the staff's list, and leads to what belongs to it. */
export function AttendanceAction({ filters, isFuture, onFiltersChange, ...on }: AttendanceActionProps) {
  const [isFiltering, setFiltering] = useState(false)
  const chosen = filters.normal_care?.length ?? 0

  return (
    <>
      <ListBar
        placeholder="LABEL_SEARCH_STUDENT"
        mode={filters.period}
        date={filters.date}
        onDateChange={date => onFiltersChange({ date })}
        query={on.query}
        onQueryChange={on.onQueryChange}
        isSearchDisabled={isFuture}
      >
        {!isFuture && (
          <>
            <LuIconButton
              icon={funnel}
              aria-label={chosen > 0 ? `Filter Attendance Data, ${chosen} chosen` : 'Filter Attendance Data'}
              isOn={chosen > 0}
              testID="attendanceFilterBtn"
              onPress={() => setFiltering(!isFiltering)}
            />
            <GroupFilterMenu
              groupIds={filters.group ?? []}
              onGroupIdsChange={ids => onFiltersChange({ group: ids.length > 0 ? ids : null })}
            />
          </>
        )}
        <TimePeriodMenu periods={periods} value={filters.period} onChange={period => onFiltersChange({ period })} />
        <AttendancePlaces onExport={on.onExport} />
      </ListBar>
      <LuFiltersSlide
        isOpen={isFiltering}
        onClose={() => setFiltering(false)}
        title="Filter Attendance Data"
        items={timings}
        initialFilterValues={filters}
        onApplyFilters={onFiltersChange}
      />
    </>
  )
}

/** What else there is to do about attendance. */
function AttendancePlaces({ onExport }: { onExport: () => void }) {
  const router = useExtendedRouter()
  const open = (path: string) => () => router.push(path)
  return (
    <PlacesMenu
      label="More about attendance"
      places={[
        {
          permission: 'attendance.leave.view',
          name: 'LABEL_LEAVE_SUBMISSION',
          icon: bell,
          onPress: open('/attendance/leaves'),
        },
        {
          permission: 'scheduler.change_requests.view',
          name: 'LABEL_SCHEDULE_CHANGE_REQUEST',
          icon: calendar,
          onPress: open('/attendance/schedule-requests'),
        },
        { permission: 'attendance.report', name: 'LABEL_REPORT', icon: book, onPress: onExport },
        { permission: 'qr.view', name: 'QR', icon: qrCode, onPress: open('/attendance/qr') },
      ]}
    />
  )
}

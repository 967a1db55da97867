import { type AttendanceListFilter, useAttendanceListQuery } from '@/core/api/attendance'
import { readOnReturn } from '@/core/api/lists'
import { AttendanceTypes, LeaveTypes } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { StudentsPanel } from '@/shell/pages/StudentsPanel'
import { useListQuery } from '@/shell/pages/useListQuery'
import { startingFilters } from './attendanceList'
import { dayTitle } from './overviewRules'

const leaveTypeFilter = {
  key: 'leave_type',
  title: 'LABEL_LEAVE_TYPE',
  filterItems: [
    { label: 'LABEL_HOLIDAY', value: LeaveTypes.HOLIDAY },
    { label: 'LABEL_SICK_LEAVE', value: LeaveTypes.SICK_LEAVE },
  ],
}

type Absence = Pick<AttendanceListFilter, 'leave_type' | 'attendance_type' | 'signed_in'>

// A left-over `signed_in` tells nothing without an attendance type.
const onLeave: Absence = { leave_type: [LeaveTypes.HOLIDAY, LeaveTypes.SICK_LEAVE], attendance_type: null }
const missing: Absence = { leave_type: null, attendance_type: [AttendanceTypes.SIGN_IN], signed_in: false }

/** Who is absent on a day: the children on leave or, at the turn of a switch, those who just didn't come. */
export function StudentAbsentSlider({ date, onClose }: { date: string; onClose: () => void }) {
  const list = useListQuery({ filters: () => ({ ...startingFilters(date), ...onLeave }) })
  const isAboutMissing = list.filters.leave_type === null
  return (
    <StudentsPanel
      title={count => dayTitle(date, { today: 'LABEL_STD_ABSENT_TODAY', other: 'LABEL_STD_ABSENT_FOR' }, count)}
      list={list}
      // Without any type of leave only those are absent who have none.
      onFilter={(key, values) => list.changeFilters(key === 'leave_type' && !values ? missing : { [key]: values })}
      read={useAttendanceListQuery({ ...list.params, sort_by: { hours_attended: null } }, readOnReturn)}
      toRows={({ attendance }) => attendance}
      details={[
        {
          title: 'LABEL_LEAVE_TYPE',
          width: 170,
          cell: ({ data }) => nameValue(data[0]?.leave?.type),
          filter: isAboutMissing ? undefined : leaveTypeFilter,
        },
      ]}
      toggle={{
        label: 'LABEL_STUDENT_DIDNOT_SIGN_IN',
        isOn: isAboutMissing,
        onToggle: isOn => list.changeFilters(isOn ? missing : onLeave),
      }}
      onClose={onClose}
    />
  )
}

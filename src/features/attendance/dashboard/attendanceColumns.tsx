import { Pressable, View } from 'react-native'
import type { Attendance, AttendanceListFilter, AttendanceRow } from '@/core/api/attendance'
import type { AgeGroup } from '@/core/api/children'
import { AttendanceTypes, LeaveTypes, TimePeriods } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { StudentLink } from '@/shell/pages/StudentLink'
import { UIText } from '@/ui/basics/UIText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { stageItems } from '@/ui/lists/stages'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { themed } from '@/ui/theme/theme'
import { AttendanceSignInOutView } from './AttendanceSignInOutView'
import type { SigningKind } from './SignInOutModal'
import { TimelineProgress } from './TimelineProgress'

/** What a row asks for: to sign its child, or to show the log of one of its days. */
export type RowDialog = { row: AttendanceRow } & ({ kind: SigningKind } | { kind: 'log'; day: Attendance })

type AttendanceColumnsProps = {
  filters: AttendanceListFilter
  stages: Pick<AgeGroup, 'name'>[]
  /** Of a day to come nothing can be filtered. */
  isFuture: boolean
  /** "YYYY-MM-DD" */
  today: string
  maySign: boolean
  onOpen: (dialog: RowDialog) => void
}

/** The columns of the staff's list. The smallest desk, 1366 pixels with a scroll bar, has just room for all of them. */
export function attendanceColumns({ filters, stages, isFuture, ...presence }: AttendanceColumnsProps) {
  const filter = (
    key: 'stage' | 'attendance_type' | 'extended_care' | 'leave_type',
    title: string,
    filterItems: { label: string; value: string }[],
  ) => (isFuture ? undefined : { key, title, filterItems, initialValues: filters[key] ?? undefined })

  const isDaily = filters.period === TimePeriods.DAILY
  const extendedCare: TableColumn<AttendanceRow> = {
    title: 'LABEL_EXTENDED_CARE',
    width: 119,
    cell: ({ data }) => (
      <Detail text={data[0]?.extended_care?.map(({ from, to }) => DateUtils.formatTimeRange(from, to)).join('\n')} />
    ),
    filter: filter('extended_care', 'LABEL_EXTENDED_CARE', [
      { label: 'Early Birds', value: 'early_birds' },
      { label: 'Extended Care', value: 'evenings' },
    ]),
  }
  const columns: TableColumn<AttendanceRow>[] = [
    {
      title: 'LABEL_STUDENTS',
      width: 238,
      cell: ({ student, health_concern_categories }) => (
        <StudentLink student={student} concerns={health_concern_categories} />
      ),
    },
    {
      title: 'LABEL_CLASSROOM',
      width: 122,
      cell: ({ rooms, student }) => <ChildRooms whose={student.name} rooms={rooms} />,
    },
    {
      title: 'LABEL_AGE_GROUP',
      width: 86,
      cell: ({ student }) => <Detail text={nameValue(student.stage)} />,
      filter: filter('stage', 'LABEL_AGE_GROUP', stageItems(stages)),
    },
    {
      title: 'LABEL_SIGN_IN_OUT',
      // The days of a week stand side by side.
      width: isDaily ? 286 : 418,
      cell: row => <Presence row={row} period={filters.period} {...presence} />,
      filter: filter('attendance_type', 'Filter Sign Ins/Outs', [
        { label: 'LABEL_SIGNED_IN', value: AttendanceTypes.SIGN_IN },
        { label: 'LABEL_SIGNED_OUT', value: AttendanceTypes.SIGN_OUT },
      ]),
    },
    ...(isDaily ? [extendedCare] : []),
    {
      title: 'LABEL_EXTRA_CURRICULAR_ACTIVITY',
      width: 98,
      cell: ({ data }) => <Activities activities={data[0]?.extra_curricular_activities} />,
    },
    {
      title: 'LABEL_CATERED_LUNCH',
      width: 111,
      cell: ({ student }) => <Detail text={nameValue(student.meal_subscription)} />,
    },
    {
      title: 'LABEL_LEAVE_TYPE',
      width: 112,
      cell: ({ data }) => <Absence type={data[0]?.leave?.type} />,
      filter: filter('leave_type', 'LABEL_LEAVE_TYPE', [
        { label: 'LABEL_HOLIDAY', value: LeaveTypes.HOLIDAY },
        { label: 'LABEL_SICK_LEAVE', value: LeaveTypes.SICK_LEAVE },
      ]),
    },
    {
      title: 'LABEL_HOURS_ATTENDED',
      width: 87,
      align: 'center',
      cell: ({ data, total_hours_attended }) => (isDaily ? data[0]?.hours_attended : total_hours_attended) || 0,
    },
  ]
  return columns
}

const useStyles = themed(theme => ({
  chips: { gap: theme.space(1) },
  chip: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    paddingHorizontal: theme.space(2),
    paddingVertical: 2,
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('gray.100'),
  },
}))

type PresenceProps = Pick<AttendanceColumnsProps, 'today' | 'maySign' | 'onOpen'> & {
  row: AttendanceRow
  period: TimePeriods
}

/** When the child was there, and the boxes with which it is signed in and out. */
function Presence({ row, period, today, maySign, onOpen }: PresenceProps) {
  const [day] = row.data
  const showLog = (day: Attendance) => onOpen({ kind: 'log', row, day })
  if (!day) return <Detail />
  return (
    <>
      {/* The button beneath it does the same, and has a name. */}
      <Pressable aria-hidden tabIndex={-1} disabled={!day.transactions?.length} onPress={() => showLog(day)}>
        <TimelineProgress attendance={row} />
      </Pressable>
      <AttendanceSignInOutView
        attendanceItem={row}
        period={period}
        today={today}
        onSelectSignInOut={maySign ? kind => onOpen({ kind, row }) : undefined}
        onShowAttendanceLog={showLog}
      />
    </>
  )
}

const Detail = ({ text }: { text?: string }) => <UIText size={12}>{text || '-'}</UIText>

const Absence = ({ type }: { type?: LeaveTypes }) => (type ? <LeaveType type={type} isSmall /> : <Detail />)

function Activities({ activities = [] }: { activities?: Attendance['extra_curricular_activities'] }) {
  const styles = useStyles()
  if (activities.length === 0) return <Detail />
  return (
    <View style={styles.chips}>
      {activities.map(({ _id, name }) => (
        <View key={_id} style={styles.chip}>
          <UIText size={12}>{name}</UIText>
        </View>
      ))}
    </View>
  )
}

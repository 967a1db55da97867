import { memo } from 'react'
import { Pressable, View, type ViewProps } from 'react-native'
import type { Attendance, AttendanceRow, AttendanceStudent } from '@/core/api/attendance'
import { path } from '@/core/api/path'
import { TimePeriods } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { AppLink } from '@/shell/router/AppLink'
import { UIText } from '@/ui/basics/UIText'
import { LuTableRow } from '@/ui/lists/LuTable'
import { UITableCell } from '@/ui/lists/UITableCell'
import { ChildRooms } from '@/ui/people/ChildRooms'
import { HealthBadge } from '@/ui/people/HealthBadge'
import { StudentInfoCard } from '@/ui/people/StudentInfoCard'
import { themed } from '@/ui/theme/theme'
import { AttendanceSignInOutView } from './AttendanceSignInOutView'
import type { SigningKind } from './SignInOutModal'
import { TimelineProgress } from './TimelineProgress'

/** What a row asks for: to sign its child, or to show the log of one of its days. */
export type RowDialog = { row: AttendanceRow } & ({ kind: SigningKind } | { kind: 'log'; day: Attendance })

type AttendanceTableRowProps = {
  row: AttendanceRow
  period: TimePeriods
  /** "YYYY-MM-DD" */
  today: string
  onOpen: (dialog: RowDialog) => void
}

const useStyles = themed(theme => ({
  chip: {
    alignSelf: 'flex-start',
    paddingHorizontal: theme.space(3),
    paddingVertical: theme.space(1),
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('gray.100'),
  },
}))

/** A child in the staff's list. A refetch draws it again only when its record has changed. */
export const AttendanceTableRow = memo(function AttendanceTableRow({
  row,
  period,
  today,
  onOpen,
}: AttendanceTableRowProps) {
  const { student, health_concern_categories: concerns, data, total_hours_attended } = row
  const day = data[0]!
  const isDaily = period === TimePeriods.DAILY
  const showLog = (day: Attendance) => onOpen({ kind: 'log', row, day })

  return (
    <LuTableRow>
      <ChildCell student={student} concerns={concerns} />
      <RoomsCell rooms={row.rooms} />
      <TextCell text={nameValue(student.stage)} />
      <UITableCell style={{ paddingVertical: 8 }}>
        {/* The button beneath it does the same, and has a name. */}
        <Pressable
          aria-hidden
          tabIndex={-1}
          disabled={!day.transactions?.length}
          onPress={() => showLog(day)}
          style={{ marginBottom: 2 }}
        >
          <TimelineProgress attendance={row} />
        </Pressable>
        <AttendanceSignInOutView
          attendanceItem={row}
          period={period}
          today={today}
          onSelectSignInOut={kind => onOpen({ kind, row })}
          onShowAttendanceLog={showLog}
        />
      </UITableCell>
      {isDaily && (
        <TextCell text={day.extended_care?.map(({ from, to }) => DateUtils.formatTimeRange(from, to)).join('\n')} />
      )}
      <ActivitiesCell activities={day.extra_curricular_activities} />
      <TextCell text={nameValue(student.meal_subscription)} />
      {day.leave?.type ? (
        <UITableCell>
          <LeaveType type={day.leave.type} />
        </UITableCell>
      ) : (
        <TextCell />
      )}
      <TextCell text={String((isDaily ? day.hours_attended : total_hours_attended) || 0)} />
    </LuTableRow>
  )
})

// Signing a child in or out changes one cell of its row, and the others aren't drawn again.

type CellProps = Pick<ViewProps, 'style'>

const TextCell = memo(function TextCell({ text, style }: CellProps & { text?: string }) {
  return (
    <UITableCell style={style}>
      <UIText>{text || '-'}</UIText>
    </UITableCell>
  )
})

type ChildCellProps = CellProps & { student: AttendanceStudent; concerns?: string[] }

const ChildCell = memo(function ChildCell({ student, concerns = [], style }: ChildCellProps) {
  return (
    <UITableCell direction="row" style={[style, { gap: 8 }]}>
      <AppLink href={path`/students/${student._id}`} style={{ flexShrink: 1 }}>
        <StudentInfoCard name={student.name} stage={student.stage} dob={student.dob} avatarUrl={student.avatar?.url} />
      </AppLink>
      {concerns.length > 0 && <HealthBadge childName={student.name} categories={concerns} />}
    </UITableCell>
  )
})

const RoomsCell = memo(function RoomsCell({ rooms, style }: CellProps & Pick<AttendanceRow, 'rooms'>) {
  return (
    <UITableCell style={style}>
      <ChildRooms rooms={rooms} />
    </UITableCell>
  )
})

type ActivitiesCellProps = CellProps & { activities?: Attendance['extra_curricular_activities'] }

const ActivitiesCell = memo(function ActivitiesCell({ activities = [], style }: ActivitiesCellProps) {
  const styles = useStyles()
  if (activities.length === 0) return <TextCell style={style} />
  return (
    <UITableCell style={[style, { gap: 4 }]}>
      {activities.map(({ _id, name }) => (
        <View key={_id} style={styles.chip}>
          <UIText size={12}>{name}</UIText>
        </View>
      ))}
    </UITableCell>
  )
})

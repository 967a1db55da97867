import clock from 'lucide/dist/esm/icons/clock.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Attendance, AttendanceRow, Signer } from '@/core/api/attendance'
import { type LeaveTypes, TimePeriods } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { StringUtils } from '@/core/utils/StringUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity, layerless } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { useIsTableCut } from '@/ui/lists/LuTable'
import { LuTooltip } from '@/ui/menus/LuTooltip'
import { themed } from '@/ui/theme/theme'
import { pickDayChipTheme, signBoxes, stayedForAfternoon } from './dayRules'
import type { SigningKind } from './SignInOutModal'

type AttendanceSignInOutViewProps = {
  attendanceItem: AttendanceRow
  period: TimePeriods
  /** "YYYY-MM-DD" */
  today: string
  /** For those who may sign children; others only look at the boxes. */
  onSelectSignInOut?: (kind: SigningKind) => void
  onShowAttendanceLog: (day: Attendance) => void
}

const useStyles = themed(theme => ({
  day: { flexDirection: 'row', gap: theme.space(2) },
  half: { flex: 1 },
  // The clock and the box below it are close together.
  line: { ...layerless, flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  // As wide as the box beneath it.
  log: { alignItems: 'center', width: 20 },
  week: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(1) },
  // Five of them are as wide as the column.
  chip: {
    flexGrow: 1,
    flexDirection: 'column',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 0,
    width: 77,
    paddingVertical: 1,
    paddingHorizontal: 2,
  },
}))

/** Of a day both ends, each with a box that signs the child in or out; of a week a chip for each day. */
export function AttendanceSignInOutView({ period, today, ...cell }: AttendanceSignInOutViewProps) {
  return period === TimePeriods.DAILY ? <Day today={today} {...cell} /> : <Week {...cell} />
}

type CellProps = Omit<AttendanceSignInOutViewProps, 'period' | 'today'>

function Day({
  attendanceItem: { student, data },
  today,
  onSelectSignInOut,
  onShowAttendanceLog,
}: CellProps & { today: string }) {
  const styles = useStyles()
  // A sick child must not look like one who just didn't come.
  const isCut = useIsTableCut()
  const day = data[0]!
  const end = { day, name: student.name, today, onTick: onSelectSignInOut }
  return (
    <View style={styles.day}>
      <Arrival {...end} leave={isCut ? day.leave?.type : undefined} onShowLog={onShowAttendanceLog} />
      <Departure {...end} />
    </View>
  )
}

type EndProps = {
  day: Attendance
  /** The child's. */
  name: string
  /** "YYYY-MM-DD" */
  today: string
  /** For those who may sign children; others only look at the boxes. */
  onTick?: (kind: SigningKind) => void
}

/** When a child came on a day, with the box that signs it in and the way to the log. */
export function Arrival({
  day,
  name,
  today,
  leave,
  onTick,
  onShowLog,
}: EndProps & { leave?: LeaveTypes; onShowLog: (day: Attendance) => void }) {
  const styles = useStyles()
  const { sign_in_time, by } = day.transactions?.at(-1)?.entry_data ?? {}
  const hasLog = !!day.transactions?.length
  return (
    <Half
      {...signBoxes(day, today).signIn}
      log={
        <LuTouchableOpacity
          aria-label={`Sign-ins and sign-outs of ${name}`}
          disabled={!hasLog}
          onPress={() => onShowLog(day)}
          style={styles.log}
        >
          <LuIcon name={clock} color={hasLog ? 'primary.500' : 'black38'} />
        </LuTouchableOpacity>
      }
      leave={leave}
      label="LABEL_SIGN_IN"
      expected={day.actual_sign_in_time}
      time={sign_in_time}
      by={by}
      testID="signedInCheckbox"
      action={`Sign in ${name}`}
      onTick={onTick && (() => onTick('signIn'))}
    />
  )
}

/** When it left, with the box that signs it out. */
export function Departure({ day, name, today, onTick }: EndProps) {
  const { sign_out_time, by } = day.transactions?.at(-1)?.exit_data ?? {}
  return (
    <Half
      {...signBoxes(day, today).signOut}
      label="LABEL_SIGN_OUT"
      expected={day.actual_sign_out_time}
      time={sign_out_time}
      by={by}
      testID="signedOutCheckbox"
      action={`Sign out ${name}`}
      onTick={onTick && (() => onTick('signOut'))}
    />
  )
}

type HalfProps = {
  isChecked: boolean
  isDisabled: boolean
  /** It should have happened by now. */
  isMissing: boolean
  /** Opens all that has happened on that day. */
  log?: ReactNode
  /** Stands there for a child whom nobody has brought. */
  leave?: LeaveTypes
  label: string
  expected?: string
  time?: string
  by?: Signer
  testID: string
  action: string
  onTick?: () => void
}

function Half({ isChecked, isDisabled, isMissing, log, leave, label, expected, time, by, ...box }: HalfProps) {
  const styles = useStyles()
  const signer = by?.name && ArrayUtils.joinTruthyStrings([by.name, relationText(by.relation)])
  return (
    <View style={styles.half}>
      <View style={styles.line}>
        {log}
        <UIText size={12} color="black60">{`${translate(label)} (${DateUtils.formatTime(expected)})`}</UIText>
      </View>
      <View style={styles.line}>
        <LuCheckbox
          testID={box.testID}
          aria-label={box.action}
          isChecked={isChecked}
          isDisabled={isDisabled || !box.onTick}
          onChange={box.onTick}
        />
        <UIText weight="semiBold">{DateUtils.formatTime(time)}</UIText>
        {isMissing && (
          <View role="img" aria-label={`${translate(label)} is missing`}>
            <LuIcon name={info} color="error.500" />
          </View>
        )}
      </View>
      {/* Its line is there from the start, so that nothing moves when the child comes. */}
      <View style={{ minHeight: 16 }}>
        {leave && !signer && <LeaveType type={leave} isPlain isSmall />}
        {signer && (
          <LuTooltip label={signer} isRepeat>
            <UIText size={12} color="black60" numberOfLines={1}>
              {signer}
            </UIText>
          </LuTooltip>
        )}
      </View>
    </View>
  )
}

const relationText = (relation = '') =>
  relation === 'SCHOOL_PERSONNEL' ? translate('LABEL_SCHOOL_PERSONNEL') : relation && `(${relation})`

function Week({ attendanceItem: { student, data }, onShowAttendanceLog }: CellProps) {
  const styles = useStyles()
  return (
    <View style={styles.week}>
      {data.map(day => (
        <LuChipItem
          key={day.date}
          aria-label={ArrayUtils.joinTruthyStrings([day.day, student.name, stateOf(day)], ', ')}
          onSelectionChange={() => onShowAttendanceLog(day)}
          {...pickDayChipTheme(day)}
          style={styles.chip}
        >
          <UIText size={12} align="center">
            {shortDay(day)}
          </UIText>
          <UIText size={12}>
            <UIText size={12} weight="bold">
              AM
            </UIText>{' '}
            <UIText size={12} weight={stayedForAfternoon(day) ? 'bold' : 'regular'}>
              PM
            </UIText>
          </UIText>
        </LuChipItem>
      ))}
    </View>
  )
}

/** What the colours of a day say. */
const stateOf = ({ leave, signed_in, signed_out }: Attendance) =>
  leave ? nameValue(leave.type) : signed_in && translate(signed_out ? 'LABEL_SIGNED_OUT' : 'LABEL_SIGNED_IN')

const shortDay = ({ day, extended_care }: Attendance) =>
  `${StringUtils.capitalizeFirstLetter(day.slice(0, 3))}${extended_care?.length ? ' - Extra\u00a0Hours' : ''}`

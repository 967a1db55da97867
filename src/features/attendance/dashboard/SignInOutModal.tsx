import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import clock from 'lucide/dist/esm/icons/clock.mjs'
import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import logOut from 'lucide/dist/esm/icons/log-out.mjs'
import school from 'lucide/dist/esm/icons/school.mjs'
import { View } from 'react-native'
import {
  type Attendance,
  type AttendanceRow,
  useSignInStudentMutation,
  useSignOutStudentMutation,
} from '@/core/api/attendance'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { LuModal } from '@/ui/overlays/LuModal'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

const kinds = {
  signIn: {
    heading: 'Student Sign-In',
    text: 'You are trying to sign in the student:',
    icon: logIn,
    button: 'BTN_SIGN_IN',
  },
  signOut: {
    heading: 'Student Sign-Out',
    text: 'You are trying to sign out the student:',
    icon: logOut,
    button: 'BTN_SIGN_OUT',
  },
}
export type SigningKind = keyof typeof kinds

type SignInOutModalProps = {
  /** One of the staff's list, or a single day of a child that the page is about. */
  attendanceItem: AttendanceRow | (Omit<Attendance, 'student'> & Partial<Pick<Attendance, 'student'>>)
  type: SigningKind
  /** Whose day it is, when the record doesn't say so. */
  studentId?: string
  onClose: () => void
}

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  frame: {
    gap: theme.space(3),
    marginTop: theme.space(4),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: theme.radius.sm,
    borderColor: theme.color('gray.300'),
  },
  student: {
    paddingBottom: theme.space(3),
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
  },
}))

/** Asks the staff whether they mean this child before it is signed in or out in their name. */
export function SignInOutModal({ attendanceItem: item, type, studentId, onClose }: SignInOutModalProps) {
  const styles = useStyles()
  const { currentUser } = useUserAuthority()
  const today = useToday()
  const { heading, text, icon, button } = kinds[type]
  const [signIn] = useSignInStudentMutation()
  const [signOut] = useSignOutStudentMutation()
  const { student, rooms = [] } = item
  const day = 'data' in item ? item.data[0]! : item

  function submit() {
    const send = type === 'signIn' ? signIn : signOut
    const body = { user_id: currentUser!._id, date: day.date }
    return send({ studentId: (student?._id ?? studentId)!, body })
  }

  return (
    <LuModal
      isOpen
      onClose={onClose}
      headingText={heading}
      primaryBtnText={button}
      secondaryBtnText="BTN_CANCEL"
      onSubmit={submit}
      isQuestion
    >
      <View style={styles.line}>
        <LuIcon name={icon} size={20} color="primary.500" />
        <UIText>{text}</UIText>
      </View>
      <View style={styles.frame}>
        {student && (
          <View style={styles.student}>
            <Person
              size="md"
              name={student.name}
              photo={student.avatar?.url}
              about={student.dob && `${DateUtils.formatLongDate(student.dob)} (${DateUtils.formatToAge(student.dob)})`}
            />
          </View>
        )}
        {/* Whoever has looked something up in another day would sign the child there unnoticed. */}
        {day.date !== today && <Fact icon={calendar} label="LABEL_DATE" value={DateUtils.formatLongDate(day.date)} />}
        <Fact icon={clock} label="LABEL_SIGN_IN_TIME" value={DateUtils.format12HourTime(day.actual_sign_in_time)} />
        <Fact icon={school} label="LABEL_ASSIGNED_ROOMS" value={rooms.map(({ name }) => name).join(', ') || '-'} />
        <Fact icon={clock} label="LABEL_SIGN_OUT_TIME" value={DateUtils.format12HourTime(day.actual_sign_out_time)} />
      </View>
    </LuModal>
  )
}

function Fact({ icon, label, value }: { icon: IconShape; label: string; value: string }) {
  const styles = useStyles()
  return (
    <View style={styles.line}>
      <LuIcon name={icon} color="black54" />
      <UIText numberOfLines={1} style={{ flexShrink: 1 }}>
        <UIText color="black60">{`${translate(label)}: `}</UIText>
        <UIText weight="semiBold">{value}</UIText>
      </UIText>
    </View>
  )
}

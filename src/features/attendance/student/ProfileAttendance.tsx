/*
 * Puts a child's sign-ins, leaves and, for those who may see it, the schedule into one panel and
 * switches between them. Only the chosen view is mounted, and each shows the same chips. The
 * buttons in the head open one dialog for a new leave, whichever view is on. What that dialog
 * saves is kept here and handed to the leave list, which goes to its first day.
 */
import { useLocalSearchParams } from 'expo-router'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import { type LeaveBody, useCreateLeaveMutation, useEditLeaveMutation } from '@/core/api/leaves'
import { LeaveTypes } from '@/core/enums/attendance'
import { LeaveNotifyModal } from '@/features/attendance/family/LeaveNotifyModal'
import { AttendanceSvg } from '@/illustrations/AttendanceSvg'
import { PageSheet } from '@/shell/pages/StaffPage'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { lazyPart } from '@/ui/basics/lazyPart'
import { UIText } from '@/ui/basics/UIText'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { themed } from '@/ui/theme/theme'
import { LeaveManagement } from './LeaveManagement'
import { SignInChips } from './SignInChips'

/**
 * The schedule comes through a dynamic import instead of a static one, and `then` picks the named
 * export out of its module.
 */
const Schedule = lazyPart(() => import('@/features/plans-meals/schedule/Schedule').then(module => module.Schedule))

const useStyles = themed(theme => ({
  panel: { margin: theme.space(4) },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(4),
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
  },
  buttons: { flexDirection: 'row', gap: theme.space(3) },
  hint: { flexGrow: 1, flexShrink: 1, flexBasis: 320 },
  // As high as with the bar of the other views.
  alone: { justifyContent: 'center', minHeight: 76, paddingHorizontal: theme.space(4) },
}))

/**
 * `as const` keeps the values literal, and `Shown` is derived from them. A view added here gets
 * its chip and its place in the type, but still needs its own branch in what is rendered below.
 */
const views = [
  { value: 'signIn', label: 'LABEL_STUDENT_SIGN_IN', testID: 'studentSignInChip' },
  { value: 'leaves', label: 'LABEL_LEAVE_MANAGEMENT', testID: 'leaveManagementChip' },
] as const
/**
 * Stands apart from the others because its chip depends on a permission.
 */
const scheduleView = { value: 'schedule', label: 'LABEL_SCHEDULE', testID: 'scheduleChip' } as const

type Shown = (typeof views)[number]['value'] | typeof scheduleView.value

/** One child's attendance, leaves and schedule, for the staff. */
export function ProfileAttendance() {
  // Taken from the route, not from a prop: wherever this is rendered, the route has to carry
  // `childId`.
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const styles = useStyles()
  const { currentUserHasPermission } = useUserAuthority()
  const [shown, show] = useState<Shown>('signIn')
  // The subject is the kind of leave that the pressed button stands for. It decides whether the
  // modal is mounted at all, while `isOpen` tells the modal whether to show.
  const newLeave = useKeptDialog<LeaveTypes>()
  // Lives here and not in the leave list, which is unmounted while another view is shown. A leave
  // entered from the sign-in view is thus still known when the list is opened.
  const [entered, setEntered] = useState<LeaveBody['leave']>()
  const [createLeave] = useCreateLeaveMutation()
  const [editLeave] = useEditLeaveMutation()

  const maySeeSchedule = currentUserHasPermission([
    'scheduler.change_requests.view',
    'scheduler.change_requests.update',
  ])
  const choice = <ChipChoice items={maySeeSchedule ? [...views, scheduleView] : views} value={shown} onChange={show} />

  return (
    <PageSheet style={styles.panel}>
      <View style={styles.head}>
        <AttendanceSvg />
        <UIText text="HINT_STUDENT_ATTENDANCE_RECORDS" color="black60" style={styles.hint} />
        {currentUserHasPermission(['attendance.leave.create']) && (
          <View style={styles.buttons}>
            <LuButton
              variant="outline"
              testID="addHolidayBtn"
              LeftIconName={plus}
              onPress={() => newLeave.open(LeaveTypes.HOLIDAY)}
            >
              BTN_ADD_HOLIDAY
            </LuButton>
            <LuButton testID="addSickLeaveBtn" LeftIconName={plus} onPress={() => newLeave.open(LeaveTypes.SICK_LEAVE)}>
              BTN_ADD_SICK_LEAVE
            </LuButton>
          </View>
        )}
      </View>
      {shown === 'signIn' && <SignInChips childId={childId} views={choice} />}
      {shown === 'leaves' && <LeaveManagement childId={childId} entered={entered} views={choice} />}
      {shown === 'schedule' && (
        <>
          <View style={styles.alone}>{choice}</View>
          <Schedule />
        </>
      )}
      {newLeave.subject && (
        <LeaveNotifyModal
          key={newLeave.key}
          isOpen={newLeave.isOpen}
          childId={childId}
          leaveType={newLeave.subject}
          onCreateLeave={createLeave}
          onEditLeave={editLeave}
          onClose={saved => {
            newLeave.close()
            // Closing without saving keeps the leave entered before, so the list can still begin
            // there. The view doesn't change on saving either.
            if (saved) setEntered(saved)
          }}
        />
      )}
    </PageSheet>
  )
}

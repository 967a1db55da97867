/*
 * Lists when one child arrived and left in a day, week or month, and opens the dialogs to sign it
 * in or out and to read a day's log. The bar changes the period and date of the list query, and
 * the attendance read follows. A cell reports its day together with a kind, both go into a single
 * state, and the kind decides which dialog is rendered. So there is one dialog at a time.
 */
import { type ReactNode, useMemo, useState } from 'react'
import { type Attendance, useChildAttendanceQuery } from '@/core/api/attendance'
import { useStudentQuery } from '@/core/api/children'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { Arrival, Departure } from '@/features/attendance/dashboard/AttendanceSignInOutView'
import { SignInOutModal, type SigningKind } from '@/features/attendance/dashboard/SignInOutModal'
import { AttendanceLogModal } from '@/features/attendance/parts/AttendanceLog'
import { asItStands } from '@/features/attendance/parts/signing'
import { answerOf, ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useToday } from '@/ui/basics/useToday'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { PeriodBar } from './PeriodBar'

/**
 * `day` is the record as it was when the dialog was opened. The kind `log` leads to the log, any
 * other to the signing dialog.
 */
type DayDialog = { day: Attendance; kind: SigningKind | 'log' }

type SignInChipsProps = {
  childId: string
  /** What chooses the view. */
  views: ReactNode
}

/** When a child came and left, for the staff, who sign it in and out here, too. */
export function SignInChips({ childId, views }: SignInChipsProps) {
  const today = useToday()
  const { params, filters, changeFilters, pages } = useListQuery({
    filters: date => ({ period: TimePeriods.DAILY as TimePeriods, date }),
  })
  const read = useChildAttendanceQuery(
    { childId, ...params, sort_by: { date: 'asc', hours_attended: null } },
    readOnReturn,
  )
  // Read here only for the child's rooms. Until they have arrived, the signing dialog gets `rooms`
  // as undefined.
  const { currentData: child } = useStudentQuery({ childId })
  const [dialog, setDialog] = useState<DayDialog>()
  // Closes only the dialog that this `close` was made for. Each opening makes a new object, so if
  // a sign-in dialog calls back late, after a log was opened, `current` is no longer `dialog` and
  // the log stays.
  const close = () => setDialog(current => (current === dialog ? undefined : current))
  const maySign = useUserAuthority().currentUserHasPermission(['attendance.update'])
  // `setDialog` can be left out of the dependencies, as React keeps a state setter the same
  // between renders.
  const columns = useMemo(() => signingColumns(today, maySign, setDialog), [today, maySign])

  return (
    <>
      <PeriodBar
        {...filters}
        noFuture
        onPeriodChange={period => changeFilters({ period })}
        onDateChange={date => changeFilters({ date })}
      >
        {views}
      </PeriodBar>
      <ListAnswer read={read}>
        {({ attendance }) => <LuTable label="LABEL_STUDENT_SIGN_IN" columns={columns} data={attendance} />}
      </ListAnswer>
      {!!answerOf(read)?.meta.total && <ListPages read={read} {...pages} />}
      {dialog?.kind === 'log' && (
        <AttendanceLogModal
          attendanceData={asItStands(dialog.day, answerOf(read)?.attendance)}
          student={dialog.day.student}
          onClose={close}
        />
      )}
      {dialog && dialog.kind !== 'log' && (
        <SignInOutModal
          // The day doesn't know the child's rooms.
          attendanceItem={{ ...dialog.day, rooms: child?.rooms }}
          type={dialog.kind}
          studentId={childId}
          onClose={close}
        />
      )}
    </>
  )
}

function signingColumns(
  today: string,
  maySign: boolean,
  onOpen: (dialog: DayDialog) => void,
): TableColumn<Attendance>[] {
  // What the cells for arrival and departure have in common. Without the permission `onTick` is
  // undefined, not a function that does nothing, so the cells can tell that signing isn't offered.
  const endOf = (day: Attendance) => ({
    day,
    name: day.student.name,
    today,
    onTick: maySign ? (kind: SigningKind) => onOpen({ day, kind }) : undefined,
  })
  return [
    { title: 'LABEL_DATE', width: 160, cell: ({ date }) => DateUtils.formatDate(date) },
    {
      title: 'LABEL_SIGN_IN_TIME_BY',
      width: 270,
      // Only the arrival gets `onShowLog`, and unlike `onTick` it doesn't depend on the
      // permission.
      cell: day => <Arrival {...endOf(day)} onShowLog={() => onOpen({ day, kind: 'log' })} />,
    },
    { title: 'LABEL_SIGN_OUT_TIME_BY', width: 270, cell: day => <Departure {...endOf(day)} /> },
    { title: 'LABEL_HOURS_ATTENDED', width: 160, cell: ({ hours_attended }) => hours_attended || 0 },
  ]
}

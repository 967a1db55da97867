import { skipToken } from '@reduxjs/toolkit/query'
import { useMemo, useState } from 'react'
import { type AttendanceListFilter, useAttendanceListQuery, useVirtualAttendanceListQuery } from '@/core/api/attendance'
import { readOnReturn } from '@/core/api/lists'
import { AttendanceLogModal } from '@/features/attendance/parts/AttendanceLog'
import { asItStands } from '@/features/attendance/parts/signing'
import { answerOf, ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { PageSheet } from '@/shell/pages/StaffPage'
import type { ListState } from '@/shell/pages/useListQuery'
import { useLiveList } from '@/shell/pages/useLiveList'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuTable } from '@/ui/lists/LuTable'
import { useStages } from '@/ui/lists/stages'
import { attendanceColumns, type RowDialog } from './attendanceColumns'
import { attendanceParams, virtualAttendanceParams } from './attendanceList'
import { SignInOutModal } from './SignInOutModal'

type AttendanceTableProps = {
  list: ListState<AttendanceListFilter>
  isFuture: boolean
  /** "YYYY-MM-DD" */
  today: string
  onFiltersChange: (change: Partial<AttendanceListFilter>) => void
  /** Somebody has been signed in or out. */
  onNews: () => void
}

/** The children of the chosen day or week, a page at a time, with whatever happens to them meanwhile. */
export function AttendanceTable({ list, isFuture, today, onFiltersChange, onNews }: AttendanceTableProps) {
  const { params, filters, pages } = list
  const query = useAttendanceListQuery(isFuture ? skipToken : attendanceParams(params), readOnReturn)
  const seen = useLiveList('AttendanceChannel', query, onNews)
  const expected = useVirtualAttendanceListQuery(isFuture ? virtualAttendanceParams(params) : skipToken, readOnReturn)
  const read = isFuture ? expected : seen

  const [dialog, setDialog] = useState<RowDialog>()
  // Who has left a dialog while its sign-in was under way may be in another one when it ends.
  const close = () => setDialog(current => (current === dialog ? undefined : current))

  const days = answerOf(read)?.attendance.flatMap(({ data }) => data)

  const stages = useStages()
  const maySign = useUserAuthority().currentUserHasPermission(['attendance.update'])
  const columns = useMemo(
    () => attendanceColumns({ filters, stages, isFuture, today, maySign, onOpen: setDialog }),
    [filters, stages, isFuture, today, maySign],
  )

  return (
    <>
      <PageSheet>
        <ListAnswer read={read}>
          {({ attendance }) => (
            <LuTable
              label="LABEL_ATTENDANCE"
              columns={columns}
              data={attendance}
              onFilter={(key, values) => onFiltersChange({ [key]: values?.length ? values : null })}
              keepsNames
            />
          )}
        </ListAnswer>
        <ListPages read={read} {...pages} />
      </PageSheet>
      {dialog?.kind === 'log' && (
        <AttendanceLogModal
          attendanceData={asItStands(dialog.day, days)}
          student={dialog.row.student}
          onClose={close}
        />
      )}
      {dialog && dialog.kind !== 'log' && (
        <SignInOutModal attendanceItem={dialog.row} type={dialog.kind} onClose={close} />
      )}
    </>
  )
}

/*
 * Lists one child's leaves for a day, week or month, and lets staff edit or remove them. The bar
 * changes the period and start date of the list query, whose params go into the read that fills
 * the table and its pages. A row's menu opens either the edit dialog, which is given the leave's
 * id, or a question that has to be confirmed before the leave is deleted. A leave that was just
 * saved, here or by the parent component, moves the list to its start date.
 */
import pen from 'lucide/dist/esm/icons/square-pen.mjs'
import trash from 'lucide/dist/esm/icons/trash.mjs'
import { type ReactNode, useEffect, useMemo } from 'react'
import {
  type Leave,
  type LeaveBody,
  useChildLeaveQuery,
  useDeleteLeaveMutation,
  useEditLeaveMutation,
} from '@/core/api/leaves'
import { readOnReturn } from '@/core/api/lists'
import { TimePeriods } from '@/core/enums/attendance'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LeaveNotifyModal } from '@/features/attendance/family/LeaveNotifyModal'
import { leaveIsInPast } from '@/features/attendance/family/leaveRules'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { answerOf, ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useToday } from '@/ui/basics/useToday'
import { AttachmentDownload } from '@/ui/files/AttachmentDownload'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { ActionMenu } from '@/ui/menus/ActionMenu'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { PeriodBar } from './PeriodBar'

type LeaveManagementProps = {
  childId: string
  /** The leave that was entered last: whoever did so looks for it in the list. */
  entered?: LeaveBody['leave']
  /** What chooses the view. */
  views: ReactNode
}

/** The days on which a child stays at home, for the staff, who change them until they begin. */
export function LeaveManagement({ childId, entered, views }: LeaveManagementProps) {
  const today = useToday()
  const { params, filters, changeFilters, pages } = useListQuery({
    filters: start_date => ({ period: TimePeriods.DAILY as TimePeriods, start_date }),
  })
  // Without a leave nothing changes, so closing the dialog unsaved keeps the list where it is.
  // Only the date is set, not the period: in the daily view, a leave from the 3rd to the 7th shows
  // the 3rd. The effect below also runs on mounting, so a list opened after the leave was entered
  // begins at that day.
  const showDayOf = (leave?: LeaveBody['leave']) => leave && changeFilters({ start_date: leave.start_date })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each leave
  useEffect(() => void showDayOf(entered), [entered])
  const read = useChildLeaveQuery({ childId, ...params, sort_by: { start_date: 'asc' } }, readOnReturn)
  const [editLeave] = useEditLeaveMutation()
  const [deleteLeave] = useDeleteLeaveMutation()
  // The permission to create a leave also covers editing and removing one here.
  const mayChange = useUserAuthority().currentUserHasPermission(['attendance.leave.create'])
  const { open: edit, ...edited } = useKeptDialog<string>()
  const { ask, confirmation } = useConfirmation()

  // `today` is a dependency because each menu is enabled or disabled by it: when the day changes,
  // the columns are built again and the leaves judged anew.
  const columns = useMemo(
    () =>
      leaveColumns(today, mayChange, {
        onEdit: ({ ref_id }) => edit(ref_id),
        onRemove: leave =>
          ask({
            description: 'HINT_DELETE_LEAVE',
            about: describe(leave),
            // Handed over as a function, so that asking the question sends nothing yet.
            write: () => deleteLeave({ leaveId: leave.ref_id }),
          }),
      }),
    [today, mayChange, ask, deleteLeave, edit],
  )

  return (
    <>
      <PeriodBar
        period={filters.period}
        date={filters.start_date}
        onPeriodChange={period => changeFilters({ period })}
        onDateChange={start_date => changeFilters({ start_date })}
      >
        {views}
      </PeriodBar>
      <ListAnswer read={read}>
        {({ leaves }) => <LuTable label="LABEL_LEAVE_MANAGEMENT" columns={columns} data={leaves} />}
      </ListAnswer>
      {!!answerOf(read)?.meta.total && <ListPages read={read} {...pages} />}
      {edited.subject && (
        <LeaveNotifyModal
          key={edited.key}
          isOpen={edited.isOpen}
          editMode
          leaveId={edited.subject}
          childId={childId}
          onEditLeave={editLeave}
          onClose={saved => {
            // An edit can move a leave out of the period in sight, so the list follows it to its
            // new start.
            edited.close()
            showDayOf(saved)
          }}
        />
      )}
      {confirmation}
    </>
  )
}

/**
 * A leave of a single day reads as one date, not as a range from that day to itself.
 */
const daysOf = ({ start_date, end_date }: Leave) =>
  start_date === end_date ? DateUtils.formatDate(start_date) : DateUtils.formatDateRange(start_date, end_date)

/**
 * Names a leave by kind and days, both in the question before removal and in the label of its
 * menu, where it tells one row's menu from the next.
 */
const describe = (leave: Leave) => `${nameValue(leave.type)}, ${daysOf(leave)}`

type LeaveDeeds = { onEdit: (leave: Leave) => void; onRemove: (leave: Leave) => void }

const leaveColumns = (today: string, mayChange: boolean, { onEdit, onRemove }: LeaveDeeds): TableColumn<Leave>[] => [
  { title: 'LABEL_DATE', width: 200, cell: daysOf },
  { title: 'LABEL_LEAVE_TYPE', width: 160, cell: ({ type }) => <LeaveType type={type} isPlain /> },
  { title: 'LABEL_REASON', width: 260, cell: ({ reason }) => reason },
  {
    title: 'LABEL_ATTACHMENT',
    width: 180,
    // A missing attachment and an empty one both leave the cell blank.
    cell: ({ attachment }) => (attachment?.length ? <AttachmentDownload attachment={attachment} /> : null),
  },
  {
    title: 'LABEL_ACTION',
    width: 100,
    align: 'center',
    // The menu keeps its place in the row and is disabled, not left out, when the permission is
    // lacking or `leaveIsInPast` holds for today.
    cell: leave => (
      <ActionMenu
        aria-label={`Actions for ${describe(leave)}`}
        disabled={!mayChange || leaveIsInPast(leave, today)}
        actions={[
          { name: 'LABEL_EDIT', icon: pen, testID: 'leaveEdit', onPress: () => onEdit(leave) },
          { name: 'LABEL_REMOVE', icon: trash, testID: 'leaveRemove', onPress: () => onRemove(leave) },
        ]}
      />
    ),
  },
]

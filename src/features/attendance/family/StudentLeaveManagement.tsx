import { useLocalSearchParams } from 'expo-router'
import plus from 'lucide/dist/esm/icons/plus.mjs'
import { useState } from 'react'
import { View } from 'react-native'
import {
  useChildLeaveQuery,
  useCreateLeaveMutation,
  useDeleteLeaveMutation,
  useEditLeaveMutation,
} from '@/core/api/leaves'
import { readOnReturn } from '@/core/api/lists'
import type { LeaveTypes } from '@/core/enums/attendance'
import { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { leaveTypeItems } from '@/features/attendance/parts/LeaveType'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { StyledFab } from '@/ui/basics/StyledFab'
import { useToday } from '@/ui/basics/useToday'
import { useListQueryStates } from '@/ui/lists/useListQueryStates'
import { FabModal } from '@/ui/overlays/FabModal'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { useKeptDialog } from '@/ui/overlays/useKeptDialog'
import { AttendanceSubHeader } from './AttendanceSubHeader'
import { LeaveNotifyModal } from './LeaveNotifyModal'
import { leaveIsInPast } from './leaveRules'
import { PeriodList } from './PeriodList'
import { StudentLeaveListing } from './StudentLeaveListing'
import { useShownPeriod } from './useShownPeriod'

/** The kinds of leave, holidays first. */
const fabItems = leaveTypeItems.map(({ name, value, img }) => ({ title: name, img, action: value })).reverse()

/** The days on which a child stays at home. Its parents report them here. */
export function StudentLeaveManagement() {
  const { childId } = useLocalSearchParams<{ childId: string }>()
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const today = useToday()
  const { period, date, setPeriod, setDate } = useShownPeriod('leaves')
  const { page, perPage } = useListQueryStates()
  const read = useChildLeaveQuery(
    {
      childId,
      filter: { period, start_date: date },
      sort_by: { start_date: 'asc' },
      page,
      per_page: perPage,
    },
    readOnReturn,
  )
  const [createLeave] = useCreateLeaveMutation()
  const [editLeave] = useEditLeaveMutation()
  const [deleteLeave] = useDeleteLeaveMutation()
  const [isDialOpen, setDialOpen] = useState(false)
  const notice = useKeptDialog<{ leaveType: LeaveTypes } | { editMode: true; leaveId: string }>()
  const { ask, confirmation } = useConfirmation()

  return (
    <View style={{ flex: 1 }}>
      <PeriodList
        header={
          <AttendanceSubHeader mode={period} selectedDate={date} onModeChange={setPeriod} onDateChange={setDate} />
        }
        read={read}
        itemsOf={answer => answer.leaves}
      >
        {leave => (
          <StudentLeaveListing
            leave={leave}
            {...(isParent && {
              onEdit: () => notice.open({ editMode: true, leaveId: leave.ref_id }),
              onDelete: () =>
                ask({
                  description: 'HINT_DELETE_LEAVE',
                  about: `${nameValue(leave.type)}, ${DateUtils.formatDateRange(leave.start_date, leave.end_date)}`,
                  disableSubmit: leaveIsInPast(leave, today),
                  write: () => deleteLeave({ leaveId: leave.ref_id }),
                }),
            })}
          />
        )}
      </PeriodList>
      {isParent && (
        <StyledFab
          aria-label="Report a leave"
          icon={<LuIcon name={plus} size={24} color="white" />}
          bgColor="primary.700"
          right={20}
          bottom={20}
          onPress={() => setDialOpen(true)}
          // Out of sight while its dial is open, and still there to take the focus back.
          style={isDialOpen && { opacity: 0 }}
        />
      )}
      <FabModal
        isOpen={isDialOpen}
        fabItems={fabItems}
        onPressItem={leaveType => {
          setDialOpen(false)
          notice.open({ leaveType })
        }}
        onClose={() => setDialOpen(false)}
      />
      {notice.subject && (
        <LeaveNotifyModal
          key={notice.key}
          isOpen={notice.isOpen}
          onClose={saved => {
            notice.close()
            // Whoever has reported a leave looks for it in the list.
            if (saved) setDate(saved.start_date)
          }}
          onCreateLeave={createLeave}
          onEditLeave={editLeave}
          childId={childId}
          {...notice.subject}
        />
      )}
      {confirmation}
    </View>
  )
}

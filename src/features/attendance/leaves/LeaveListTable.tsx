import paperclip from 'lucide/dist/esm/icons/paperclip.mjs'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { LuTable, LuTableRow } from '@/ui/lists/LuTable'
import { UITableCell } from '@/ui/lists/UITableCell'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { themed } from '@/ui/theme/theme'
import type { LeaveListProps } from './LeaveListCards'
import { countLeaveDays } from './leaveDays'

const columns = [
  { title: 'LABEL_NAME', width: 220 },
  { title: 'LABEL_AGE_GROUP', width: 150 },
  { title: 'LABEL_CLASSROOM', width: 210 },
  { title: 'LABEL_LEAVE_TYPE', width: 140 },
  { title: 'LABEL_REASON', width: 270 },
  { title: 'LABEL_NO_OF_DAYS', width: 180 },
  { title: 'LABEL_ATTACHMENT', width: 150 },
]

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: theme.space(2) },
}))

/** A page of leaves as a table. */
export function LeaveListTable({ leaves, onPressLeaveItem }: LeaveListProps) {
  return (
    <LuTable label="LABEL_LEAVE_SUBMISSIONS" columns={columns} data={leaves} keepsFirst>
      {leave => <LeaveRow leave={leave} onPress={() => onPressLeaveItem(leave.ref_id)} />}
    </LuTable>
  )
}

function LeaveRow({ leave, onPress }: { leave: Leave; onPress: () => void }) {
  const styles = useStyles()
  const { student, rooms, type, reason, start_date, end_date, attachment } = leave
  return (
    <LuTableRow onPress={onPress}>
      <UITableCell>
        <LuTouchableOpacity onPress={onPress} style={styles.line}>
          <Person name={student?.name} photo={student?.avatar?.url} />
        </LuTouchableOpacity>
      </UITableCell>
      <UITableCell style={styles.line}>
        <AcronymLogo text={student?.stage.toUpperCase()} />
        <UIText>{nameValue(student?.stage)}</UIText>
      </UITableCell>
      <UITableCell>
        <RoomGroup rooms={rooms} />
      </UITableCell>
      <UITableCell>
        <LeaveType type={type} isPlain />
      </UITableCell>
      <UITableCell>
        <UIText numberOfLines={4}>{reason || '-'}</UIText>
      </UITableCell>
      <UITableCell>
        <UIText>{countLeaveDays(leave)}</UIText>
        <UIText size={12} color="black60">
          {DateUtils.formatDateRange(start_date, end_date)}
        </UIText>
      </UITableCell>
      <UITableCell direction="row" style={{ gap: 8 }}>
        {attachment?.length ? (
          <>
            <LuIcon name={paperclip} color="primary.500" />
            <UIText text="LABEL_ATTACHMENT" />
          </>
        ) : (
          <UIText>-</UIText>
        )}
      </UITableCell>
    </LuTableRow>
  )
}

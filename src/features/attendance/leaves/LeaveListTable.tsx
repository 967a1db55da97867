import paperclip from 'lucide/dist/esm/icons/paperclip.mjs'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { LuTable, type TableColumn } from '@/ui/lists/LuTable'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'
import { RoomGroup } from '@/ui/people/RoomGroup'
import { themed } from '@/ui/theme/theme'
import type { LeaveListProps } from './LeaveListCards'
import { countLeaveDays } from './leaveDays'

const columns: TableColumn<Leave>[] = [
  {
    title: 'LABEL_NAME',
    width: 200,
    cell: ({ student }) => <Person name={student?.name} photo={student?.avatar?.url} />,
  },
  {
    title: 'LABEL_AGE_GROUP',
    width: 140,
    cell: ({ student }) => (
      <Line>
        <AcronymLogo text={student?.stage.toUpperCase()} />
        <UIText>{nameValue(student?.stage)}</UIText>
      </Line>
    ),
  },
  {
    title: 'LABEL_CLASSROOM',
    width: 210,
    cell: ({ rooms, student }) => <RoomGroup whose={student?.name} rooms={rooms} />,
  },
  { title: 'LABEL_LEAVE_TYPE', width: 130, cell: ({ type }) => <LeaveType type={type} isPlain /> },
  { title: 'LABEL_REASON', width: 240, cell: ({ reason }) => <UIText numberOfLines={4}>{reason || '-'}</UIText> },
  {
    title: 'LABEL_NO_OF_DAYS',
    width: 170,
    cell: leave => (
      <>
        <UIText>{countLeaveDays(leave)}</UIText>
        <UIText size={12} color="black60">
          {DateUtils.formatDateRange(leave.start_date, leave.end_date)}
        </UIText>
      </>
    ),
  },
  {
    title: 'LABEL_ATTACHMENT',
    width: 130,
    cell: ({ attachment }) =>
      attachment?.length ? (
        <Line>
          <LuIcon name={paperclip} color="primary.500" />
          <UIText text="LABEL_ATTACHMENT" />
        </Line>
      ) : null,
  },
]

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
}))

const Line = ({ children }: { children: ReactNode }) => <View style={useStyles().line}>{children}</View>

/** A page of leaves as a table. */
export function LeaveListTable({ leaves, onPressLeaveItem }: LeaveListProps) {
  return (
    <LuTable
      label="LABEL_LEAVE_SUBMISSIONS"
      columns={columns}
      data={leaves}
      onPressRow={leave => onPressLeaveItem(leave.ref_id)}
      keepsNames
    />
  )
}

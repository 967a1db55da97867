import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import note from 'lucide/dist/esm/icons/sticky-note.mjs'
import { View } from 'react-native'
import type { Leave } from '@/core/api/leaves'
import { nameValue } from '@/core/texts/nameValue'
import { DateUtils } from '@/core/utils/DateUtils'
import { DayCard } from '@/features/attendance/parts/DayCard'
import { Fact } from '@/features/attendance/parts/Fact'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { EntryButtons } from '@/ui/basics/EntryButtons'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useToday } from '@/ui/basics/useToday'
import { AttachmentDownload } from '@/ui/files/AttachmentDownload'
import { CardGrid } from '@/ui/layout/CardGrid'
import { leaveIsInPast } from './leaveRules'

type StudentLeaveListingProps = {
  leave: Leave
  /** For the child's parents. */
  onEdit?: () => void
  onDelete?: () => void
}

/** One leave of a child, which can be changed until it begins. */
export function StudentLeaveListing({ leave, onEdit, onDelete }: StudentLeaveListingProps) {
  const { type, start_date, end_date, reason, attachment } = leave
  const start = DateUtils.formatDate(start_date)
  return (
    <DayCard
      icon={calendar}
      title={start}
      actions={
        <EntryButtons
          name={`${nameValue(type)}, ${start}`}
          disabled={leaveIsInPast(leave, useToday())}
          onEdit={onEdit}
          onDelete={onDelete}
        />
      }
    >
      <CardGrid columns={{ base: 1, lg: 2 }}>
        <CardGrid columns={{ base: 2 }}>
          <Fact label="LABEL_LEAVE_TYPE">
            <LeaveType type={type} />
          </Fact>
          <Fact label="LABEL_DATE">{DateUtils.formatDateRange(start_date, end_date)}</Fact>
        </CardGrid>
        <CardGrid columns={{ base: 1, md: 2 }}>
          <Fact label="LABEL_NOTES">
            <View style={{ flexDirection: 'row', gap: 8 }}>
              <LuIcon name={note} color="black54" />
              <UIText style={{ flexShrink: 1 }}>{reason || '-'}</UIText>
            </View>
          </Fact>
          <Fact label="LABEL_ATTACHMENTS">
            {attachment?.length ? <AttachmentDownload attachment={attachment} /> : undefined}
          </Fact>
        </CardGrid>
      </CardGrid>
    </DayCard>
  )
}

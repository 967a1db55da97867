import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import file from 'lucide/dist/esm/icons/file-text.mjs'
import type { Attendance } from '@/core/api/attendance'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { DayCard } from '@/features/attendance/parts/DayCard'
import { Fact } from '@/features/attendance/parts/Fact'
import { LeaveType } from '@/features/attendance/parts/LeaveType'
import { LuButton } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { CardGrid } from '@/ui/layout/CardGrid'
import { StudentSignBy } from './StudentSignBy'

type StudentSignInListingProps = { record: Attendance; onOpenLog: (record: Attendance) => void }

/** One day of a child: when it came and left, who was with it, and what else was planned. */
export function StudentSignInListing({ record, onOpenLog }: StudentSignInListingProps) {
  const {
    transactions,
    extended_care: care,
    extra_curricular_activities: activities,
    leave,
    hours_attended: hours,
  } = record
  const date = DateUtils.formatShortDate(record.date)
  return (
    <DayCard
      icon={calendar}
      title={date}
      actions={
        <LuButton
          variant="ghost"
          size="sm"
          LeftIconName={file}
          iconSize={14}
          aria-label={`${translate('LABEL_ATTENDANCE_RECORD')}, ${date}`}
          isDisabled={!transactions?.length}
          onPress={() => onOpenLog(record)}
          style={{ paddingHorizontal: 4 }}
        >
          <UIText text="LABEL_ATTENDANCE_RECORD" size={12} weight="semiBold" color="primary.700" />
        </LuButton>
      }
    >
      <CardGrid columns={{ base: 2, md: 3, xl: 6 }}>
        <Fact label="LABEL_SIGNED_IN_BY">
          <StudentSignBy transactions={transactions} isSignIn />
          <ExpectedTime time={record.actual_sign_in_time} />
        </Fact>
        <Fact label="LABEL_SIGNED_OUT_BY">
          <StudentSignBy transactions={transactions} />
          <ExpectedTime time={record.actual_sign_out_time} />
        </Fact>
        <Fact label="LABEL_EXTENDED_CARE">
          {care?.map(({ from, to }) => DateUtils.formatTimeRange(from, to)).join('\n')}
        </Fact>
        <Fact label="LABEL_EXTRA_CURRICULAR_ACTIVITY">{activities?.map(({ name }) => name).join('\n')}</Fact>
        <Fact label="LABEL_LEAVE_TYPE">{leave?.type && <LeaveType type={leave.type} />}</Fact>
        <Fact label="LABEL_HOURS_ATTENDED">{Number(hours) === 0 ? undefined : hours}</Fact>
      </CardGrid>
    </DayCard>
  )
}

function ExpectedTime({ time }: { time?: string }) {
  const shown = DateUtils.format12HourTime(time)
  return (
    <UIText size={12} color="black60">
      {shown === '-' ? shown : `${shown}(expected time)`}
    </UIText>
  )
}

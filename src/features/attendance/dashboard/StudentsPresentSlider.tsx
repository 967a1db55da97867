import { type AttendanceListFilter, useAttendanceListQuery } from '@/core/api/attendance'
import { readOnReturn } from '@/core/api/lists'
import { AttendanceTypes } from '@/core/enums/attendance'
import type { StudentStage } from '@/core/enums/students'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { StudentsPanel } from '@/shell/pages/StudentsPanel'
import { useListQuery } from '@/shell/pages/useListQuery'
import { startingFilters } from './attendanceList'
import { dayTitle } from './overviewRules'

/** The children of a stage, or those with care before or after the school's day. */
export type PresentPart = StudentStage | 'extended'

/** Who has been in on a day. */
export function StudentsPresentSlider({
  date,
  part,
  onClose,
}: {
  date: string
  part: PresentPart
  onClose: () => void
}) {
  const isExtended = part === 'extended'
  const list = useListQuery<AttendanceListFilter>({
    filters: () => ({
      ...startingFilters(date),
      extended_care: isExtended
        ? ['early_birds', 'evenings', DateUtils.formatToDay(date).toLowerCase(), 'special_days']
        : null,
      attendance_type: [AttendanceTypes.SIGN_IN],
      signed_in: true,
      stage: isExtended ? null : [part],
    }),
  })
  return (
    <StudentsPanel
      title={count =>
        (isExtended ? `${translate('LABEL_EXTENDED_CARE')}: ` : '') +
        dayTitle(date, { today: 'LABEL_STD_SIGNED_IN_TODAY', other: 'Students signed in for' }, count)
      }
      list={list}
      onFilter={(key, values) => list.changeFilters({ [key]: values })}
      read={useAttendanceListQuery({ ...list.params, sort_by: { hours_attended: null } }, readOnReturn)}
      toRows={({ attendance }) => attendance}
      details={[
        {
          title: 'LABEL_SIGN_IN_TIME',
          width: 170,
          cell: ({ data }) => DateUtils.formatTime(data[0]?.transactions?.[0]?.entry_data?.sign_in_time),
        },
      ]}
      onClose={onClose}
    />
  )
}

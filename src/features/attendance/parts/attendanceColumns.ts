/*
 * Builds the column descriptions of an attendance table from the filters in force, the school's
 * stages and whether the day lies ahead. The period decides which columns there are and how wide
 * the one for signing is; the other two decide which headers carry a filter and what it offers.
 * Nothing is kept here, so a changed filter shows once the caller builds the columns anew.
 */
import type { AttendanceListFilter } from '@/core/api/attendance'
import type { AgeGroup } from '@/core/api/children'
import { AttendanceTypes, LeaveTypes, TimePeriods } from '@/core/enums/attendance'
import type { TableColumn } from '@/ui/lists/LuTable'

/** The school's stages, to narrow a list to. */
export const stageItems = (stages: AgeGroup[] = []) =>
  stages.map(({ name }) => ({ label: `LABEL_${name.toUpperCase()}`, value: name.toLowerCase() }))

/** The columns of the staff's list. Of a day to come nothing can be filtered. */
export function attendanceColumns(
  filters: AttendanceListFilter,
  stages: AgeGroup[] | undefined,
  isFuture: boolean,
): TableColumn[] {
  // The key serves twice: it names the filter and picks its present value out of `filters`, where
  // null becomes undefined. For a future day the column stays and only its filter is gone.
  const filter = (
    key: 'stage' | 'attendance_type' | 'extended_care' | 'leave_type',
    title: string,
    filterItems: { label: string; value: string }[],
  ) => (isFuture ? undefined : { key, title, filterItems, initialValues: filters[key] ?? undefined })

  // Every other period is laid out like a week: the signing column grows from 370 to 690, and the
  // one for extended care, 185 wide, is left out.
  const isDaily = filters.period === TimePeriods.DAILY
  return [
    { title: 'LABEL_STUDENTS', width: 272 },
    { title: 'LABEL_CLASSROOM', width: 145 },
    {
      title: 'LABEL_AGE_GROUP',
      width: 148,
      filter: filter('stage', 'LABEL_AGE_GROUP', stageItems(stages)),
    },
    {
      title: 'LABEL_SIGN_IN_OUT',
      // The days of a week stand side by side.
      width: isDaily ? 370 : 690,
      filter: filter('attendance_type', 'Filter Sign Ins/Outs', [
        { label: 'LABEL_SIGNED_IN', value: AttendanceTypes.SIGN_IN },
        { label: 'LABEL_SIGNED_OUT', value: AttendanceTypes.SIGN_OUT },
      ]),
    },
    ...(isDaily
      ? [
          {
            title: 'LABEL_EXTENDED_CARE',
            width: 185,
            filter: filter('extended_care', 'LABEL_EXTENDED_CARE', [
              { label: 'Early Birds', value: 'early_birds' },
              { label: 'Extended Care', value: 'evenings' },
            ]),
          },
        ]
      : []),
    { title: 'LABEL_EXTRA_CURRICULAR_ACTIVITY', width: 220 },
    { title: 'LABEL_CATERED_LUNCH', width: 150 },
    {
      title: 'LABEL_LEAVE_TYPE',
      width: 170,
      filter: filter('leave_type', 'LABEL_LEAVE_TYPE', [
        { label: 'LABEL_HOLIDAY', value: LeaveTypes.HOLIDAY },
        { label: 'LABEL_SICK_LEAVE', value: LeaveTypes.SICK_LEAVE },
      ]),
    },
    { title: 'LABEL_HOURS_ATTENDED', width: 150 },
  ]
}

import { TimePeriods } from '@/core/enums/attendance'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

/** The day under which a list is kept: a week goes by its Friday, and a Sunday leads to the week that follows it. */
export function toShownDay(date: string, period: TimePeriods): string {
  const day = dayjs(date)
  return period === TimePeriods.WEEKLY ? DateUtils.serializeDate(day.add(5 - day.day(), 'day')) : date
}

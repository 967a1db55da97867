import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

/** The first day that can be a child's last: after today, and after the day on which it starts. */
export function findFirstLeavingDay(startDate?: string) {
  const now = dayjs()
  const isStillToCome = startDate && dayjs(startDate).isAfter(now)
  return DateUtils.serializeDate(dayjs(isStillToCome ? startDate : now).add(1, 'day'))
}

import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

/** From when on extra care can be had: from tomorrow, and for a child that is still to come from its first day. */
export const firstCareDay = (today: string, startDate = '') =>
  [DateUtils.serializeDate(dayjs(today).add(1, 'day')), startDate].sort().at(-1)!

/** Care can be changed and cancelled until the evening before its day. Both days are "YYYY-MM-DD". */
export const canBeChanged = ({ date }: { date: string }, today: string) => date > today

/** The school is closed, so there is no care to add. */
export const isWeekend = (date: string) => [0, 6].includes(dayjs(date).day())

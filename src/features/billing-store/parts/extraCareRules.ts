import { dayjs } from '@/core/utils/dates'

/** Care can be changed and cancelled until the evening before its day. Both days are "YYYY-MM-DD". */
export const canBeChanged = ({ date }: { date: string }, today: string) => date > today

/** The school is closed, so there is no care to add. */
export const isWeekend = (date: string) => [0, 6].includes(dayjs(date).day())

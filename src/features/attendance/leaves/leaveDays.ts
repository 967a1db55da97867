import type { Leave } from '@/core/api/leaves'
import { dayjs } from '@/core/utils/dates'

/** How many calendar days a leave takes; the first and the last one count. */
export const countLeaveDays = ({ start_date, end_date }: Pick<Leave, 'start_date' | 'end_date'>) =>
  dayjs(end_date).diff(start_date, 'day') + 1

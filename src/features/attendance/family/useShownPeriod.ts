import { TimePeriods } from '@/core/enums/attendance'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { useKeptState } from '@/shell/router/kept'
import { useToday } from '@/ui/basics/useToday'

/**
 * The day that a list shows, or the week around it. Until somebody picks a day it is today, also after midnight. The name
 * tells the list from others of the page.
 */
export function useShownPeriod(list: string, firstDate?: DateInput) {
  const today = useToday()
  const [period, setPeriod] = useKeptState<TimePeriods>(`period of ${list}`, TimePeriods.DAILY)
  const [picked, setPicked] = useKeptState(`day of ${list}`, firstDate)
  // An address may name anything.
  const isDay = picked !== undefined && dayjs(picked || null).isValid()
  return {
    period,
    date: isDay ? DateUtils.serializeDate(picked) : today,
    setPeriod,
    setDate: (date: DateInput) => setPicked(dayjs(date).isSame(today, 'day') ? undefined : date),
  }
}

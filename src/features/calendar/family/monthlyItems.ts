import type { EventRow } from '@/core/api/events'
import { type DateInput, DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'

/** A day on which something begins, "YYYY-MM-DD". */
export type MonthlyItem = { day: string; events: EventRow[] }

/** The events of a month by the day on which they begin; those that began earlier stand under its first day. */
export function monthlyItems(events: readonly EventRow[], shown: DateInput): MonthlyItem[] {
  const first = DateUtils.serializeDate(dayjs(shown).startOf('month'))
  const days = new Map<string, EventRow[]>()
  for (const event of events) {
    const { start_date } = event
    if (!start_date) continue
    const day = [start_date, first].sort()[1]!
    days.set(day, [...(days.get(day) ?? []), event])
  }
  return [...days].map(([day, events]) => ({ day, events })).sort((a, b) => a.day.localeCompare(b.day))
}

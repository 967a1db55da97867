import type { PlanChangeRequestRow, PlanPartName } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'

type Request = Pick<PlanChangeRequestRow, 'current_plan' | 'changes_requested'>

const shorten = (day: string) => day.charAt(0).toUpperCase() + day.slice(1, 3)

/** "Mon, Tue" */
export const buildDaysText = (days: string[] = []) => days.map(shorten).join(', ')

export const currentDays = ({ current_plan }: Request, part: PlanPartName) => current_plan?.[part]?.selected_days ?? []

/** A weekday that a child has, gets or gives up. */
export type DayChange = { day: string; change?: 'added' | 'removed' }

/** What a request makes of a part of the plan: how many days it will have, and which come and go. */
export function requestedDays(request: Request, part: PlanPartName) {
  const { added = [], removed = [] } = request.changes_requested?.[part] ?? {}
  const current = currentDays(request, part)
  const days: DayChange[] = DateUtils.daysOfWeek
    .filter(day => [...current, ...added, ...removed].includes(day))
    .map(day => ({
      day: shorten(day),
      change: removed.includes(day) ? 'removed' : added.includes(day) ? 'added' : undefined,
    }))
  return { count: current.length + added.length - removed.length, days, isShown: current.length + added.length > 0 }
}

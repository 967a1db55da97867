import { randomUUID } from 'node:crypto'
import type { MealActivityLog, MealStats } from '../src/core/api/meals.ts'
import { now, today, weekdayOf } from './days.mts'
import { school } from './school.mts'
import { weekdays } from './seeds/care.mts'
import type { Child } from './seeds/children.mts'
import { isOnLeave, type StoredLeave } from './seeds/leaves.mts'
import { firstChangeFrom, type LunchLogEntry } from './seeds/lunches.mts'

// Who eats when and what: whatever the school tells of lunches comes from here.

/** Until then the kitchen has ordered already, and only a leave takes lunches off. */
export const firstChange = () => firstChangeFrom(today())

const ordersOf = ({ _id }: Child) => school.lunches.orders.filter(({ child_id }) => child_id === _id)

/** What a family has ordered and not stopped, the earliest first. */
export const ordersInForce = (child: Child) =>
  ordersOf(child)
    .filter(({ active, end_date }) => active && (end_date ?? today()) >= today())
    .sort((a, b) => a.start_date.localeCompare(b.start_date))

export const isOrdered = (child: Child, first: string, last = first) =>
  ordersOf(child).some(({ start_date, end_date }) => start_date <= last && first <= (end_date ?? first))

/** Sick children's lunches are kept until noon; what is reported on the day itself comes too late for that day. */
function takesLunchOff({ type, start_date }: StoredLeave, day: string) {
  if (day === today() && start_date === day) return false
  return type === 'holiday' || `${day} 12:00` < `${today()} ${now()}`
}

/** Today has lunches whatever the weekday, so that there is always something to see. */
export const hasLunch = (child: Child, day: string) =>
  child.state === 'active' &&
  (day === today() || weekdays.includes(weekdayOf(day))) &&
  isOrdered(child, day) &&
  !school.lunches.cancelled.some(
    ({ child_id, cancelled_for_date }) => child_id === child._id && cancelled_for_date === day,
  ) &&
  !school.leaves.some(leave => isOnLeave(leave, child._id, day) && takesLunchOff(leave, day))

/** What the kitchen cooks for a child on a day. */
export function dietOn({ _id, basic_profile }: Child, day: string) {
  const former = school.lunches.formerDiets.get(_id)
  return former && day < former.until ? former.diet : (basic_profile.meal_subscription ?? '')
}

/** Keeps what the kitchen cooks for a child whose diet is about to change. */
export function keepDiet(child: Child) {
  if (isRegistered(child))
    school.lunches.formerDiets.set(child._id, { diet: dietOn(child, today()), until: firstChange() })
}

/** Whether a child eats here at all, now or soon; whoever has stopped does until the last lunch. */
export const isRegistered = (child: Child) => child.state === 'active' && isOrdered(child, today(), '9')

export const dietOf = (child: Child) => (isRegistered(child) ? dietOn(child, today()) : undefined)

const countBy = (diets: (string | undefined)[]): MealStats => {
  const items: Record<string, number> = {}
  for (const diet of diets)
    items[diet ?? 'not_registered_for_meal'] = (items[diet ?? 'not_registered_for_meal'] ?? 0) + 1
  return { items }
}

/** Every child who is at the school on a day, by what it gets. */
export const countLunches = (day: string) =>
  countBy(
    school.children
      .filter(({ state, basic_profile }) => state === 'active' && basic_profile.start_date! <= day)
      .map(child => (hasLunch(child, day) ? dietOn(child, day) : undefined)),
  )

/** Everybody but those who have left for good, as the office's list of all children has it. */
export const countDiets = () => countBy(school.children.filter(({ state }) => state !== 'terminated').map(dietOf))

/** Notes what somebody has done, from a first and perhaps until a last day. */
export function logLunches(
  child: Child,
  actor: MealActivityLog['actor'],
  tag: MealActivityLog['meta']['tag'],
  action: string,
  [effective_date, effective_end_date]: [string, string?],
) {
  const meta = { tag, effective_date, effective_end_date }
  const entry: LunchLogEntry = {
    _id: randomUUID(),
    child_id: child._id,
    performed_on_date: today(),
    actor,
    meta,
    action,
  }
  school.lunches.log.unshift(entry)
}

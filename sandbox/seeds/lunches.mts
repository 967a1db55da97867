import type {
  DailySubscriptionCancellation,
  MealActivityLog,
  MealSubscriptionRequest,
} from '../../src/core/api/meals.ts'
import type { MealSubscriptionType } from '../../src/core/enums/meals.ts'
import { addDays, monthStart, today, weekOf } from '../days.mts'
import { diceOf } from './care.mts'
import { type Child, hasAccount } from './children.mts'
import { idOf } from './ids.mts'

export type LunchOrder = Omit<MealSubscriptionRequest, 'child_info'> & { child_id: string }
export type CancelledLunch = DailySubscriptionCancellation & { child_id: string }
/** Without an actor it was the child's parent. */
export type LunchLogEntry = Omit<MealActivityLog, 'student' | 'actor'> & {
  child_id: string
  actor?: MealActivityLog['actor']
}

/** The earliest day for which lunches could be changed on a day: the Monday three weeks after that of its week. */
export const firstChangeFrom = (day: string) => addDays(weekOf(day).monday, 21)

const longTerm = { subscription_type: 'long_term_subscription', active: true } as const

/** Who eats at the school, and twenty-five steps of this month that led there. */
export function seedLunches(children: Child[]) {
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const order = (child: Child, rest: Omit<LunchOrder, 'ref_id' | 'child_id'>): LunchOrder => ({
    ref_id: idOf(`lunches of ${child._id} from ${rest.start_date}`),
    child_id: child._id,
    ...rest,
  })
  const cancelled = (child: Child, day: string): CancelledLunch => ({
    _id: idOf(`no lunch for ${child._id} on ${day}`),
    child_id: child._id,
    cancelled_for_date: day,
  })
  const entry = (child: Child, day: string, rest: Pick<LunchLogEntry, 'meta' | 'action'>): LunchLogEntry => ({
    _id: idOf(`step of ${child._id}`),
    child_id: child._id,
    performed_on_date: day,
    ...rest,
  })

  const isHere = ({ state, basic_profile }: Child) => state === 'active' && basic_profile.start_date! <= today()
  const eaters = children.filter(
    child =>
      isHere(child) && child.basic_profile.meal_subscription && !hasAccount(child) && diceOf(child._id, 'lunch', 6) > 0,
  )
  const daysOfSteps = eaters.map((_, i) => [monthStart(today()), addDays(today(), -i)].sort()[1]!)
  const [newcomers, absentees, others] = [eaters.slice(0, 10), eaters.slice(10, 24), eaters.slice(24)]
  const [lena, flavia] = [named('Lena'), named('Flavia')]
  const { monday } = weekOf(today())
  const firstChange = firstChangeFrom(today())
  const offDays = [firstChange, addDays(firstChange, 1)]

  return {
    orders: [
      ...[lena, ...absentees, ...others].map(child =>
        order(child, { ...longTerm, start_date: child.basic_profile.start_date! }),
      ),
      ...newcomers.map((child, i) => order(child, { ...longTerm, start_date: firstChangeFrom(daysOfSteps[i]!) })),
      ...[
        { start_date: addDays(monday, -7), end_date: addDays(firstChange, -1) },
        { start_date: firstChange, end_date: addDays(firstChange, 13) },
      ].map(weeks => order(flavia, { subscription_type: 'short_term_subscription', active: true, ...weeks })),
    ],
    cancelled: [
      ...offDays.map(day => cancelled(flavia, day)),
      ...absentees.map((child, i) => cancelled(child, firstChangeFrom(daysOfSteps[i]!))),
    ],
    /** The newest first. */
    log: [
      entry(flavia, today(), {
        meta: { tag: 'cancellation', effective_date: offDays[0]!, effective_end_date: offDays[1]! },
        action: 'No lunch on two days: a visit to the dentist, and a day to rest.',
      }),
      ...newcomers.map((child, i) =>
        entry(child, daysOfSteps[i]!, {
          meta: { tag: 'subscription_request', effective_date: firstChangeFrom(daysOfSteps[i]!) },
          action: 'Lunch every day until further notice.',
        }),
      ),
      ...absentees.map((child, i) => {
        const day = firstChangeFrom(daysOfSteps[i]!)
        return entry(child, daysOfSteps[i]!, {
          meta: { tag: 'cancellation', effective_date: day, effective_end_date: day },
          action: i % 2 === 0 ? 'No lunch on one day.' : undefined,
        })
      }),
    ].sort((a, b) => b.performed_on_date.localeCompare(a.performed_on_date)),
    /** What children ate before their diet was changed, as long as the kitchen goes by it. */
    formerDiets: new Map<Child['_id'], { diet: MealSubscriptionType | ''; until: string }>(),
  }
}

/*
 * Makes up requests to change care plans: two for children picked by name, and up to nineteen for
 * active children who have started, have a plan and don't satisfy `hasAccount`. For the latter,
 * the index decides the status, the date and the kind of change, so the mix depends on the order
 * of `children`. The result is sorted by request date, latest first.
 */
import type { PlanChangeRequest } from '../../src/core/api/carePlans.ts'
import { addDays, monthStart, today } from '../days.mts'
import type { BookedPlan } from './care.mts'
import { type Child, hasAccount } from './children.mts'
import { idOf } from './ids.mts'
import { choose, chooseSpecialDays } from './planOptions.mts'

export type StoredPlanRequest = Pick<
  PlanChangeRequest,
  '_id' | 'ref_id' | 'status' | 'applied' | 'request_date' | 'effect_from' | 'transition'
> & {
  child_id: string
  plan: BookedPlan
  /** What the child had before, once the request is in force. */
  replaced?: BookedPlan
}

const plansOf = ({ basic_profile: { stage }, plan_category_id }: Child) => ({ stage, category_id: plan_category_id! })

/** A plan that differs from the child's own, each time in another way. */
function otherPlan(child: Child, i: number): BookedPlan {
  // The child must have a plan, which the filter on `others` sees to.
  const plan = child.care.plan!
  const plans = plansOf(child)
  const days = plan.mornings.selected_days
  // With mornings on Monday, Tuesday, Thursday and Friday, the afternoons fall on Tuesday and
  // Thursday, and any add-ons are dropped.
  if (i % 4 === 0) return { mornings: plan.mornings, afternoons: choose(plans, 'afternoons', days.slice(1, 3)) }
  if (i % 4 === 1)
    return { ...plan, early_birds: plan.early_birds ? undefined : choose(plans, 'early_birds', days.slice(0, 2)) }
  if (i % 4 === 2)
    return {
      mornings: choose(plans, 'mornings', days.slice(-4)),
      afternoons: choose(plans, 'afternoons', days.slice(-3)),
      evenings: choose(plans, 'evenings', days.slice(-1)),
    }
  return { mornings: plan.mornings, special_days: chooseSpecialDays(plans, days) }
}

/** Twenty of them take effect this month. */
export function seedPlanRequests(children: Child[]): StoredPlanRequest[] {
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const request = (child: Child, rest: Omit<StoredPlanRequest, '_id' | 'ref_id' | 'child_id'>): StoredPlanRequest => {
    // Derived from the child alone, so a second request for the same child would get the same id.
    const _id = idOf(`plan request of ${child._id}`)
    return { _id, ref_id: idOf(`${_id}, by reference`), child_id: child._id, ...rest }
  }
  const [flavia, ladina] = [named('Flavia'), named('Ladina')]
  const month = monthStart(today())
  const others = children.filter(
    child =>
      child.state === 'active' &&
      child.basic_profile.start_date! <= today() &&
      child.care.plan !== undefined &&
      !hasAccount(child),
  )
  return [
    request(flavia, {
      status: 'pending',
      request_date: month,
      effect_from: month,
      plan: {
        mornings: choose(plansOf(flavia), 'mornings', ['Monday', 'Tuesday', 'Thursday', 'Friday']),
        afternoons: choose(plansOf(flavia), 'afternoons', ['Monday', 'Thursday']),
        early_birds: choose(plansOf(flavia), 'early_birds', ['Monday']),
      },
    }),
    request(ladina, {
      status: 'pending',
      request_date: monthStart(today(), 1),
      effect_from: monthStart(today(), 2),
      plan: { mornings: ladina.care.plan!.mornings },
    }),
    ...others.slice(0, 19).map((child, i) => {
      const status = (['pending', 'approved', 'rejected'] as const)[i % 3]!
      // Steps of five days, wrapped at 28, stay inside even the shortest month: the sixth child
      // gets day offset 25, the seventh 30 % 28 = 2.
      const effect_from = addDays(month, (i * 5) % 28)
      const dates = { request_date: addDays(effect_from, -20), effect_from }
      // An approved request whose date is still to come isn't applied yet. Once it is, the two
      // plans trade places: the child's present plan becomes the requested one, and the made-up
      // plan the one it replaced.
      const applied = status === 'approved' && effect_from <= today()
      const plan = otherPlan(child, i)
      // What is in force is what the child has.
      const plans = applied ? { applied, plan: child.care.plan!, replaced: plan } : { plan }
      return request(child, { status, ...dates, ...plans })
    }),
  ].sort((a, b) => b.request_date.localeCompare(a.request_date))
}

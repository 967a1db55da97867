/*
 * Lets parents and staff look up, order, cancel and restore children's lunches, and gives lists,
 * counts, a log and a weekly report. Orders, cancelled days and the log are kept in
 * `school.lunches`. The changing routes get the child from `fedChild`, which checks rights, hold
 * the days against `firstChange()`, then alter orders or cancellations and log what was done. Days
 * are texts of the form YYYY-MM-DD, so comparing and sorting them as text follows the calendar.
 */
import { randomUUID } from 'node:crypto'
import type {
  DailySubscription,
  MealActivityLog,
  MealCancellationBody,
  MealChild,
  MealSubscriptionBody,
} from '../../src/core/api/meals.ts'
import type { User } from '../../src/core/api/users.ts'
import { csv } from '../csv.mts'
import { addDays, isDay, listDays, periodAround, spoken, today, weekdayOf, weekOf } from '../days.mts'
import {
  childById,
  guardianOf,
  isParentOf,
  nameOf,
  personInfo,
  roomIdsOf,
  roomsOf,
  seenChild,
  showChildRow,
} from '../families.mts'
import { finds, pageOf, passes, readDay, readList } from '../lists.mts'
import {
  countDiets,
  countLunches,
  dietOf,
  dietOn,
  firstChange,
  hasLunch,
  isOrdered,
  logLunches,
  ordersInForce,
} from '../lunches.mts'
import { download, guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { weekdays } from '../seeds/care.mts'
import type { Child } from '../seeds/children.mts'
import { idOf } from '../seeds/ids.mts'
import type { LunchLogEntry } from '../seeds/lunches.mts'

/**
 * Picks the fields by name, so anything else in a child's row stays out of the answers about
 * meals.
 */
function childInfo(child: Child): MealChild {
  const { _id, name, stage, dob, avatar, rooms, health_concern_categories } = showChildRow(child)
  return { _id, name, stage, dob, avatar, rooms, health_concern_categories }
}

/** The child whose lunches somebody wants to change. The rights of parents count for their own children. */
function fedChild(user: User, childId: string, right: string) {
  // The right alone is enough for other roles; a parent must also be the child's own. This comes
  // before the lookup, so a parent asking for an unknown id is refused with a 403.
  if (!mayDo(user, right) || (user.role.name === 'parent' && !isParentOf(user, childId)))
    throw new Refusal(403, 'You are not allowed to change these lunches.')
  return childById(childId)
}

guarded('GET /children/:id/active_meal_subscription', ({ params }, user) => {
  const child = seenChild(user, params.id!)
  // `child_id` is taken off each order, as `child_info` carries the same id.
  return {
    active_meal_subscription: ordersInForce(child).map(({ child_id: _, ...order }) => ({
      ...order,
      child_info: childInfo(child),
    })),
  }
})

guarded('GET /children/:id/meal_concern', ({ params }, user) => {
  const child = seenChild(user, params.id!)
  const { health_concern_categories } = childInfo(child)
  // A child without a chosen diet gets an empty text here, not a missing field.
  return { meal_concern: { diet: dietOf(child) ?? '', health_concern_categories } }
})

guarded('POST /meal_subscription_request', ({ body }, user) => {
  // The cast promises nothing about the body, so every field is optional until the checks below
  // have passed.
  const { child_id, subscription_type, start_date, end_date } = ((body as MealSubscriptionBody | undefined)
    ?.subscription_request ?? {}) as Partial<MealSubscriptionBody['subscription_request']>
  const child = fedChild(user, child_id ?? '', 'meal_subscription.create')
  const { first_name, meal_subscription } = child.basic_profile
  if (!meal_subscription) throw new Refusal(422, `Choose what ${first_name} eats first.`)
  // The form is tested first, because comparing as text means something just for real days.
  if (!isDay(start_date) || start_date! < firstChange())
    throw new Refusal(422, `Lunches can be ordered from ${spoken(firstChange())} on.`)
  const isForGood = subscription_type === 'long_term_subscription'
  // A short order runs from a Monday to a later Sunday: Monday the 1st to Sunday the 14th is two
  // whole weeks, while a start on Wednesday the 3rd is refused.
  const isWholeWeeks =
    isDay(end_date) &&
    weekdayOf(start_date!) === 'Monday' &&
    weekdayOf(end_date!) === 'Sunday' &&
    end_date! > start_date!
  // A long-term order must have no end and may begin on any weekday. Anything else must be named
  // short-term and cover whole weeks, which also refuses unknown types.
  if (isForGood ? end_date : subscription_type !== 'short_term_subscription' || !isWholeWeeks)
    throw new Refusal(422, 'Lunches are ordered for whole weeks, or until further notice.')
  const own = ordersInForce(child)
  // An order for good tolerates no other order in force, and nothing can be added beside one.
  // Short orders may stand next to each other.
  if (own.some(order => isForGood || order.subscription_type === 'long_term_subscription'))
    throw new Refusal(422, `${first_name} has lunches already.`)

  // Weeks within the new ones are part of them now.
  const isWithin = (order: (typeof own)[number]) => start_date! <= order.start_date && order.end_date! <= end_date!
  // Existing weeks are dropped if they lie wholly inside the new ones: the 8th to the 14th within
  // the 1st to the 21st. Weeks that merely overlap stay. No open-ended order gets this far, as the
  // check above has refused it, so `end_date` can be compared.
  school.lunches.orders = [
    ...school.lunches.orders.filter(order => !own.includes(order) || !isWithin(order)),
    {
      ref_id: randomUUID(),
      child_id: child._id,
      subscription_type: subscription_type!,
      active: true,
      start_date: start_date!,
      end_date,
    },
  ]
  const action = isForGood ? 'Lunch every day until further notice.' : 'Lunch every day of these weeks.'
  logLunches(child, personInfo(user), 'subscription_request', action, [start_date!, end_date])
  return {}
})

guarded('PUT /meal_subscription_request/:id/cancel_all_subscriptions', ({ params }, user) => {
  const child = fedChild(user, params.id!, 'meal_subscription.delete')
  // Three days back from a Monday is a Friday, so this counts on `firstChange()` giving a Monday.
  const lastFriday = addDays(firstChange(), -3)
  // Taken before the orders are changed, since the filter, the loop and the log all need the
  // orders as they were in force.
  const own = ordersInForce(child)
  // What begins later never does.
  school.lunches.orders = school.lunches.orders.filter(order => !own.includes(order) || order.start_date <= lastFriday)
  // The earlier of the two ends wins: with a last Friday on the 12th, an order up to the 21st or
  // without end now stops on the 12th, while one that ends on the 7th keeps its end.
  for (const order of own)
    Object.assign(order, { active: false, end_date: [order.end_date ?? lastFriday, lastFriday].sort()[0] })
  // Who asks twice is told the same again.
  if (own.length > 0) logLunches(child, personInfo(user), 'cancellation', 'No more lunches.', [firstChange()])
  // Looks from today to that Friday for the last weekday with an ordered lunch, to tell when
  // lunches really stop. If there is none, `end_date` is undefined.
  const days = listDays(today(), lastFriday).filter(day => weekdays.includes(weekdayOf(day)))
  return { end_date: days.findLast(day => isOrdered(child, day)) }
})

/**
 * From today on, earliest first; past cancellations are left out. The sort works on the filtered
 * copy, not on the stored list.
 */
const cancelledOf = ({ _id }: Child) =>
  school.lunches.cancelled
    .filter(({ child_id, cancelled_for_date }) => child_id === _id && cancelled_for_date >= today())
    .sort((a, b) => a.cancelled_for_date.localeCompare(b.cancelled_for_date))

guarded('GET /meal_subscription_request/:id/daily_meal_cancelled_dates', ({ params }, user) => ({
  cancelled_dates: cancelledOf(seenChild(user, params.id!)).map(({ cancelled_for_date }) => cancelled_for_date),
}))

// Unlike the plain dates above, these entries keep their `_id`, which is what reactivating asks
// for.
guarded('GET /daily_subscription_cancellation/:id/cancelled_daily_subscription', ({ params }, user) => ({
  cancelled_daily_subscriptions: cancelledOf(seenChild(user, params.id!)).map(({ child_id: _, ...day }) => day),
}))

guarded(
  'GET /daily_subscription_cancellation',
  ({ query }) => pageOf('daily_subscription_cancellations', school.lunches.cancelled, readList(query)),
  'meal_subscription.view',
)

const countDays = (days: string[]) => (days.length === 1 ? 'one day' : `${days.length} days`)
/**
 * Needs at least one day. A single day is both first and last, and the given array keeps its
 * order.
 */
const ends = (days: string[]): [string, string] => {
  const sorted = [...days].sort()
  return [sorted[0]!, sorted.at(-1)!]
}

guarded('POST /daily_subscription_cancellation', ({ body }, user) => {
  const { child_id, daily_subscription_cancellation } = (body ?? {}) as Partial<MealCancellationBody>
  const { dates = [], reason } = daily_subscription_cancellation ?? {}
  const child = fedChild(user, child_id ?? '', 'meal_subscription.cancel_daily_meal')
  if (dates.length === 0 || !dates.every(isDay)) throw new Refusal(422, 'Choose at least one day.')
  // One day that is too early refuses the whole request, so nothing is cancelled in part.
  if (dates.some(day => day < firstChange()))
    throw new Refusal(422, `Lunches can be cancelled from ${spoken(firstChange())} on.`)
  // Asks whether a lunch was ordered; days that are cancelled already are sifted out further down.
  const withoutLunch = dates.find(day => !isOrdered(child, day))
  if (withoutLunch) throw new Refusal(422, `${child.basic_profile.first_name} has no lunch on ${spoken(withoutLunch)}.`)

  const known = cancelledOf(child).map(({ cancelled_for_date }) => cancelled_for_date)
  // Days sent twice count once, and known ones drop out: Monday, Monday and Tuesday, with Tuesday
  // cancelled before, leave Monday.
  const days = [...new Set(dates)].filter(day => !known.includes(day))
  // Repeating a cancellation succeeds without a second entry in the log. `ends` below also needs a
  // day to work with.
  if (days.length === 0) return {}
  school.lunches.cancelled.push(
    ...days.map(day => ({ _id: randomUUID(), child_id: child._id, cancelled_for_date: day })),
  )
  // Two days with a reason read: No lunch on 2 days: Holiday. A blank reason is dropped together
  // with its colon.
  const action = [`No lunch on ${countDays(days)}`, reason?.trim()].filter(Boolean).join(': ')
  logLunches(child, personInfo(user), 'cancellation', action, ends(days))
  return {}
})

guarded('PUT /daily_subscription_cancellation/reactivate_daily_subscription', ({ body }, user) => {
  const ids: string[] = body?.daily_subscription_cancellation?.cancelled_subscription_ids ?? []
  // Ids that match nothing are passed over, so an empty or outdated list changes nothing.
  const given = school.lunches.cancelled.filter(({ _id }) => ids.includes(_id))
  // Rights are checked for every child concerned before anything changes. The set compares by
  // identity, so one log entry per child rests on `childById` giving the same object each time.
  const children = new Set(
    given.map(({ child_id }) => fedChild(user, child_id, 'meal_subscription.reactive_daily_meal')),
  )
  if (given.some(({ cancelled_for_date }) => cancelled_for_date < firstChange()))
    throw new Refusal(422, `Lunches can be had again from ${spoken(firstChange())} on.`)
  school.lunches.cancelled = school.lunches.cancelled.filter(day => !given.includes(day))
  for (const child of children) {
    // Each child gets a log entry of its own, which covers just its own days.
    const days = given.filter(({ child_id }) => child_id === child._id).map(day => day.cancelled_for_date)
    logLunches(child, personInfo(user), 'subscription_request', `Lunch after all on ${countDays(days)}.`, ends(days))
  }
  return {}
})

/** The days of a period on which a child gets lunch. */
const lunchesOf = (child: Child, days: string[]) => days.filter(day => hasLunch(child, day))

guarded(
  'GET /daily_subscription',
  ({ query }) => {
    const list = readList(query)
    const { period, date, stage, diet_type, group } = list.filter
    const days = listDays(...periodAround(readDay(date), period))
    const found = school.children.flatMap((child): DailySubscription[] => {
      const child_info = childInfo(child)
      const isAsked =
        finds(list.search, child_info.name) && passes(stage, child_info.stage) && passes(group, ...roomIdsOf(child))
      // Lunches are worked out just for children who pass the filters; the others get an empty
      // list and drop out below.
      const own = isAsked ? lunchesOf(child, days) : []
      const diet = dietOn(child, own[0] ?? today())
      if (own.length === 0 || !passes(diet_type, diet)) return []
      // Just a weekly list names the days, Monday and Wednesday as 2 and 4. `numberOf` is defined
      // further down, which works because this runs on a request, after the module has loaded.
      const days_with_subscription = period === 'weekly' ? own.map(numberOf) : undefined
      return [{ _id: idOf(`lunches of ${child._id}`), diet, days_with_subscription, child_info }]
    })
    return pageOf('daily_subscriptions', found, list)
  },
  'meal_subscription.view',
)

/** From Monday, which is 2, to Saturday, which is 7; Sunday is 1. */
const numberOf = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay() + 1

guarded('GET /meal_stats/daily', ({ query }) => countLunches(readDay(query.get('date'))), 'meal_subscription.view')
guarded('GET /meal_stats/overall', countDiets, 'meal_subscription.view')

/**
 * The entry holds just the child's id, so name, stage and rooms are looked up when the log is
 * read. Where no actor was noted, the child's guardian is shown as the one who acted.
 */
function showEntry({ child_id, actor, ...entry }: LunchLogEntry): MealActivityLog {
  const child = childById(child_id)
  const parent = guardianOf(child)
  return {
    ...entry,
    actor: actor ?? { _id: idOf(parent.email!), ...parent },
    student: {
      _id: child._id,
      name: nameOf(child.basic_profile),
      stage: child.basic_profile.stage,
      rooms: roomsOf(child).map(({ name, primary }) => ({ name, primary })),
    },
  }
}

guarded(
  'GET /meal_stats/activity_log_dashboard',
  ({ query }) => {
    const list = readList(query)
    const [first, last] = periodAround(readDay(list.filter.performed_on_date), list.filter.period)
    // Both ends of the period count. The days are sifted first, and the search comes after
    // `showEntry`, since the child's name isn't in the stored entry.
    const found = school.lunches.log
      .filter(({ performed_on_date: day }) => first <= day && day <= last)
      .map(showEntry)
      .filter(({ student }) => finds(list.search, student.name) && passes(list.filter.stage, student.stage))
    return pageOf('meal_activity_logs', found, list)
  },
  'meal_subscription.view',
)

download(
  'GET /meal_subscription_request/generate_report',
  () => {
    const { monday, sunday } = weekOf(today())
    // One row for each child and lunch, day by day: a child who eats on five days has five rows.
    const rows = listDays(monday, sunday).flatMap(day =>
      school.children
        .filter(child => hasLunch(child, day))
        .map(child => {
          const { name, stage, rooms, health_concern_categories: concerns = [] } = childInfo(child)
          return [day, name, stage, rooms.map(room => room.name).join(', '), dietOn(child, day), concerns.join(', ')]
        }),
    )
    // The order must match the cells of the rows above.
    const head = ['Date', 'Name', 'Age group', 'Classroom', 'Diet', 'Health concerns']
    return { name: `lunches-${monday}.csv`, type: 'text/csv; charset=utf-8', content: csv([head, ...rows]) }
  },
  'meal_subscription.generate_report',
)

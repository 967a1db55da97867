import type { ChosenOption } from '../../src/core/api/carePlans.ts'
import type { StudentStage } from '../../src/core/enums/students.ts'
import { addDays, listDays, today, weekdayOf } from '../days.mts'
import { idOf } from './ids.mts'
import { choose, optionById, type PlanOption, planCategories } from './planOptions.mts'

/** What a child's parents have booked for every week. */
export type BookedPlan = {
  mornings: ChosenOption
  afternoons?: ChosenOption
  early_birds?: ChosenOption
  evenings?: ChosenOption
  special_days?: { option_ids: string[] }
}

export const optionsOf = ({ special_days, ...parts }: Partial<BookedPlan>) =>
  [...Object.values(parts).flatMap(part => part?.option_id ?? []), ...(special_days?.option_ids ?? [])].map(
    id => optionById(id)!,
  )

export const priceOf = ({ cost, day, isByDay }: PlanOption) => (isByDay ? cost * day : cost)

/** What a plan costs a month, in CHF. */
export const totalOf = (plan: Partial<BookedPlan>) => optionsOf(plan).reduce((sum, option) => sum + priceOf(option), 0)

export const planIdOf = ({ mornings }: BookedPlan) => optionById(mornings.option_id)!.plan_id

/** When a child is in care, and what it does there. */
export type Care = {
  plan?: BookedPlan
  activities: string[]
  /** Stays at home today, so that there is always somebody whom nobody expects. */
  isFreeToday: boolean
}

const activities = ['Swimming', 'Music', 'Forest day', 'Pottery', 'Yoga']
export const weekdays = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']

/** A number below `sides`, always the same for the same child and subject. */
export const diceOf = (childId: string, subject: string, sides: number) =>
  Number.parseInt(idOf(`${subject} of ${childId}`).slice(0, 8), 16) % sides

export function careOf(childId: string, stage: StudentStage): Care {
  const dice = (subject: string, sides: number) => diceOf(childId, subject, sides)
  const plans = { stage, category_id: planCategories.old }
  const freeDay = dice('free', 4) === 0 ? weekdays[dice('free day', 5)] : undefined
  const days = weekdays.filter(day => day !== freeDay)
  const hasAfternoons = dice('mornings', 5) > 0
  const firstEvening = dice('first evening', days.length - 2)
  return {
    plan: {
      mornings: choose(plans, 'mornings', days),
      ...(hasAfternoons && { afternoons: choose(plans, 'afternoons', days) }),
      ...(dice('early birds', 4) === 0 && { early_birds: choose(plans, 'early_birds', days.slice(0, 4)) }),
      ...(hasAfternoons &&
        dice('evenings', 4) === 0 && {
          evenings: choose(plans, 'evenings', days.slice(firstEvening, firstEvening + 3)),
        }),
    },
    activities: activities.filter((_, i) => dice(`activity ${i}`, 6) === 0),
    isFreeToday: dice('today', 14) === 0,
  }
}

type Hours = { from: string; to: string }

/** When a child comes and goes on the first of its next days, extended care left out. */
export function usualHours(care: Care): Hours {
  const hours = listDays(addDays(today(), 1), addDays(today(), 7)).flatMap(day => hoursOn(care, day) ?? [])
  const { from, to } = hours[0] ?? { from: '08:00', to: '17:00' }
  return { from, to }
}

/** When a child is expected on a day, mornings and afternoons in one; nothing when it isn't. Times are "HH:mm". */
export function hoursOn({ plan, isFreeToday }: Care, day: string) {
  if (!plan || (day === today() && isFreeToday)) return undefined
  const days = plan.mornings.selected_days
  const ownDay = days.find(name => name === weekdayOf(day))
  // Today is a school day whatever the weekday, so that there is always something to see.
  const weekday = ownDay ?? (day === today() ? days[0] : undefined)
  if (!weekday) return undefined

  const hoursOf = (optionId: string): Hours => {
    const { start_time, end_time } = optionById(optionId)!
    return { from: start_time, to: end_time }
  }
  const partOn = (part: ChosenOption | undefined) =>
    part?.selected_days.includes(weekday) ? hoursOf(part.option_id) : undefined
  const special = plan.special_days?.option_ids.find(id => optionById(id)!.name === weekday)
  const { from, to } = hoursOf(plan.mornings.option_id)
  return {
    from,
    to: partOn(plan.afternoons)?.to ?? to,
    early_birds: partOn(plan.early_birds),
    evenings: partOn(plan.evenings),
    special_days: special ? hoursOf(special) : undefined,
  }
}

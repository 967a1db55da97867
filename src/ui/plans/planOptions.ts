import { useMemo } from 'react'
import type { ChosenOption, PlanAdditions, PlanCost, PlanFragment, PreferredPlans } from '@/core/api/carePlans'
import { DateUtils } from '@/core/utils/DateUtils'
import { isSameChoice } from '@/core/utils/isSameChoice'
import { weekRows } from './weekRows'

/** An option on offer. With several `ids` it stands for as many options, of which the first is for one day, and so on. */
export type PlanOption = PlanFragment & { ids?: string[] }

/** Makes one of the options that differ only in their number of days; those for special days stay as they are. */
export function mergeFragments(fragments: PlanFragment[]) {
  const merged: PlanOption[] = []
  for (const fragment of fragments) {
    const isAlike = (other: PlanOption) =>
      other.cost === fragment.cost && other.type === fragment.type && other.day_part === fragment.day_part
    const place = fragment.type === 'special' ? -1 : merged.findIndex(isAlike)
    if (fragment.type === 'special') merged.push(fragment)
    else if (place < 0) merged.push({ ...fragment, ids: [fragment._id] })
    else merged[place] = { ...fragment, ids: [...merged[place]!.ids!, fragment._id] }
  }
  return merged
}

/** The options as they are offered; nothing while they load. */
export const useFilterSchedulerPlanFragments = (fragments: PlanFragment[] | undefined) =>
  useMemo(() => fragments && mergeFragments(fragments), [fragments])

/** The week of a plan that is being chosen: nothing without a morning option, and the mornings alone without a price. */
export function useMapMorningPlanDays(
  position: number | undefined,
  plan: PreferredPlans,
  options: PlanFragment[] | undefined,
  cost: PlanCost | undefined,
) {
  return useMemo(() => {
    if (position === undefined) return []
    const { start_time, end_time } = options?.[position] ?? {}
    const { afternoons, special_days, extended_care } = cost ?? {}
    return weekRows({ selected_days: plan.mornings?.selected_days ?? [], start_time, end_time }, [
      afternoons,
      special_days,
      extended_care?.early_birds,
      extended_care?.evenings,
    ])
  }, [position, plan.mornings, options, cost])
}

/** The days of a week that begins on the given day, without those on which the option can't be booked. */
export const morningDays = (option: PlanFragment, firstDay = 'Monday') =>
  DateUtils.daysOfWeek
    .slice(DateUtils.daysOfWeek.indexOf(firstDay))
    .filter(day => !option.disallowed_days?.includes(day))
    .slice(0, option.day)

/** Whether the option can be had for one day as well as for more. */
export const isForSeveralCounts = ({ ids = [] }: PlanOption) => ids.length > 1

/** The days that an option can be chosen for, out of those on which the child is there anyway. */
export const offeredDays = ({ disallowed_days }: PlanOption, days: string[]) =>
  days.filter(day => !disallowed_days?.includes(day))

export const isOptionOf = ({ _id, ids }: PlanOption, part: ChosenOption | undefined) =>
  !!part?.option_id && (_id === part.option_id || !!ids?.includes(part.option_id))

/** An option for these days. Without a day nothing is chosen. */
export function chooseDays(option: PlanOption, days: string[]): ChosenOption {
  const id = isForSeveralCounts(option) ? option.ids![days.length - 1] : option._id
  return { option_id: days.length ? (id ?? option._id) : '', selected_days: days }
}

const daysIn = (count: number) => (count === 1 ? 'one day' : `${count} days`)

/** What somebody is told who has chosen too few days so far. */
export function missingDays(option: PlanOption, days: string[]) {
  const count = (isForSeveralCounts(option) ? 1 : option.day) - days.length
  return `Choose ${daysIn(count)}${days.length > 0 ? ' more' : ''}. Until then, your plan stays as it was.`
}

/** Why an option can't be had for these days; nothing when it can. */
export function daysError(option: PlanOption, days: string[]) {
  const fewest = isForSeveralCounts(option) ? 1 : option.day
  if (days.length < fewest) return `Please select at least ${fewest} plan(s) or uncheck this card to proceed.`
  return days.length > option.day ? 'ERROR_MAX_LENGTH' : undefined
}

/** What is added to the mornings and has days of its own. */
const addedParts = ['afternoons', 'early_birds', 'evenings'] as const
export type AddedPart = (typeof addedParts)[number]

export const choiceOf = ({ afternoons, extended_care }: PlanAdditions, part: AddedPart) =>
  part === 'afternoons' ? afternoons : extended_care?.[part]

/** A plan with another choice for one part. The evenings go with the afternoons on which they hang. */
export function withChoice<Plan extends PlanAdditions>(plan: Plan, part: AddedPart, choice: ChosenOption): Plan {
  const { extended_care: care } = plan
  if (part !== 'afternoons') return { ...plan, extended_care: { ...care, [part]: choice } }
  return { ...plan, afternoons: choice, ...(care?.evenings && { extended_care: { ...care, evenings: undefined } }) }
}

/** All that has been added to the mornings. */
export const additionsTo = (plan: PlanAdditions) => [
  ...addedParts.filter(part => choiceOf(plan, part)?.option_id),
  ...(plan.special_days?.option_ids.length ? ['special_days' as const] : []),
]

export const isSamePlan = (one: PreferredPlans, other: PreferredPlans) =>
  isSameChoice(one.mornings, other.mornings) &&
  addedParts.every(part => isSameChoice(choiceOf(one, part), choiceOf(other, part))) &&
  `${one.special_days?.option_ids ?? []}` === `${other.special_days?.option_ids ?? []}`

/** Why the school doesn't take a plan: the first of its options that has too few or too many days. */
export function findFault(plan: PlanAdditions, options: PlanFragment[]) {
  for (const part of addedParts) {
    const { option_id, selected_days } = choiceOf(plan, part) ?? {}
    const days = selected_days?.length
    const count = options.find(({ _id }) => _id === option_id)?.day
    if (!days || !count || days === count) continue
    return `The option for ${part.replace('_', ' ')} has ${daysIn(count)}, not ${days}. Please choose them again.`
  }
  return undefined
}

import type { StudentStage } from '../../src/core/enums/students.ts'
import { type PlanOption, planCategories, planOptions } from './planOptions.mts'
import { stages } from './stages.mts'

// What the school hands out about its prices, taken from what it charges.

/** In CHF, for each child. It is taken off the first bill. */
export const waitingListFee = 300
/** What the eldest of several siblings has off the tuition, in per cent. */
export const siblingDiscount = 10
/** In CHF, for a baby that comes on a day beyond its plan. */
export const nidoDay = 160
/** In CHF, whoever eats it and whatever it is ordered with. */
export const lunchPrice = 10

const words = {
  mornings: 'morning',
  afternoons: 'afternoon',
  early_birds: 'early bird',
  evenings: 'evening',
  special_days: '',
}

function line({ part, day, cost, isByDay, name, end_time }: PlanOption) {
  if (part === 'special_days') return `${name} until ${end_time}: CHF ${cost}`
  // Such options come for one day, two and so on, all at the price of one.
  if (isByDay) return day === 1 ? `A single ${words[part]}, up to 4 a week: CHF ${cost} each` : []
  return `${day} ${words[part]}${day > 1 ? 's' : ''} a week: CHF ${cost}`
}

export const pricesFor = (...names: StudentStage[]) =>
  stages
    .filter(({ name }) => names.includes(name))
    .flatMap(({ _id, name, display_from, display_to }) => [
      `${name.toUpperCase()}, ${display_from} to ${display_to}`,
      ...planOptions
        .filter(({ category_id, age_group_id }) => category_id === planCategories.new && age_group_id === _id)
        .flatMap(line),
      ...(name === 'nido' ? [`An extra day: CHF ${nidoDay}`] : []),
    ])

export const policies = [
  'Fees are paid twelve times a year.',
  `A place on the waiting list: CHF ${waitingListFee} for each child, taken off its first bill.`,
  `The eldest of several siblings who enrol together: ${siblingDiscount} % off its mornings and afternoons.`,
]

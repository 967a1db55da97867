/*
 * Lays out the options that care plans are made of, once for every pair of plan category and age,
 * and picks from them. The list is built when the module loads, so the tables of times and prices
 * have to stand above it. `choose` and `chooseSpecialDays` narrow it down to one part, age and
 * category, and return only ids, which `optionById` turns back into options.
 */
import type { ChosenOption, PlanFragment, PlanPartName } from '../../src/core/api/carePlans.ts'
import type { StudentStage } from '../../src/core/enums/students.ts'
import { idOf } from './ids.mts'
import { stages } from './stages.mts'

/** Something that a care plan can be made of, as the school keeps it. */
export type PlanOption = PlanFragment & {
  part: PlanPartName
  age_group_id: string
  category_id: string
  /** Its price is that of one day. */
  isByDay: boolean
}

/** Families who came lately book under the new plans, in which single afternoons end on Thursday. */
export const planCategories = {
  old: idOf('plans of this year'),
  new: idOf('plans with short Fridays'),
  /** For children whose school day has other hours than that of the others. */
  late: idOf('plans for late risers'),
  early: idOf('plans for early risers'),
}

/**
 * The usual hours of each part, which hold wherever `otherTimes` says nothing else.
 */
const kinds = {
  mornings: { type: 'standard', day_part: 'morning', start_time: '08:00', end_time: '12:00' },
  afternoons: { type: 'standard', day_part: 'afternoon', start_time: '12:00', end_time: '17:00' },
  early_birds: { type: 'add_on', day_part: 'morning', start_time: '07:30', end_time: '08:00' },
  evenings: { type: 'add_on', day_part: 'afternoon', start_time: '17:00', end_time: '18:00' },
  special_days: { type: 'special', day_part: 'afternoon', start_time: '12:00', end_time: '15:00' },
} satisfies Record<PlanPartName, Partial<PlanFragment>>

type Times = Pick<PlanFragment, 'start_time' | 'end_time'>
/**
 * Only the differences are listed. Early risers have mornings from 07:00, for example, but their
 * afternoons keep the usual 12:00 to 17:00.
 */
const otherTimes: Record<string, Partial<Record<PlanPartName, Times>>> = {
  [planCategories.late]: {
    mornings: { start_time: '08:30', end_time: '12:00' },
    afternoons: { start_time: '12:00', end_time: '16:00' },
    early_birds: { start_time: '07:30', end_time: '08:30' },
    evenings: { start_time: '16:00', end_time: '18:00' },
  },
  [planCategories.early]: {
    mornings: { start_time: '07:00', end_time: '12:00' },
    early_birds: { start_time: '06:30', end_time: '07:00' },
  },
}

const morningPrices: Record<StudentStage, [four: number, five: number]> = {
  nido: [980, 1180],
  toddler: [860, 1040],
  primary: [760, 920],
  elementary: [760, 920],
}

/** The plan to which the options for an age belong. */
export const planIdFor = (category_id: string, stage: StudentStage) => idOf(`plan ${category_id} for ${stage}`)

function optionsOf(stage: (typeof stages)[number], category_id: string): PlanOption[] {
  const plan_id = planIdFor(category_id, stage.name)
  // Later spreads win: the usual hours, then those of the category, then `rest`. The name is part
  // of the id because the two special days are alike in part, day and cost. The cost is part of it
  // too, so a new price makes a new id.
  const option = (part: PlanPartName, day: number, cost: number, rest: Partial<PlanOption> = {}): PlanOption => ({
    _id: idOf(`${part} ${day} ${cost} ${rest.name} of ${plan_id}`),
    part,
    plan_id,
    category_id,
    age_group_id: stage._id,
    day,
    cost,
    isByDay: false,
    disallowed_days: [],
    ...kinds[part],
    ...otherTimes[category_id]?.[part],
    ...rest,
  })
  // Four options for one to four days, each with the price of a single day as its cost: three
  // afternoons by the day carry 210, not 630.
  const byDay = (part: PlanPartName, cost: number, rest: Partial<PlanOption> = {}) =>
    [1, 2, 3, 4].map(day => option(part, day, cost, { isByDay: true, ...rest }))
  const [four, five] = morningPrices[stage.name]
  // The order matters to `choose`, which takes the first that fits, and within a part the days
  // must not run downwards before a match.
  return [
    option('mornings', 4, four),
    option('mornings', 5, five),
    ...byDay('afternoons', 210, { disallowed_days: category_id === planCategories.new ? ['Friday'] : [] }),
    option('afternoons', 3, 630),
    option('afternoons', 5, 950),
    ...byDay('early_birds', 35),
    option('evenings', 1, 50),
    option('evenings', 2, 90),
    option('evenings', 3, 125),
    option('special_days', 1, 45, { name: 'Wednesday' }),
    option('special_days', 1, 45, { name: 'Friday' }),
  ]
}

export const planOptions = Object.values(planCategories).flatMap(category =>
  stages.flatMap(stage => optionsOf(stage, category)),
)

const byId = new Map(planOptions.map(option => [option._id, option]))
export const optionById = (id: string) => byId.get(id)

export type Plans = { stage: StudentStage; category_id: string }

/**
 * Keeps the order of `planOptions`. A stage that `stages` doesn't have would throw.
 */
const offeredFor = ({ stage, category_id }: Plans, part: PlanPartName) => {
  const { _id } = stages.find(({ name }) => name === stage)!
  return planOptions.filter(
    option => option.part === part && option.age_group_id === _id && option.category_id === category_id,
  )
}

/** The option that is meant for as many days. */
export function choose(plans: Plans, part: PlanPartName, selected_days: string[], count = selected_days.length) {
  // Takes the first option with enough days, so two mornings get the one for four. More days than
  // the part offers, such as four evenings, find nothing and throw on the next line.
  const option = offeredFor(plans, part).find(({ day }) => day >= count)!
  return { option_id: option._id, selected_days } satisfies ChosenOption
}

/**
 * Matches days by the option's name, and only Wednesday and Friday have one: Monday and Wednesday
 * together give a single id, and Monday alone an empty list.
 */
export const chooseSpecialDays = (plans: Plans, days: string[]) => ({
  option_ids: offeredFor(plans, 'special_days')
    .filter(({ name }) => days.includes(name!))
    .map(({ _id }) => _id),
})

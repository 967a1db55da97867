import type {
  ChosenOption,
  MyPlan,
  PlanChangeRequest,
  PlanChangeRequestRow,
  PlanCost,
  PlanPart,
  PlanPartName,
  PreferredPlans,
} from '../src/core/api/carePlans.ts'
import type { StudentStage } from '../src/core/enums/students.ts'
import { daysBetween, minutesOf, monthStart, today } from './days.mts'
import { childById, nameOf, roomsOf } from './families.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { type BookedPlan, optionsOf, priceOf, totalOf, weekdays } from './seeds/care.mts'
import type { Child } from './seeds/children.mts'
import { optionById, type PlanOption } from './seeds/planOptions.mts'
import type { StoredPlanRequest } from './seeds/planRequests.mts'
import { stages } from './seeds/stages.mts'

// What can be booked, what it costs and when it applies: whatever the school tells of care plans comes from here.

export const stageByAge = (days: number) => stages.find(({ from, to }) => from <= days && days < to)
const stageById = (id: string) => stages.find(({ _id }) => _id === id)!

function readOption(part: PlanPartName, id: string): PlanOption {
  const option = optionById(id)
  if (option?.part !== part) throw new Refusal(422, 'The school doesn’t know this option.')
  return option
}

/** A part without an option, or without a day, hasn't been chosen. */
function readPart(part: PlanPartName, chosen: Partial<ChosenOption> | undefined): ChosenOption | undefined {
  const selected_days = [...new Set(chosen?.selected_days)]
  if (!chosen?.option_id || selected_days.length === 0) return undefined
  const { _id: option_id, day: count, disallowed_days = [] } = readOption(part, chosen.option_id)
  const forbidden = selected_days.find(day => !weekdays.includes(day) || disallowed_days.includes(day))
  if (forbidden) throw new Refusal(422, `${forbidden} can’t be booked with this option.`)
  if (selected_days.length > count)
    throw new Refusal(422, `This option has ${daysOf(count)}, not ${selected_days.length}.`)
  return { option_id, selected_days }
}

/** The plan that somebody is putting together, as far as it has got. */
export function readPlan({ mornings, afternoons, extended_care, special_days }: PreferredPlans): Partial<BookedPlan> {
  const option_ids = (special_days?.option_ids ?? []).map(id => readOption('special_days', id)._id)
  const plan = {
    mornings: readPart('mornings', mornings),
    afternoons: readPart('afternoons', afternoons),
    early_birds: readPart('early_birds', extended_care?.early_birds),
    evenings: readPart('evenings', extended_care?.evenings),
    special_days: option_ids.length > 0 ? { option_ids } : undefined,
  }
  if (new Set(optionsOf(plan).map(({ plan_id }) => plan_id)).size > 1)
    throw new Refusal(422, 'These options belong to different plans.')
  return plan
}

const daysOf = (count: number) => (count === 1 ? 'one day' : `${count} days`)

/** Refuses an option that was left with too few or too many days. Only mornings may be fewer, as a closed day takes one. */
export function checkDays({ afternoons, extended_care }: PreferredPlans, childName: string) {
  for (const choice of [afternoons, extended_care?.early_birds, extended_care?.evenings]) {
    const option = optionById(choice?.option_id ?? '')
    const days = new Set(choice?.selected_days).size
    if (!option || days === 0 || days === option.day) continue
    const part = `${childName}’s ${option.part.replace('_', ' ')}`
    throw new Refusal(422, `The option for ${part} has ${daysOf(option.day)}, not ${days}. Please choose them again.`)
  }
}

function pricePart(part: ChosenOption): PlanPart {
  const option = optionById(part.option_id)!
  const { start_time, end_time } = option
  return { ...part, start_time, end_time, cost: priceOf(option) }
}

function priceSpecialDays({ option_ids }: { option_ids: string[] }): NonNullable<MyPlan['special_days']> {
  const options = option_ids.map(id => optionById(id)!)
  const { start_time, end_time } = options[0]!
  const cost = options.reduce((sum, option) => sum + priceOf(option), 0)
  return { option_ids, selected_days: options.map(({ name }) => name!), start_time, end_time, cost }
}

/** The parts of a plan with their times and prices. */
const priceParts = ({ mornings, afternoons, early_birds, evenings, special_days }: Partial<BookedPlan>) => ({
  mornings: mornings && pricePart(mornings),
  afternoons: afternoons && pricePart(afternoons),
  early_birds: early_birds && pricePart(early_birds),
  evenings: evenings && pricePart(evenings),
  special_days: special_days && priceSpecialDays(special_days),
})

const stageOf = (plan: BookedPlan) => stageById(optionById(plan.mornings.option_id)!.age_group_id)

/** A child's plan as its family reads it. */
export const showPlan = (plan: BookedPlan): MyPlan => ({
  ...priceParts(plan),
  mornings: pricePart(plan.mornings),
  total_cost: totalOf(plan),
  age_group_id: stageOf(plan)._id,
})

export function showCost(plan: Partial<BookedPlan>): PlanCost {
  const { mornings, afternoons, early_birds, evenings, special_days } = priceParts(plan)
  const counted = (part: PlanPart | undefined) => part && { ...part, day: part.selected_days.length }
  const [option] = optionsOf(plan)
  return {
    stage: option && stageById(option.age_group_id).name,
    mornings: counted(mornings),
    afternoons: counted(afternoons),
    extended_care: { early_birds, evenings },
    special_days,
    total_cost: totalOf(plan),
  }
}

/** The least hours of care a week. */
const minimumHours: Record<StudentStage, number> = { nido: 16, toddler: 16, primary: 18, elementary: 18 }

/** What a plan lacks, in words. One that nobody has begun lacks nothing yet. */
export function checkHours(plan: Partial<BookedPlan>, ageGroupId: string) {
  const parts = Object.values(priceParts(plan)).filter(part => part !== undefined)
  const minutes = parts.reduce(
    (sum, { start_time, end_time, selected_days }) =>
      sum + (minutesOf(end_time) - minutesOf(start_time)) * selected_days.length,
    0,
  )
  const least = minimumHours[stages.find(({ _id }) => _id === ageGroupId)?.name ?? 'primary']
  if (!plan.mornings || minutes >= least * 60) return 'valid'
  return `Children of this age need at least ${least} hours of care a week. This plan has ${minutes / 60}.`
}

/** The stage in which a child will be at the end of the month after the next. */
export function coming({ basic_profile: { dob } }: Child) {
  const end = monthStart(today(), 3)
  return dob ? stageByAge(daysBetween(dob, end) - 1) : undefined
}

const isInForce = ({ status, effect_from }: StoredPlanRequest) => status === 'approved' && effect_from <= today()

/** Puts into force what has been approved, once its day has come. */
export function applyDueRequests() {
  for (const request of school.planRequests) {
    if (request.applied || !isInForce(request)) continue
    const child = childById(request.child_id)
    Object.assign(request, { applied: true, replaced: child.care.plan })
    child.care.plan = request.plan
    child.basic_profile.stage = stageOf(request.plan).name
  }
}

/** The plan that a request replaces, or has replaced. */
const replacedBy = ({ applied, replaced, child_id }: StoredPlanRequest) =>
  applied ? replaced : childById(child_id).care.plan

export function showRequest(request: StoredPlanRequest): PlanChangeRequest {
  const { plan, child_id: _, replaced: __, ...record } = request
  const current = replacedBy(request)
  return {
    ...record,
    ...showPlan(plan),
    type: current && totalOf(plan) < totalOf(current) ? 'downgrade' : undefined,
  }
}

const partNames = ['mornings', 'afternoons', 'early_birds', 'evenings', 'special_days'] as const

/** A request as the office reviews it: with the child, its plan and the days that differ. */
export function showRequestRow(request: StoredPlanRequest): PlanChangeRequestRow {
  const child = childById(request.child_id)
  const current = replacedBy(request)
  const [before, after] = [priceParts(current ?? {}), priceParts(request.plan)]
  const changes = partNames.map(part => {
    const [old, wanted] = [before[part]?.selected_days ?? [], after[part]?.selected_days ?? []]
    return [
      part,
      { added: wanted.filter(day => !old.includes(day)), removed: old.filter(day => !wanted.includes(day)) },
    ]
  })
  const { stage, avatar } = child.basic_profile
  return {
    ...showRequest(request),
    child: { name: nameOf(child.basic_profile), stage, avatar },
    groups: roomsOf(child).map(({ _id, name }) => ({ _id, name })),
    current_plan: current && { ...before, total_cost: totalOf(current) },
    changes_requested: Object.fromEntries(changes),
  }
}

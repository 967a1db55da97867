import { randomUUID } from 'node:crypto'
import type { PreferredPlans } from '../../src/core/api/carePlans.ts'
import type { User } from '../../src/core/api/users.ts'
import { daysBetween, isDay, monthStart, periodAround, today } from '../days.mts'
import { childById, isParentOf, nameOf, roomIdsOf, seenChild } from '../families.mts'
import { finds, pageOf, passes, readList } from '../lists.mts'
import {
  applyDueRequests,
  checkDays,
  checkHours,
  coming,
  readPlan,
  showCost,
  showPlan,
  showRequest,
  showRequestRow,
  stageByAge,
} from '../plans.mts'
import { guarded, open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { type BookedPlan, planIdOf } from '../seeds/care.mts'
import type { Child } from '../seeds/children.mts'
import { optionById, type PlanOption, planCategories, planIdFor, planOptions } from '../seeds/planOptions.mts'
import type { StoredPlanRequest } from '../seeds/planRequests.mts'
import { stages } from '../seeds/stages.mts'

// A school that runs over midnight has new plans in the morning.
setInterval(applyDueRequests, 60_000).unref()

open('GET /leads/my_plan', ({ query }) => {
  const [dob, start] = ['dob', 'start_date'].map(name => query.get(name) ?? '')
  if (![dob, start].every(isDay)) throw new Refusal(422, 'Tell when the child was born and when it is to start.')
  const stage = stageByAge(daysBetween(dob!, start!))
  if (!stage) throw new Refusal(422, 'The school takes children from 3 months until they are 9 years old.')
  const plan = { age_group_id: stage._id, plan_category_id: planCategories.new, stage: stage.name }
  return { my_plan: { ...plan, _id: planIdFor(plan.plan_category_id, stage.name) } }
})

const showOption = ({ part: _, age_group_id: __, category_id: ___, isByDay: ____, ...option }: PlanOption) => option

open('GET /leads/plan_fragment', ({ query }) => {
  const namesOf = (name: string) => (query.get(name) ?? '').split(',')
  const asked = query.get('plan_category_id')
  const category = Object.values(planCategories).find(known => known === asked) ?? planCategories.new
  const found = planOptions.filter(
    ({ category_id, age_group_id, day_part, type }) =>
      category_id === category &&
      age_group_id === query.get('age_group_id') &&
      namesOf('option').includes(day_part) &&
      namesOf('types').includes(type),
  )
  return { plan_fragment: found.map(showOption) }
})

open('GET /leads/latest_plans', () => ({
  plans: planOptions.filter(({ category_id }) => category_id === planCategories.new).map(showOption),
}))

open('POST /leads/plan_cost', ({ body }) => ({ plan_cost: showCost(readPlan(body?.preferred_plans ?? {})) }))

open('POST /leads/check_minimum_hours', ({ body }) => ({
  message: checkHours(readPlan(body?.preferred_plans ?? {}), body?.age_group_id),
}))

guarded('GET /children/:id/my_plan', ({ params }, user) => {
  const { plan } = seenChild(user, params.id!).care
  return { my_plan: plan && showPlan(plan) }
})

guarded('GET /children/:id/plan_change_requests', ({ params }, user) => {
  const { _id } = seenChild(user, params.id!)
  return { change_requests: school.planRequests.filter(({ child_id }) => child_id === _id).map(showRequest) }
})

guarded('GET /children/:id/stage_transition_check', ({ params }, user) => {
  const child = seenChild(user, params.id!)
  const stage = coming(child)
  const isDue = stage !== undefined && stage.name !== child.basic_profile.stage
  return { message: isDue ? 'valid' : `${child.basic_profile.first_name} stays in this stage for now.` }
})

guarded(
  'GET /change_requests',
  ({ query }) => {
    const list = readList(query)
    const { effect_from, period, group_id, stage } = list.filter
    const [first, last] = effect_from ? periodAround(String(effect_from), period) : ['', '9']
    const found = school.planRequests.filter(request => {
      const child = childById(request.child_id)
      return (
        first <= request.effect_from &&
        request.effect_from <= last &&
        finds(list.search, nameOf(child.basic_profile)) &&
        passes(group_id, ...roomIdsOf(child)) &&
        passes(stage, child.basic_profile.stage)
      )
    })
    return pageOf('change_requests', found.map(showRequestRow), list)
  },
  'scheduler.change_requests.view',
)

/** The plan that a parent sends for a child, and whether it is one of the child's next stage. */
function readWish(child: Child, body: PreferredPlans | undefined) {
  checkDays(body ?? {}, child.basic_profile.first_name)
  const { mornings, ...others } = readPlan(body ?? {})
  if (!mornings) throw new Refusal(422, 'A plan needs mornings.')
  const plan: BookedPlan = { mornings, ...others }
  if (body?.plan_id !== planIdOf(plan)) throw new Refusal(422, 'These options belong to another plan.')
  const [now, wanted] = [child.basic_profile.stage, optionById(mornings.option_id)!.age_group_id].map(stage =>
    stages.findIndex(({ _id, name }) => _id === stage || name === stage),
  ) as [number, number]
  if (wanted !== now && wanted !== now + 1)
    throw new Refusal(422, `These options aren’t for children of ${child.basic_profile.first_name}’s age.`)
  return { plan, transition: wanted > now || undefined }
}

/** What the family gets back each month. */
const refundOf = ({ care }: Child, plan: BookedPlan) => ({
  refund: Math.max(0, (care.plan ? showPlan(care.plan).total_cost : 0) - showPlan(plan).total_cost),
})

function ownChild(user: User, childId: string) {
  if (!isParentOf(user, childId)) throw new Refusal(403, 'Only the child’s parents can change its plan.')
  return childById(childId)
}

/** A child has one request that waits for its review. */
function dropPending(childId: string) {
  school.planRequests = school.planRequests.filter(
    ({ child_id, status }) => child_id !== childId || status !== 'pending',
  )
}

guarded('PUT /change_requests/:id/plan_change', ({ params, body }, user) => {
  const child = ownChild(user, params.id!)
  const wish = readWish(child, body)
  if (wish.transition && body.transition !== true)
    throw new Refusal(422, 'This plan is for the next stage, and the request doesn’t say so.')
  dropPending(child._id)
  const dates = { request_date: today(), effect_from: monthStart(today(), 1) }
  school.planRequests.unshift({
    _id: randomUUID(),
    ref_id: randomUUID(),
    child_id: child._id,
    status: 'pending',
    ...dates,
    ...wish,
  })
  return refundOf(child, wish.plan)
})

function requestById(id: string) {
  const request = school.planRequests.find(({ _id, ref_id }) => _id === id || ref_id === id)
  if (!request) throw new Refusal(404, 'There is no such request.')
  return request
}

function ownRequest(user: User, id: string): StoredPlanRequest {
  const request = requestById(id)
  ownChild(user, request.child_id)
  if (request.applied) throw new Refusal(422, 'This plan is in force already.')
  return request
}

guarded('PUT /change_requests/:id', ({ params, body }, user) => {
  const request = ownRequest(user, params.id!)
  const child = childById(request.child_id)
  const wish = readWish(child, body)
  dropPending(child._id)
  // What was approved was another plan.
  const changed = { ...request, ...wish, status: 'pending' as const }
  school.planRequests = [changed, ...school.planRequests.filter(other => other !== request)]
  return refundOf(child, wish.plan)
})

guarded('DELETE /change_requests/:id', ({ params }, user) => {
  const request = ownRequest(user, params.id!)
  school.planRequests = school.planRequests.filter(other => other !== request)
  return {}
})

guarded(
  'PUT /change_requests/:id/state_update',
  ({ params, body }) => {
    const request = requestById(params.id!)
    const { status } = body ?? {}
    if (status !== 'approved' && status !== 'rejected') throw new Refusal(422, 'A request is approved or rejected.')
    // The same review may come twice, when its first answer was lost.
    if (request.status !== 'pending' && request.status !== status)
      throw new Refusal(422, `This request has been ${request.status} already.`)
    request.status = status
    applyDueRequests()
    return {}
  },
  'scheduler.change_requests.update',
)

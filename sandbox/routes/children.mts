import type { AgeGroup, HealthCategory } from '../../src/core/api/children.ts'
import type { User } from '../../src/core/api/users.ts'
import { today } from '../days.mts'
import { childById, childrenOf, isParentOf, personById, seenChild, showChild, showChildRow } from '../families.mts'
import { pageOf, passes, readList } from '../lists.mts'
import { guarded, mayDo, open, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import type { Child } from '../seeds/children.mts'
import { idOf } from '../seeds/ids.mts'

/** The child, for its parents and for staff who may change children. */
function changedChild(user: User, childId: string) {
  const mayChangeAll = user.role.name !== 'parent' && mayDo(user, 'school.student.update')
  if (!mayChangeAll && !isParentOf(user, childId))
    throw new Refusal(403, 'You are not allowed to change this child.')
  return childById(childId)
}

const year = 365
const stage = (name: AgeGroup['name'], from: number, to: number, display_from: string, display_to: string) => ({
  _id: idOf(`stage ${name}`),
  ...{ name, from, to, display_from, display_to },
})
const stages: AgeGroup[] = [
  stage('nido', 90, 1.5 * year, '3 months', '18 months'),
  stage('toddler', 1.5 * year, 3 * year, '18 months', '3 years'),
  stage('primary', 3 * year, 6 * year, '3 years', '6 years'),
  stage('elementary', 6 * year, 9 * year, '6 years', '9 years'),
]
open('GET /stages', () => ({ stages }))

guarded(
  'GET /children',
  ({ query }) => {
    const list = readList(query)
    const { group, stage, state, incoming, diet, children_with_subscription } = list.filter
    const found = school.children.filter(child => {
      const { stage: ownStage, start_date = '', meal_subscription } = child.basic_profile
      return (
        showChildRow(child).name.toLowerCase().includes(list.search) &&
        passes(group, ...child.memberships.flatMap(({ group_id }) => [group_id, refOf(group_id)])) &&
        passes(stage, ownStage) &&
        passes(state, child.state) &&
        passes(diet, meal_subscription) &&
        (typeof incoming !== 'boolean' || incoming === start_date > today()) &&
        (!children_with_subscription || child.eats_here)
      )
    })
    return pageOf('children', found.map(showChildRow), list)
  },
  'school.student.view',
)
const refOf = (roomId: string) => school.rooms.find(({ _id }) => _id === roomId)?.ref_id

guarded('GET /children/:id', ({ params }, user) => ({ child: showChild(seenChild(user, params.id!)) }))

guarded('PUT /children/:id', ({ params, body }, user) => {
  const child = changedChild(user, params.id!)
  const { basic_profile, health_profiles } = (body?.child ?? {}) as Partial<Child>
  if (basic_profile) child.basic_profile = basic_profile
  if (health_profiles) {
    child.health_profiles = health_profiles.map(concern => ({
      ...concern,
      _id: concern._id ?? idOf(`${concern.name} ${Date.now()} ${Math.random()}`),
    }))
  }
  return { done: true }
})

guarded('GET /children/:id/my_siblings', ({ params, query }, user) => {
  const child = seenChild(user, params.id!)
  const parentId = query.get('parent_id') ?? ''
  const siblings = school.children.filter(other => other !== child && other.parent_ids.includes(parentId))
  return { my_siblings: siblings.filter(({ state }) => state === 'active').map(showChild) }
})

guarded('GET /parents/:id/my_children', ({ params }, user) => {
  if (params.id !== user._id && !mayDo(user, 'school.student.view'))
    throw new Refusal(403, 'These are not your children.')
  return { children: childrenOf(params.id!).map(showChild) }
})

guarded('GET /children/:id/authorized_pickups', ({ params }, user) => {
  const { pickup_ids } = seenChild(user, params.id!)
  const mayReadPins = isParentOf(user, params.id!) || mayDo(user, 'token_regeneration.attendance_pin_code')
  return {
    authorized_pickups: pickup_ids.map(personById).map(({ _id, email, profile }) => {
      const { attendance_pin_code, ...rest } = profile
      return { _id, email, profile: mayReadPins || _id === user._id ? { ...rest, attendance_pin_code } : rest }
    }),
  }
})

guarded('GET /children/:id/active_meal_subscription', ({ params }, user) => {
  const child = seenChild(user, params.id!)
  const subscription = {
    ref_id: idOf(`lunch of ${child._id}`),
    active: true,
    subscription_type: 'long_term_subscription',
    start_date: child.basic_profile.start_date,
  }
  return { active_meal_subscription: child.eats_here ? [subscription] : [] }
})

open('GET /categories', ({ query }) => {
  const list = readList(query)
  const found = school.healthCategories.filter(
    ({ display_name, type }) => passes(list.filter.type, type) && display_name.toLowerCase().includes(list.search),
  )
  return pageOf('categories', found, list)
})

guarded('POST /categories', ({ body }) => {
  const { name = '', type } = (body ?? {}) as Partial<HealthCategory>
  if (!name.trim() || type !== 'health_concern') throw new Refusal(422, 'A category needs a name.')
  if (school.healthCategories.some(({ display_name }) => display_name.toLowerCase() === name.trim().toLowerCase()))
    throw new Refusal(422, 'There is a category of this name already.')
  const stored = name.trim().toLowerCase().replace(/\s+/g, '_')
  school.healthCategories.unshift({ _id: idOf(`category ${stored}`), name: stored, display_name: name.trim(), type })
  return {}
})

guarded('DELETE /categories/:id', ({ params }) => {
  school.healthCategories = school.healthCategories.filter(({ _id }) => _id !== params.id)
  return {}
})

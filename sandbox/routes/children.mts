import { randomUUID } from 'node:crypto'
import type { ChangeRoomBody, HealthCategory } from '../../src/core/api/children.ts'
import type { User } from '../../src/core/api/users.ts'
import type { StudentStatus } from '../../src/core/enums/students.ts'
import { checkCaptcha } from '../captcha.mts'
import { addDays, today } from '../days.mts'
import {
  childById,
  childrenOf,
  isFamilyOf,
  isParentOf,
  isStaff,
  nameChildRow,
  personById,
  roomById,
  roomIdsOf,
  seenChild,
  showChild,
  showChildRow,
} from '../families.mts'
import { finds, pageOf, passes, readDay, readList } from '../lists.mts'
import { dietOf, keepDiet } from '../lunches.mts'
import { isAdministrator, shownProfile } from '../people.mts'
import { guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import type { Child } from '../seeds/children.mts'
import { idOf } from '../seeds/ids.mts'
import { stages } from '../seeds/stages.mts'

/** The child, for its parents and for staff who may change children. */
function changedChild(user: User, childId: string) {
  const mayChangeAll = user.role.name !== 'parent' && mayDo(user, 'school.student.update')
  if (!mayChangeAll && !isParentOf(user, childId)) throw new Refusal(403, 'You are not allowed to change this child.')
  return childById(childId)
}

open('GET /stages', () => ({ stages }))

guarded('GET /children', ({ query }, user) => {
  if (!isStaff(user)) throw new Refusal(403, 'Only the school’s staff can see its children.')
  const showRow = mayDo(user, 'school.student.view') ? showChildRow : nameChildRow
  const list = readList(query)
  const { group, stage, state, incoming, diet, children_with_subscription } = list.filter
  const found = school.children.filter(child => {
    const { stage: ownStage, start_date = '' } = child.basic_profile
    const ownDiet = dietOf(child)
    return (
      finds(list.search, showChildRow(child).name) &&
      passes(group, ...roomIdsOf(child)) &&
      passes(stage, ownStage) &&
      passes(state, child.state) &&
      passes(diet, ownDiet) &&
      (typeof incoming !== 'boolean' || incoming === start_date > today()) &&
      (typeof children_with_subscription !== 'boolean' || children_with_subscription === (ownDiet !== undefined))
    )
  })
  return pageOf('children', found.map(showRow), list)
})

guarded('GET /children/:id', ({ params }, user) => ({ child: showChild(seenChild(user, params.id!)) }))

const stateRights: Record<StudentStatus, string> = {
  active: 'school.student.activate',
  archive: 'school.student.archive',
  terminated: 'school.student.delete',
}

// Stands before the change of one child, whose address has the same shape.
guarded('PUT /children/state_updater', ({ body }, user) => {
  const { children_ids = [], state } = (body?.children ?? {}) as { children_ids?: string[]; state?: StudentStatus }
  const right = state && stateRights[state]
  if (!right || children_ids.length === 0) throw new Refusal(422, 'Name the children and their new state.')
  if (!mayDo(user, right)) throw new Refusal(403, 'You are not allowed to do this.')
  for (const child of children_ids.map(childById)) child.state = state
  return {}
})

guarded('PUT /children/:id/update_start_date', ({ params, body }, user) => {
  if (!isStaff(user)) throw new Refusal(403, 'Only the school’s staff can move the joining date.')
  const day = readDay(body?.start_date)
  if (day < addDays(today(), 14))
    throw new Refusal(422, 'The joining date can be moved to two weeks from now at least.')
  childById(params.id!).basic_profile.start_date = day
  return {}
})

guarded(
  'PUT /children/:id/change_room',
  ({ params, body }) => {
    const child = childById(params.id!)
    const asked = (body as Partial<ChangeRoomBody>)?.child?.group_memberships_attributes ?? []
    const memberships = new Map(child.memberships.map(own => [own.group_id, own]))
    for (const { group_id, primary, _destroy } of asked) {
      const room = roomById(group_id)
      const { _id } = memberships.get(room._id) ?? { _id: randomUUID() }
      if (_destroy) memberships.delete(room._id)
      else memberships.set(room._id, { _id, group_id: room._id, primary })
    }
    const rooms = [...memberships.values()]
    if (rooms.filter(({ primary }) => primary).length !== 1)
      throw new Refusal(422, 'A child has exactly one default room.')
    child.memberships = rooms
    return { done: true }
  },
  'group.change',
)

guarded('PUT /children/:id', ({ params, body }, user) => {
  const child = changedChild(user, params.id!)
  const { basic_profile, health_profiles } = (body?.child ?? {}) as Partial<Child>
  if (basic_profile) {
    if (basic_profile.meal_subscription !== child.basic_profile.meal_subscription) keepDiet(child)
    // Only a new plan changes the stage, and only the office the joining date, however old the copy is that comes back.
    const { stage, start_date } = child.basic_profile
    child.basic_profile = { ...basic_profile, stage, start_date }
  }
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
  // Whoever collects one of them needn't know the others.
  const seen = siblings.filter(({ _id, state }) => state === 'active' && (isStaff(user) || isFamilyOf(user, _id)))
  return { my_siblings: seen.map(showChild) }
})

guarded('GET /parents/:id/my_children', ({ params }, user) => {
  if (params.id !== user._id && !mayDo(user, 'school.student.view'))
    throw new Refusal(403, 'These are not your children.')
  return { children: childrenOf(params.id!).map(showChild) }
})

guarded('GET /children/:id/authorized_pickups', ({ params }, user) => {
  const { pickup_ids } = seenChild(user, params.id!)
  const mayReadPins = isParentOf(user, params.id!) || isAdministrator(user)
  return {
    authorized_pickups: pickup_ids.map(personById).map(pickup => {
      const { _id, email, profile } = pickup
      const pin = mayReadPins && { attendance_pin_code: profile.attendance_pin_code }
      return { _id, email, profile: { ...shownProfile(pickup, user, 'school.student.update'), ...pin } }
    }),
  }
})

open('GET /categories', ({ query }) => {
  const list = readList(query)
  const found = school.healthCategories.filter(
    ({ display_name, type }) => passes(list.filter.type, type) && finds(list.search, display_name),
  )
  return pageOf('categories', found, list)
})

// Who enrols a child has no account yet.
open('POST /categories', ({ body, token }) => {
  if (!userOf(token)) checkCaptcha(body?.recaptcha_token, 'mailPasswordReset')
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

import { randomUUID } from 'node:crypto'
import type { Group, GroupBody } from '../../src/core/api/groups.ts'
import { childById, nameOf, personById, roomById } from '../families.mts'
import { finds, pageOf, readList } from '../lists.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { idOf } from '../seeds/ids.mts'

const membersOf = (roomId: string) =>
  school.children.flatMap(child =>
    child.memberships
      .filter(({ group_id }) => group_id === roomId)
      .map(({ _id }) => ({
        _id: child.ref_id,
        group_membership_id: _id,
        name: nameOf(child.basic_profile),
        avatar: child.basic_profile.avatar,
        stage: child.basic_profile.stage,
      })),
  )

guarded('GET /groups/rooms', ({ query }) => {
  const list = readList(query)
  const found = school.rooms.filter(({ name }) => finds(list.search, name))
  return pageOf(
    'rooms',
    found.map(({ user_ids: _, ...room }) => ({ ...room, student_count: membersOf(room._id).length })),
    list,
  )
})

guarded(
  'GET /groups/:id',
  ({ params }) => {
    const room = roomById(params.id)
    const teachers = school.people
      .filter(({ _id }) => room.user_ids.includes(_id))
      .map(({ _id, profile }) => ({ _id, name: nameOf(profile), avatar: profile.avatar }))
    return { group: { ...room, teachers, students: membersOf(room._id) } }
  },
  'group.view',
)

type StoredRoom = Group & { user_ids: string[] }

/** Takes what the form of a group edits, whatever else of the record comes back with it. */
function change(room: StoredRoom, body: unknown) {
  const {
    name,
    email,
    phone,
    capacity,
    user_ids,
    group_memberships_attributes = [],
  } = (body as Partial<GroupBody>)?.group ?? {}
  if (!name?.trim() || !/^\d+$/.test(String(capacity)))
    throw new Refusal(422, 'A group needs a name and a number of places.')
  const staff = (user_ids ?? room.user_ids).map(id => personById(id)._id)
  const members = group_memberships_attributes.map(({ child_id, _destroy }) => ({
    child: childById(child_id),
    _destroy,
  }))

  Object.assign(room, { name, email, phone, capacity: Number(capacity), user_ids: staff })
  for (const { child, _destroy } of members) {
    const isHere = child.memberships.some(({ group_id }) => group_id === room._id)
    if (_destroy) child.memberships = child.memberships.filter(({ group_id }) => group_id !== room._id)
    else if (!isHere) child.memberships.push({ _id: randomUUID(), group_id: room._id, primary: false })
    // A child's only group is its default one; who loses that gets the next.
    const [first] = child.memberships
    if (first && !child.memberships.some(({ primary }) => primary)) first.primary = true
  }
}

guarded('POST /groups', ({ body }, user) => {
  if (!mayDo(user, 'group.create') && !mayDo(user, 'group.update'))
    throw new Refusal(403, 'You are not allowed to add a group.')
  const _id = idOf(`room ${randomUUID()}`)
  const room: StoredRoom = { _id, ref_id: idOf(`${_id}, by reference`), name: '', user_ids: [] }
  change(room, body)
  school.rooms.push(room)
  return {}
})

guarded(
  'PUT /groups/:id',
  ({ params, body }) => {
    change(roomById(params.id), body)
    return {}
  },
  'group.update',
)

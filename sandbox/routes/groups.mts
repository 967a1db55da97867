import { nameOf } from '../families.mts'
import { pageOf, readList } from '../lists.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'

const membersOf = (roomId: string) =>
  school.children.flatMap(child =>
    child.memberships
      .filter(({ group_id }) => group_id === roomId)
      .map(({ _id }) => ({
        _id: child._id,
        group_membership_id: _id,
        name: nameOf(child.basic_profile),
        avatar: child.basic_profile.avatar,
        stage: child.basic_profile.stage,
      })),
  )

guarded('GET /groups/rooms', ({ query }) => {
  const list = readList(query)
  const found = school.rooms.filter(({ name }) => name.toLowerCase().includes(list.search))
  return pageOf(
    'rooms',
    found.map(({ user_ids: _, ...room }) => ({ ...room, student_count: membersOf(room._id).length })),
    list,
  )
})

guarded(
  'GET /groups/:id',
  ({ params }) => {
    const room = school.rooms.find(({ _id, ref_id }) => _id === params.id || ref_id === params.id)
    if (!room) throw new Refusal(404, 'There is no such room.')
    const teachers = school.people
      .filter(({ _id }) => room.user_ids.includes(_id))
      .map(({ _id, profile }) => ({ _id, name: nameOf(profile), avatar: profile.avatar }))
    return { group: { ...room, teachers, students: membersOf(room._id) } }
  },
  'group.view',
)

import { randomUUID } from 'node:crypto'
import type { CampBody, GuestUserBody, ParticipationBody } from '../../src/core/api/camps.ts'
import type { User } from '../../src/core/api/users.ts'
import { issueBill } from '../bills.mts'
import {
  campById,
  findPlace,
  isOfferedTo,
  placesIn,
  registrationOf,
  showCamp,
  showParticipant,
  showPlace,
  statusOf,
} from '../camps.mts'
import { isDay } from '../days.mts'
import { dropBill, isPaid } from '../extraCare.mts'
import { arrangedChild, childById, isStaff, nameOf, personById, roomIdsOf, seenChild } from '../families.mts'
import { byCreation, finds, pageOf, passes, readList } from '../lists.mts'
import { takeIn } from '../people.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { newParticipation, type Participation, type StoredCamp } from '../seeds/camps.mts'
import { roleId } from '../seeds/people.mts'

/** Families look at the camps for their children, staff at all of them if they may. */
function checkSight(user: User) {
  if (isStaff(user) && !mayDo(user, 'store.camp.view')) throw new Refusal(403, 'You are not allowed to see camps.')
}

/** Parents hold some of these rights, too, but for their own children alone. */
function checkStaff(user: User, right: string) {
  if (!isStaff(user) || !mayDo(user, right)) throw new Refusal(403, 'Only the school’s staff can do this.')
}

guarded('GET /camps', ({ query }, user) => {
  checkSight(user)
  const list = readList(query)
  const { group, child_id } = list.filter
  const child = child_id ? seenChild(user, String(child_id)) : undefined
  const found = school.camps.filter(
    camp => (!child || isOfferedTo(child, camp)) && passes(group, ...camp.group_ids) && finds(list.search, camp.name),
  )
  const { camps, meta } = pageOf('camps', byCreation(found, list), list)
  return { camps: camps.map(showCamp), meta }
})

guarded('GET /camps/participation_details', ({ query }, user) => {
  const child = seenChild(user, query.get('child_id') ?? '')
  return { participation_details: showPlace(findPlace(child, campById(query.get('camp_id')))) }
})

guarded(
  'GET /camps/camp_participants',
  ({ query }) => {
    const list = readList(query)
    const { _id } = campById(query.get('camp_id'))
    const found = school.participations.filter(
      place =>
        place.camp_id === _id &&
        passes(list.filter.status, statusOf(place)) &&
        passes(list.filter.group, ...(place.child_id ? roomIdsOf(childById(place.child_id)) : [])),
    )
    return pageOf('camp_participants', found.map(showParticipant), list)
  },
  'store.camp.view_participants',
)

guarded('GET /camps/:id', ({ params }, user) => {
  checkSight(user)
  return { camp: showCamp(campById(params.id)) }
})

/** What the office has sent of a camp. Figures come as text; prices and free seats that follow from them don't count. */
function readCamp(body: Partial<CampBody> | undefined) {
  const {
    name,
    description,
    banner,
    cost,
    slots,
    dates = [],
    group_ids,
    attachments,
    including_meal,
  } = body?.camp ?? {}
  const [price, seats] = [cost, slots].map(figure => (/^\d+$/.test(String(figure)) ? Number(figure) : undefined))
  if (!name?.trim() || !description?.trim()) throw new Refusal(422, 'A camp needs a name and a description.')
  if (price === undefined || seats === undefined) throw new Refusal(422, 'The cost and the seats have to be numbers.')
  if (!dates.every(isDay)) throw new Refusal(422, 'A camp needs the days on which it takes place.')
  const groups = group_ids || []
  if (!groups.every(id => school.rooms.some(({ ref_id }) => ref_id === id)))
    throw new Refusal(422, 'The school doesn’t know all of these groups.')
  return {
    name,
    description,
    dates,
    group_ids: groups,
    cost: price,
    slots: seats,
    banner: banner?.url ? (banner as StoredCamp['banner']) : undefined,
    attachments: attachments ?? [],
    including_meal: including_meal === true,
  }
}

guarded(
  'POST /camps',
  ({ body }) => {
    const ids = { _id: randomUUID(), ref_id: randomUUID(), created_at: new Date().toISOString() }
    school.camps.push({ ...ids, ...readCamp(body) })
    return {}
  },
  'store.camp.create',
)

guarded('PUT /camps/:id/register_for_camp', ({ params, body }, user) => {
  const camp = campById(params.id)
  const { participation } = (body ?? {}) as Partial<ParticipationBody>
  if (!participation) throw new Refusal(422, 'Nobody is to be registered.')
  const who = readParticipant(user, camp, participation)
  const { isOpen, isLate } = registrationOf(camp, isStaff(user))
  if (!isOpen) throw new Refusal(422, 'It is too late to register for this camp.')
  if (placesIn(camp).length >= camp.slots) throw new Refusal(422, 'There is no seat left in this camp.')
  const meal = participation.ordering_meal === true && camp.including_meal === true
  const meal_type = meal ? participation.meal_type : undefined
  // Only staff can do without the fee.
  const isCharged = isLate && (!isStaff(user) || participation.admin_fine === true)
  const { participation: place, bill } = newParticipation(camp, { ...who, meal, meal_type, isLate: isCharged })
  school.participations.push(place)
  if (bill) issueBill(bill)
  return { id: place._id }
})

/** A child of the school or a guest, who must not have a place yet. */
function readParticipant(user: User, camp: StoredCamp, participation: ParticipationBody['participation']) {
  if ('child_id' in participation) {
    const child = arrangedChild(user, participation.child_id, 'store.camp.register_for_camp')
    if (findPlace(child, camp))
      throw new Refusal(422, `${nameOf(child.basic_profile)} is registered for this camp already.`)
    return { child_id: child._id, parent_ids: child.parent_ids }
  }
  checkStaff(user, 'store.camp.register_for_camp')
  const { name = '', date_of_birth, user_id } = participation
  const parent = personById(user_id)
  if (!name.trim() || !isDay(date_of_birth)) throw new Refusal(422, 'A guest has a name and a birthday.')
  const keyOf = (guest: Participation['guest']) =>
    [guest?.user_id, guest?.name.trim().toLowerCase(), guest?.date_of_birth].join()
  const guest = { name, date_of_birth, user_id: parent._id }
  if (placesIn(camp).some(place => keyOf(place.guest) === keyOf(guest)))
    throw new Refusal(422, `${name} is registered for this camp already.`)
  return { guest, parent_ids: [parent._id] }
}

guarded('PUT /camps/:id/cancel_participation', ({ params }, user) => {
  const place = school.participations.find(({ _id }) => _id === params.id)
  if (!place) throw new Refusal(404, 'There is no such participation.')
  if (place.child_id) arrangedChild(user, place.child_id, 'store.camp.cancel_participation')
  else checkStaff(user, 'store.camp.cancel_participation')
  place.isCancelled = true
  dropBill(place.bill_id)
  return {}
})

guarded(
  'PUT /camps/:id',
  ({ params, body }) => {
    Object.assign(campById(params.id), readCamp(body))
    return {}
  },
  'store.camp.update',
)

guarded(
  'DELETE /camps/:id',
  ({ params }) => {
    const camp = campById(params.id)
    const places = placesIn(camp)
    if (places.some(({ bill_id }) => bill_id && isPaid(bill_id)))
      throw new Refusal(422, 'Somebody has paid for this camp already. Cancel their participation first.')
    for (const { bill_id } of places) dropBill(bill_id)
    school.camps = school.camps.filter(other => other !== camp)
    school.participations = school.participations.filter(({ camp_id }) => camp_id !== camp._id)
    return {}
  },
  'store.camp.delete',
)

guarded('POST /camps/register_guest_user', ({ body }, user) => {
  checkStaff(user, 'store.camp.register_for_camp')
  const { email = '', guest_user_profile } = (body as Partial<GuestUserBody>)?.guest_user ?? {}
  if (!/^\S+@\S+\.\S+$/.test(email) || !guest_user_profile?.first_name || !guest_user_profile.last_name)
    throw new Refusal(422, 'A guest parent needs a name and an email.')
  if (school.people.some(person => person.email === email.toLowerCase()))
    throw new Refusal(422, 'This email is already taken.')
  const _id = randomUUID()
  // They are only written to.
  takeIn({
    _id,
    email: email.toLowerCase(),
    state: 'active',
    role: { _id: roleId('guest_user'), name: 'guest_user' },
    profile: guest_user_profile,
  })
  return { guest_user_id: _id }
})

guarded('GET /guest_users', ({ query }, user) => {
  checkStaff(user, 'store.camp.register_for_camp')
  const list = readList(query)
  const found = school.people.filter(
    ({ role, state, email, profile }) =>
      role.name === 'guest_user' &&
      passes(list.filter.state, state) &&
      finds(list.search, `${nameOf(profile)} ${email}`),
  )
  return pageOf('users', found, list)
})

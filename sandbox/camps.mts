import type { Camp, CampParticipant, ParticipationDetails } from '../src/core/api/camps.ts'
import type { CampParticipantStatus } from '../src/core/enums/store.ts'
import { daysBetween, today } from './days.mts'
import { isDue, isPaid } from './extraCare.mts'
import { childById, guardianOf, nameOf, personById, roomIdsOf, roomsOf } from './families.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { campFees, type Participation, type StoredCamp } from './seeds/camps.mts'
import type { Child } from './seeds/children.mts'

export function campById(id: unknown) {
  const camp = school.camps.find(({ _id, ref_id }) => _id === id || ref_id === id)
  if (!camp) throw new Refusal(404, 'There is no such camp.')
  return camp
}

/** Who takes part; a cancelled participation counts as none. */
export const placesIn = ({ _id }: StoredCamp) =>
  school.participations.filter(({ camp_id, isCancelled }) => camp_id === _id && !isCancelled)

export const findPlace = (child: Child, camp: StoredCamp) =>
  placesIn(camp).find(({ child_id }) => child_id === child._id)

/** A camp with what follows from its own figures. */
export function showCamp(camp: StoredCamp): Camp {
  const meal_cost = camp.including_meal ? campFees.lunch * camp.dates.length : 0
  return {
    ...camp,
    meal_cost,
    total_cost: camp.cost + meal_cost,
    late_registration_fine: campFees.lateRegistration,
    slot_availability: Math.max(0, camp.slots - placesIn(camp).length),
  }
}

/** A child finds the camps of its rooms, those for everybody, and those where it has its place already. */
export const isOfferedTo = (child: Child, camp: StoredCamp) =>
  camp.group_ids.length === 0 ||
  roomIdsOf(child).some(id => id && camp.group_ids.includes(id)) ||
  findPlace(child, camp) !== undefined

/** Whether somebody can still register, and whether it is late; both go by the first day. */
export function registrationOf({ dates }: StoredCamp, isStaff: boolean) {
  const first = [...dates].sort()[0]
  const daysAhead = first ? daysBetween(today(), first) : Number.POSITIVE_INFINITY
  return { isOpen: daysAhead >= (isStaff ? 0 : 3), isLate: daysAhead <= 7 }
}

/** How a child stands, for its family: it reads here alone whether something is to be paid. */
export const showPlace = (place: Participation | undefined): ParticipationDetails =>
  place
    ? { registered: true, payment_status: isDue(place.bill_id) ? 'unpaid' : 'paid', participation_id: place._id }
    : { registered: false }

export const statusOf = ({ isCancelled, bill_id }: Participation): CampParticipantStatus =>
  isCancelled ? 'cancelled' : isPaid(bill_id) ? 'accepted' : 'pending'

function participantOf({ child_id, guest }: Participation) {
  if (guest) {
    const { email, profile } = personById(guest.user_id)
    return { name: guest.name, guest_child: true, groups: [], parent_details: { email, phone: profile.phone } }
  }
  const child = childById(child_id!)
  const { basic_profile, parent_ids } = child
  const phone = school.people.find(({ _id }) => _id === parent_ids[0])?.profile.phone
  return {
    name: nameOf(basic_profile),
    avatar: basic_profile.avatar,
    guest_child: false,
    groups: roomsOf(child).map(({ name, primary }) => ({ name, primary })),
    parent_details: { email: guardianOf(child).email, phone },
  }
}

export const showParticipant = (place: Participation): Omit<CampParticipant, '_id'> => ({
  ref_id: place._id,
  ...participantOf(place),
  payment_status: isPaid(place.bill_id) ? 'paid' : 'unpaid',
  meal: place.meal,
  meal_type: place.meal_type,
})

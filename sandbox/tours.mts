import type { Tour, TourRequest, TourSlot } from '../src/core/api/tours.ts'
import { now, today } from './days.mts'
import { nameOf, personInfo } from './families.mts'
import { Refusal } from './rest.mts'
import { school } from './school.mts'
import { rowIdOf } from './seeds/ids.mts'
import { stages } from './seeds/stages.mts'
import { beforeTour, type StoredSlot, type StoredTour } from './seeds/tours.mts'

// Who visits the school, and in which hours somebody still can.

/** How often a family may move its visit by itself. */
const mostMoves = 2

export function tourById(id: string) {
  const tour = school.tours.find(({ _id }) => _id === id || rowIdOf(_id) === id)
  if (!tour) throw new Refusal(404, 'There is no such tour.')
  return tour
}

/** Whoever doesn't come leaves the hour to others. */
const holds = ({ state, slot_id }: StoredTour, slotId: unknown) =>
  slot_id === slotId && state !== 'rejected' && state !== 'cancelled'

export const isTaken = ({ _id }: StoredSlot) => school.tours.some(tour => holds(tour, _id))

export const showSlot = (slot: StoredSlot): TourSlot => ({
  ...slot,
  available: slot.start_time > `${today()}T${now()}` && !isTaken(slot),
})

export function freeSlot(id: unknown) {
  const slot = school.slots.find(({ _id }) => _id === id)
  if (!slot || !showSlot(slot).available)
    throw new Refusal(422, 'This hour is no longer free. Please choose another one.')
  return slot
}

/** The slot alone says when a family comes. */
const timeOf = ({ _id: slot_id, start_time, end_time }: StoredSlot) => ({ slot_id, start_time, end_time })

/** What a family says of itself. */
function readFamily({ email = '', stages: asked = [], suppliant }: Partial<TourRequest>) {
  const { first_name = '', last_name = '', phone } = suppliant ?? {}
  if (!email.includes('@') || !first_name.trim()) throw new Refusal(422, 'Please tell us your name and your address.')
  if (asked.some(stage => stages.every(({ name }) => name !== stage)))
    throw new Refusal(422, 'The school has no children of this age.')
  return { email, stages: asked, suppliant: { first_name, last_name, phone } }
}

/** A family that sends its booking again, as after a lost answer, has one visit. */
export function book(sent: Partial<TourRequest>, _id: string) {
  const family = readFamily(sent)
  const isOwn = ({ email }: StoredTour) => email?.toLowerCase() === family.email.toLowerCase()
  const known = school.tours.find(tour => holds(tour, sent.slot_id) && isOwn(tour))
  if (known) return void Object.assign(known, family)
  const tour: StoredTour = {
    _id,
    created_at: new Date().toISOString(),
    state: 'requested',
    reschedule_counter: 0,
    ...timeOf(freeSlot(sent.slot_id)),
    ...family,
  }
  school.tours.push(tour)
  school.mails.push(beforeTour(tour))
}

function checkOpen({ state }: StoredTour) {
  if (state === 'completed') throw new Refusal(422, 'This visit is over.')
}

/** Moves a visit to another hour. Hands out whether it was at another one before. */
export function move(tour: StoredTour, slotId: unknown) {
  if (holds(tour, slotId)) return false
  checkOpen(tour)
  Object.assign(tour, { state: 'reschedule' }, timeOf(freeSlot(slotId)))
  school.mails.push(beforeTour(tour))
  return true
}

export function moveByFamily(tour: StoredTour, sent: Partial<TourRequest>) {
  const family = readFamily(sent)
  if (tour.reschedule_counter >= mostMoves && !holds(tour, sent.slot_id))
    throw new Refusal(422, 'You have moved your visit twice already. Please give us a call.')
  if (move(tour, sent.slot_id)) tour.reschedule_counter++
  Object.assign(tour, family)
}

/** Hands out whether the visit was in another state before. */
export function changeState(tour: StoredTour, state: Tour['state']) {
  if (tour.state === state) return false
  checkOpen(tour)
  // Whoever comes after all needs the hour again.
  if (state === 'requested' && !holds(tour, tour.slot_id)) freeSlot(tour.slot_id)
  tour.state = state
  return true
}

/** A visit as a row of the lists. */
export function showTour({ slot_id: _, suppliant, teacher_id, ...tour }: StoredTour): Tour {
  const teacher = school.people.find(({ _id }) => _id === teacher_id)
  return {
    ...tour,
    _id: rowIdOf(tour._id),
    ref_id: tour._id,
    requested_by: {
      name: suppliant ? nameOf(suppliant) : (tour.email ?? ''),
      email: tour.email,
      phone: suppliant?.phone,
    },
    assigned_teacher: teacher && personInfo(teacher),
  }
}

import type { TourRequest } from '../../src/core/api/tours.ts'
import type { TourStatus } from '../../src/core/enums/tours.ts'
import { checkCaptcha } from '../captcha.mts'
import { isDay, monthStart, periodAround } from '../days.mts'
import { isStaff, personById } from '../families.mts'
import { finds, pageOf, passes, readList } from '../lists.mts'
import { type Call, guarded, mayDo, open, Refusal, userOf } from '../rest.mts'
import { school } from '../school.mts'
import { idOf } from '../seeds/ids.mts'
import { afterTour, newSlot, type StoredTour } from '../seeds/tours.mts'
import { book, changeState, isTaken, move, moveByFamily, showSlot, showTour, tourById } from '../tours.mts'

const newId = () => idOf(`${Date.now()} ${Math.random()}`)

guarded(
  'GET /tours',
  ({ query }) => {
    const list = readList(query)
    const { state, start_time, period, past_tours } = list.filter
    // It carries midnight, of which only the day counts.
    const day = String(start_time).slice(0, 10)
    const [first, last] = period ? periodAround(day, period) : past_tours ? ['', day] : [day, '9']
    const isAsked = (start: string) => first <= start && (past_tours ? start < last : start <= last)
    const found = school.tours
      .filter(tour => (!isDay(day) || isAsked(tour.start_time.slice(0, 10))) && passes(state, tour.state))
      .map(showTour)
      .filter(({ requested_by: { name, email } }) => finds(list.search, `${name} ${email}`))
      .sort((a, b) => a.start_time.localeCompare(b.start_time))
    return pageOf('tours', list.sortBy.start_time === 'desc' ? found.reverse() : found, list)
  },
  'tour.view',
)

// The id stands in the family's mail, and nobody guesses it.
open('GET /tours/:id', ({ params }) => {
  const tour = tourById(params.id!)
  const { _id, suppliant, slot_id } = tour
  return { tour: { ...showTour(tour), _id, suppliant, slot_id } }
})

open('POST /tours', ({ body }) => {
  checkCaptcha(body?.recaptcha_token, 'bookTour')
  book(body?.tour ?? {}, newId())
  return {}
})

type Sent = Partial<Pick<StoredTour, 'state' | 'completion_notes' | 'slot_id'>> & { user_id?: string }

open('PUT /tours/:id', call => {
  const { tour: sent = {}, recaptcha_token } = (call.body ?? {}) as { tour?: Sent; recaptcha_token?: unknown }
  // Families have no account yet.
  if (recaptcha_token) checkCaptcha(recaptcha_token, 'bookTour')
  else checkStaff(call, sent)
  const tour = tourById(call.params.id!)
  if (recaptcha_token) moveByFamily(tour, sent as Partial<TourRequest>)
  else changeByStaff(tour, sent)
  return {}
})

function checkStaff({ token }: Call, { user_id, ...changes }: Sent) {
  const user = userOf(token)
  if (!user) throw new Refusal(401, 'You need to sign in before continuing.')
  const rights = [user_id && 'tour.assign_teacher', Object.keys(changes).length > 0 && 'tour.update']
  if (rights.some(right => right && !mayDo(user, right))) throw new Refusal(403, 'You are not allowed to do this.')
}

const states: TourStatus[] = ['requested', 'completed', 'rejected', 'cancelled', 'reschedule']

function changeByStaff(tour: StoredTour, { user_id, state, slot_id, completion_notes }: Sent) {
  if (user_id) {
    if (!isStaff(personById(user_id))) throw new Refusal(422, 'Only the school’s staff can show somebody around.')
    tour.teacher_id = user_id
  }
  if (!state) return
  if (!states.includes(state)) throw new Refusal(422, 'A visit can’t be in such a state.')
  if (state === 'reschedule') return void move(tour, slot_id)
  if (!changeState(tour, state) || state !== 'completed') return
  tour.completion_notes = completion_notes
  school.mails.push(afterTour(tour))
}

guarded(
  'DELETE /tours/:id',
  ({ params }) => {
    const tour = tourById(params.id!)
    school.tours = school.tours.filter(other => other !== tour)
    return {}
  },
  'tour.delete',
)

open('GET /slots', ({ query }) => {
  const day = new Date(`${query.get('month')} 1, ${query.get('year')} 12:00`).toLocaleDateString('sv')
  if (!isDay(day)) throw new Refusal(422, 'Name the month and the year.')
  const slots = school.slots.filter(({ date }) => monthStart(date) === day).map(showSlot)
  return { slots: slots.sort((a, b) => a.start_time.localeCompare(b.start_time)) }
})

guarded(
  'POST /slots',
  ({ body }) => {
    const [day = '', time = ''] = String(body?.slot?.start_time).split('T')
    if (!isDay(day) || !/^([01]\d|2[0-3]):[0-5]\d/.test(time)) throw new Refusal(422, 'Name the day and the time.')
    const slot = newSlot(day, time.slice(0, 5), newId())
    const isOverlapping = ({ start_time, end_time }: typeof slot) =>
      start_time < slot.end_time && slot.start_time < end_time
    const other = school.slots.find(isOverlapping)
    // Published twice, it is one hour.
    if (other?.start_time === slot.start_time) return {}
    if (other) throw new Refusal(422, `There is a visiting hour from ${other.start_time.slice(11, 16)} already.`)
    if (!showSlot(slot).available) throw new Refusal(422, 'This hour has begun already.')
    school.slots.push(slot)
    return {}
  },
  'tour.set_available_date',
)

guarded(
  'DELETE /slots/:id',
  ({ params }) => {
    const slot = school.slots.find(({ _id }) => _id === params.id)
    if (!slot) throw new Refusal(404, 'There is no such hour.')
    if (isTaken(slot)) throw new Refusal(422, 'A family comes in this hour.')
    school.slots = school.slots.filter(other => other !== slot)
    return {}
  },
  'tour.set_available_date',
)

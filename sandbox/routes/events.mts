import { randomUUID } from 'node:crypto'
import type { EventBody, EventSchedule } from '../../src/core/api/events.ts'
import type { EventState } from '../../src/core/enums/events.ts'
import { eventById, guestsOf, seenEvent, seenEvents, showEvent, showEventRow } from '../calendar.mts'
import { isDay, periodAround } from '../days.mts'
import { byCreation, finds, pageOf, passes, readDay, readList } from '../lists.mts'
import { guarded, mayDo, Refusal } from '../rest.mts'
import { school } from '../school.mts'
import { newEvent, type StoredEvent, scheduleInWords } from '../seeds/events.mts'

const byTime = (a: StoredEvent, b: StoredEvent) => a.start_time.localeCompare(b.start_time)

guarded('GET /events', ({ query }, user) => {
  const list = readList(query)
  const { event_type_id, period, start_date, state } = list.filter
  const [first, last] = periodAround(readDay(start_date), period)
  const found = seenEvents(user).filter(
    event =>
      event.start_date <= last &&
      event.end_date >= first &&
      finds(list.search, event.name) &&
      passes(event_type_id, event.type._id) &&
      passes(state, event.state),
  )
  // Calendars list the events of a day as they come; the board of requests wants the newest first.
  const isBoard = list.sortBy.created_at === 'desc' && period !== 'daily'
  const sorted = isBoard ? byCreation(found, list) : found.sort(byTime)
  const { events, meta } = pageOf('events', sorted, list)
  return { events: events.map(event => showEventRow(event, user)), meta }
})

guarded('GET /events/:id', ({ params }, user) => ({ event: showEvent(seenEvent(user, params.id), user) }))

type Sent = Partial<EventBody['event']>

const states: EventState[] = ['requested', 'approved', 'rejected', 'rescheduled', 'canceled']
const schedule = ['start_date', 'end_date', 'start_time', 'end_time'] as const
/** What the forms of the office change. Whole records come back with them, of which nothing else counts. */
const edited = [
  ...['name', 'description', 'attachments', 'age_groups', 'cancel_reason'],
  ...schedule.flatMap(name => [name, `propose_${name}`]),
]

const pick = (sent: object, names: readonly string[]): Partial<StoredEvent> =>
  Object.fromEntries(Object.entries(sent).filter(([name, value]) => names.includes(name) && value != null))

function readType(id: string | undefined, own?: StoredEvent['type']) {
  // The type of an event may have been deleted meanwhile.
  const type = [...school.eventTypes, ...(own ? [own] : [])].find(({ _id }) => _id === id)
  if (!type) throw new Refusal(422, 'Choose the type of the event.')
  return type
}

function readAmount({ payment_required, payment_amount }: Sent) {
  if (payment_required === false) return 0
  const amount = String(payment_amount ?? '')
  if (!/^\d+(\.\d{1,2})?$/.test(amount)) throw new Refusal(422, 'The price has to be a number, such as 25 or 12.50.')
  return Number(amount)
}

/** Ids of those who are invited, which the school has to know. */
function readIds(ids: string[], known: { ref_id: string }[]) {
  if (!ids.every(id => known.some(({ ref_id }) => ref_id === id)))
    throw new Refusal(422, 'The school doesn’t know everybody who is invited.')
  return ids
}

/** What the office has sent of an event. */
function readChanges(sent: Sent, own?: StoredEvent): Partial<StoredEvent> {
  const { event_type_id, banner, group_ids, children_ids, staff_ids, state } = sent
  if (state && !states.includes(state)) throw new Refusal(422, 'An event can’t be in such a state.')
  const hasPrice = sent.payment_required != null || sent.payment_amount != null
  return {
    ...pick(sent, edited),
    ...(state && { state }),
    ...(event_type_id && { type: readType(event_type_id, own?.type) }),
    ...(banner !== undefined && { banner: banner?.url ? (banner as StoredEvent['banner']) : undefined }),
    ...(hasPrice && { payment_amount: readAmount(sent) }),
    ...(group_ids && { group_ids: readIds(group_ids, school.rooms) }),
    ...(children_ids && { children_ids: readIds(children_ids, school.children) }),
    ...(staff_ids && {
      staff_ids: readIds(
        staff_ids,
        school.people.map(({ _id }) => ({ ref_id: _id })),
      ),
    }),
  }
}

const isTime = (value: unknown) => /^([01]\d|2[0-3]):[0-5]\d$/.test(String(value))

function checked<Checked extends Partial<StoredEvent>>(event: Checked) {
  const { name, start_date, end_date, start_time, end_time } = event
  if (!name?.trim()) throw new Refusal(422, 'An event needs a name.')
  if (![start_date, end_date].every(isDay) || end_date! < start_date!)
    throw new Refusal(422, 'An event needs its first and last day.')
  if (![start_time, end_time].every(isTime) || end_time! < start_time!)
    throw new Refusal(422, 'An event can’t end before it begins.')
  return event as Checked & EventSchedule & { name: string }
}

function readSent(body: Partial<EventBody> | undefined): Sent {
  if (!body?.event) throw new Refusal(422, 'There is no event in the request.')
  return body.event
}

/** What parents say of their request; the child and the type stay as they are. */
const readWish = (sent: Sent) => {
  const wish = checked(pick(sent, ['name', 'description', ...schedule]))
  return { ...wish, requested_schedule: scheduleInWords(wish) }
}

guarded('POST /events', ({ body }, user) => {
  const sent = readSent(body)
  const ids = { _id: randomUUID(), ref_id: randomUUID(), created_at: new Date().toISOString() }
  const type = readType(sent.event_type_id)
  if (mayDo(user, 'calendar.event.create')) {
    school.events.push(newEvent({ ...ids, type, ...checked(readChanges(sent)) }))
  } else {
    const child = school.children.find(({ _id }) => _id === sent.children_ids?.[0])
    if (!child?.parent_ids.includes(user._id)) throw new Refusal(403, 'Only the child’s parents can ask for an event.')
    const requester = { user_id: user._id, child_id: child._id }
    const request = { ...readWish(sent), requester, children_ids: [child.ref_id], state: 'requested' as const }
    school.events.push(newEvent({ ...ids, type, ...request }))
  }
  return { event_id: ids.ref_id }
})

guarded('PUT /events/update_booking', ({ body }, user) => {
  const event = seenEvent(user, body?.id)
  const state = body?.booking?.state
  const own = guestsOf(event).find(({ parent }) => parent === user)
  if (!own) throw new Refusal(403, 'Only invited parents can say whether they come.')
  if (state !== 'accepted' && state !== 'rejected') throw new Refusal(422, 'Say whether you come.')
  if (state === 'accepted') {
    if (event.state === 'rejected' || event.state === 'canceled')
      throw new Refusal(422, 'This event doesn’t take place.')
    if (event.payment_amount > 0 && !own.isPaid) throw new Refusal(422, 'This event has to be paid first.')
  }
  event.bookings.set(user._id, state)
  return {}
})

guarded('PUT /events/:id', ({ params, body }, user) => {
  const event = eventById(params.id)
  const sent = readSent(body)
  if (mayDo(user, 'calendar.event.update')) {
    const changes = readChanges(sent, event)
    const { state, start_date, end_date, start_time, end_time } = event
    checked({ ...event, ...changes })
    if (changes.state === 'rescheduled' && state !== 'rescheduled')
      changes.before_update_dates = { start_date, end_date, start_time, end_time }
    Object.assign(event, changes)
    return { event_id: event.ref_id }
  }

  if (event.requester?.user_id !== user._id) throw new Refusal(403, 'You are not allowed to change this event.')
  if (sent.state === 'approved') {
    // The same yes may come twice, when its first answer was lost.
    if (event.state !== 'rescheduled' && event.state !== 'approved')
      throw new Refusal(422, 'The school hasn’t proposed another date.')
    if (event.state === 'rescheduled')
      for (const part of schedule) event[part] = event[`propose_${part}`] ?? event[part]
    event.state = 'approved'
  } else {
    if (event.state !== 'requested') throw new Refusal(422, 'The school has answered this request already.')
    Object.assign(event, readWish(sent))
  }
  return { event_id: event.ref_id }
})

guarded('DELETE /events/:id', ({ params }, user) => {
  const event = eventById(params.id)
  if (event.requester?.user_id !== user._id && !mayDo(user, 'calendar.event.delete'))
    throw new Refusal(403, 'You are not allowed to delete this event.')
  school.events = school.events.filter(other => other !== event)
  return {}
})

import { randomUUID } from 'node:crypto'
import type { EventType, EventTypeBody } from '../../src/core/api/events.ts'
import { isDay } from '../days.mts'
import { guarded, Refusal } from '../rest.mts'
import { school } from '../school.mts'

guarded('GET /event_types', () => ({ event_types: school.eventTypes }))

/** What the editor changes. What makes a type a built-in one comes back with it and doesn't count. */
function readType(body: Partial<EventTypeBody> | undefined) {
  const { name, description, banner, available_dates = [], start_time, end_time } = body?.event_type ?? {}
  if (!name?.trim() || !description?.trim() || !banner?.url)
    throw new Refusal(422, 'An event type needs a name, a description and a banner.')
  if (available_dates.length === 0 || !available_dates.every(isDay))
    throw new Refusal(422, 'An event type needs at least one date.')
  if (start_time && end_time && end_time < start_time) throw new Refusal(422, 'An event can’t end before it begins.')
  return { name, description, banner, available_dates, start_time, end_time }
}

function typeById(id: string): EventType {
  const type = school.eventTypes.find(({ _id }) => _id === id)
  if (!type) throw new Refusal(404, 'There is no such event type.')
  return type
}

guarded(
  'POST /event_types',
  ({ body }) => {
    school.eventTypes.push({ _id: randomUUID(), ...readType(body) })
    return {}
  },
  'calendar.event_type.create',
)

guarded(
  'PUT /event_types/:id',
  ({ params, body }) => {
    Object.assign(typeById(params.id!), readType(body))
    return {}
  },
  'calendar.event_type.update',
)

// Its events keep it.
guarded(
  'DELETE /event_types/:id',
  ({ params }) => {
    const type = typeById(params.id!)
    if (type.default_event_type) throw new Refusal(422, 'The school’s own event types can’t be deleted.')
    school.eventTypes = school.eventTypes.filter(other => other !== type)
    return {}
  },
  'calendar.event_type.update',
)

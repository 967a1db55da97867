import { seenEvent, seenEvents, showEvent, showEventRow } from '../calendar.mts'
import { periodAround } from '../days.mts'
import { pageOf, passes, readDay, readList } from '../lists.mts'
import { guarded } from '../rest.mts'
import { school } from '../school.mts'

guarded('GET /events', ({ query }, user) => {
  const list = readList(query)
  const { event_type_id, period, start_date, state } = list.filter
  const [first, last] = periodAround(readDay(start_date), period)
  const found = seenEvents(user)
    .filter(
      event =>
        event.start_date <= last &&
        event.end_date >= first &&
        event.name.toLowerCase().includes(list.search) &&
        passes(event_type_id, event.type._id) &&
        passes(state, event.state),
    )
    .sort((a, b) => a.created_at.localeCompare(b.created_at))
  if (list.sortBy.created_at === 'desc') found.reverse()
  const { events, meta } = pageOf('events', found, list)
  return { events: events.map(event => showEventRow(event, user)), meta }
})

guarded('GET /events/:id', ({ params }, user) => ({ event: showEvent(seenEvent(user, params.id), user) }))

guarded('GET /event_types', () => ({ event_types: school.eventTypes }))

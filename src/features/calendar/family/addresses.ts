/** Where a family reads about an event; `id` is the event's `ref_id`. */
export const eventDetailsAt = (id: string) => `/my-calendar/event-details?${new URLSearchParams({ eventId: id })}`

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { field, pick, pickDay, press, type Screens, seen, type Writes, yes } from '../describe.mts'

/** An event by its place among those of the sandbox. */
const eventPage = (count: number, who = 'parent') => ({
  who,
  at: `/my-calendar/event-details?eventId=${idOf(`${idOf(`event ${count}`)}, by reference`)}`,
})
const [bookWeek, lanternParty, request, proposal] = [10, 11, 33, 37]

const comment = 'Is there anything that we should know?'

async function answerTheRest(page: Page) {
  await field(page, 'Who brings the child?').fill('Hans')
  await field(page, comment).fill('Lena sings.')
  await seen(page.getByRole('radio', { name: 'Perhaps' })).click()
  await seen(page.getByRole('checkbox', { name: 'Cake' })).click()
  await pick(page, 'Where do you join us?', 'At the lake')
  await pickDay(page, 'On which day do you bring the lantern?', 1)
  await seen(page.getByRole('combobox', { name: 'When do you have to leave?' })).press('Enter')
  await press(page, 'OKAY')
}

export const writes: Writes = {
  rsvpAnswers: {
    ...eventPage(lanternParty),
    enter: answerTheRest,
    fill: { [comment]: 'Lena sings, and Moritz is afraid of the dark.' },
    request: 'POST /rsvp_answers',
    send: 'Participate',
    next: 'PUT /events/update_booking',
    // New answers take the place of the old ones.
    isRepeatable: true,
  },
  'updateBooking: taking part': {
    ...eventPage(bookWeek),
    request: 'PUT /events/update_booking',
    send: 'Participate',
  },
  'updateBooking: declining': {
    ...eventPage(lanternParty, 'parent2'),
    open: page => press(page, 'Reject Event'),
    request: 'PUT /events/update_booking',
    send: yes,
  },
  'updateEvent: agreeing to another date': { ...eventPage(proposal), request: 'PUT /events/*', send: 'Approve' },
  'removeEvent: a request': {
    ...eventPage(request),
    open: page => press(page, 'Delete Event Request'),
    request: 'DELETE /events/*',
    send: yes,
  },
}

export const screens: Screens = { 'event details': eventPage(lanternParty) }

import type { Page } from 'playwright-core'
import { field, pickDay, press, seen, type Writes } from '../describe.mts'
import { changing } from '../together.mts'
import { eventId, eventPanel } from './office-calendar.mts'

const [lanternParty, circus, request] = [11, 12, 33]

/** The second step of the editor, which saves the event. */
async function openQuestions(page: Page) {
  await press(page, /^Edit (Lantern|Circus)/)
  await field(page, 'Event Name').waitFor()
  await press(page, 'Next')
}

async function planEvent(page: Page) {
  await seen(page.getByRole('radio', { name: 'General Events' })).click()
  await field(page, 'Event description').fill('Bring a sledge.')
  await pickDay(page, 'Start Date', 0)
  for (const name of ['Start Time', 'End Time']) {
    await seen(page.getByRole('combobox', { name })).press('Enter')
    await press(page, 'OKAY')
  }
  await press(page, 'Next')
  await askQuestion(page)
}

const askQuestion = (page: Page) => page.getByRole('switch').click()
/** The event itself is saved before its questions. */
const told = 'Event has been updated successfully'
const question = { Question: 'Who has a sledge?' }

export const writes: Writes = {
  'createEvent: by the office': {
    who: 'admin',
    at: '/calendar',
    open: page => press(page, 'Add Event'),
    enter: planEvent,
    fill: question,
    request: 'POST /events',
    next: 'POST /rsvp_questions',
    send: 'Add',
  },
  'updateEvent: by the office': {
    ...eventPanel(circus),
    open: openQuestions,
    meanwhile: changing(`/events/${eventId(circus)}`, ({ event }) => {
      event.description = 'With a clown.'
    }),
    request: 'PUT /events/*',
    send: 'Add',
  },
  'updateEvent: approving a request': {
    ...eventPanel(request),
    async open(page) {
      await press(page, 'Approve')
      await press(page, 'Review Event')
    },
    fill: { 'Event Name': 'The Volcano of Moritz' },
    request: 'PUT /events/*',
    send: 'Add',
  },
  createRsvpQuestions: {
    ...eventPanel(circus),
    open: openQuestions,
    enter: askQuestion,
    fill: question,
    request: 'POST /rsvp_questions',
    told,
    send: 'Add',
  },
  updateRsvpQuestions: {
    ...eventPanel(lanternParty),
    async open(page) {
      await openQuestions(page)
      await press(page, 'Edit Question 1')
    },
    fill: question,
    request: 'PUT /rsvp_questions/update_questions',
    told,
    send: 'Add',
  },
  deleteRsvpQuestion:
    'The event and its other questions are saved all the same, and the editor closes. What failed is told above the page.',
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { pick, pickDay, press, type Screens, seen, type Writes } from '../describe.mts'

const calendar = '/my-calendar'
const birthday = new URLSearchParams({
  eventTypeId: idOf('event type Birthday Visit'),
  eventTypeTitle: 'Birthday Visit',
})
const newRequest = { who: 'parent', at: `${calendar}/participate/new?${birthday}` }
const wish = { 'Event description': 'Two cakes, one of them without nuts' }
/** That of Jana, by its place among the events of the sandbox. */
const request = idOf(`${idOf('event 34')}, by reference`)
const change = { who: 'parent2', at: `${calendar}/edit-event?eventId=${request}` }

async function fillIn(page: Page) {
  await pickDay(page, 'Start Date', 0)
  for (const field of ['Start Time', 'End Time']) {
    await seen(page.getByRole('combobox', { name: field })).press('Enter')
    await press(page, 'OKAY')
  }
  await pick(page, 'Select your child', 'Lena Brunner')
}

export const writes: Writes = {
  'createEvent: a request': { ...newRequest, enter: fillIn, fill: wish, request: 'POST /events', send: 'Add' },
  'updateEvent: a request': {
    ...change,
    fill: wish,
    request: 'PUT /events/*',
    send: 'Update',
  },
}

export const screens: Screens = {
  'family calendar': { who: 'parent', at: calendar },
  'family calendar, month': { who: 'parent', at: calendar, open: page => press(page, 'Monthly') },
  'events to ask for': { who: 'parent', at: `${calendar}/participate` },
  'event request': newRequest,
  'event request, change': change,
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { chooseFile, drawPhoto } from '../../school.mts'
import { pickDay, press, type Screens, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

/** By the event's place among those of the sandbox. */
export const eventId = (count: number) => idOf(`${idOf(`event ${count}`)}, by reference`)
/** The office's panel of an event. */
export const eventPanel = (count: number) => ({
  who: 'admin',
  at: `/calendar?eventId=${eventId(count)}`,
})
const [lanternParty, request] = [11, 33]
const office = { who: 'admin', at: '/calendar' }

const gardenDay = (types: { _id: string; name: string; description?: string }[]) =>
  types.find(({ name }) => /Garden|Orchard/.test(name))!

async function openTypes(page: Page) {
  await press(page, 'More about events')
  await page.getByRole('menuitem', { name: 'Event Type' }).click()
}

export const writes: Writes = {
  'updateEvent: rejecting a request': {
    ...eventPanel(request),
    open: page => press(page, 'Reject'),
    fill: { Reason: 'The hall is taken' },
    request: 'PUT /events/*',
    send: 'Confirm',
  },
  'removeEvent: by the office': {
    ...eventPanel(lanternParty),
    open: page => press(page, 'Delete Lantern Party'),
    request: 'DELETE /events/*',
    send: yes,
  },
  createEventType: {
    ...office,
    async open(page) {
      await openTypes(page)
      await press(page, 'Add Event Type')
    },
    async enter(page) {
      await chooseFile(page, /choose file/i, await drawPhoto(page))
      await press(page, 'Crop')
      await page.getByRole('button', { name: 'Remove the picture' }).waitFor()
      await pickDay(page, 'Available dates', 0)
    },
    fill: { 'Event Type': 'Harvest', 'Event description': 'Apples and pears.' },
    request: 'POST /event_types',
    send: 'Save',
  },
  updateEventType: {
    ...office,
    async open(page) {
      await openTypes(page)
      await press(page, 'Edit Garden Day')
    },
    fill: { 'Event Type': 'Orchard Day' },
    meanwhile: changing(
      '/event_types',
      ({ event_types }) => {
        gardenDay(event_types).description = 'Apples for everybody.'
      },
      ({ event_types }) => {
        const event_type = gardenDay(event_types)
        return [`PUT /event_types/${event_type._id}`, { event_type }]
      },
    ),
    request: 'PUT /event_types/*',
    send: 'Save',
  },
  deleteEventType: {
    ...office,
    async open(page) {
      await openTypes(page)
      await press(page, 'Delete Garden Day')
    },
    request: 'DELETE /event_types/*',
    send: yes,
  },
}

export const screens: Screens = {
  'office calendar': office,
  'office calendar, event': eventPanel(lanternParty),
  'office calendar, types': { ...office, open: openTypes },
}

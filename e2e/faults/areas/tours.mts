import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { dialogs, press, type Screens, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const office = { who: 'admin', at: '/leads?view=tours' }

/** Opens what a new state of a visit asks for. */
const choose = (state: string) => async (page: Page) => {
  await page
    .getByRole('row', { name: /Zanetti/ })
    .getByTestId('statusMenuTrigger')
    .click()
  await page.getByRole('menuitemradio', { name: state }).click()
  await dialogs(page).last().waitFor()
}

async function chooseHour(page: Page) {
  await press(page, 'Next month')
  await page.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]').nth(6).click()
  await page.getByTestId('timeChip').first().click()
}

async function openActions(page: Page, action: string) {
  await press(page, /^Actions for Elena Zanetti/)
  await page.getByRole('menuitem', { name: action }).click()
  await dialogs(page).last().waitFor()
}

const assign = (page: Page) => openActions(page, 'Assign Teacher')

async function chooseTeacher(page: Page) {
  await press(page, 'Name')
  await page.getByRole('option', { name: 'Ana Ferreira' }).click()
}

/** Opens the hours of the next month on one of its days. */
async function openHours(page: Page) {
  await press(page, 'Set Availability')
  await press(page, 'Next month')
  await page.getByTestId('12').click()
}

async function addHour(page: Page) {
  await page.getByRole('combobox', { name: 'Time' }).press('Enter')
  await page.getByRole('dialog', { name: 'Time' }).waitFor()
  await page.keyboard.type('1700')
  await page.keyboard.press('Enter')
}

/** The office's calendar with the panel of a visit. */
const panel = { who: 'admin', at: `/calendar?tourId=${idOf('tour of Yara Benz')}` }

export const writes: Writes = {
  'updateTour: a teacher': {
    ...office,
    open: assign,
    enter: chooseTeacher,
    meanwhile: changing(`/tours/${idOf('tour of Elena Zanetti')}`, ({ tour }) => {
      tour.state = 'rejected'
    }),
    request: 'PUT /tours/*',
    send: 'Assign',
  },
  'updateTour: from the calendar': {
    ...panel,
    async open(page) {
      await page.getByTestId('statusMenuTrigger').click()
      await page.getByRole('menuitemradio', { name: 'Rejected' }).click()
    },
    request: 'PUT /tours/*',
    send: yes,
  },
  deleteTour: { ...office, open: page => openActions(page, 'Delete'), request: 'DELETE /tours/*', send: yes },
  addSlot: { ...office, open: openHours, enter: addHour, request: 'POST /slots', send: 'Save' },
  deleteSlot: { ...office, open: openHours, request: 'DELETE /slots/*', send: /^Remove 10:00 AM/ },
  'updateTour: to another hour': {
    ...office,
    open: choose('Rescheduled'),
    enter: chooseHour,
    request: 'PUT /tours/*',
    send: 'Propose',
  },
  'updateTour: completed': {
    ...office,
    open: choose('Completed'),
    fill: { Notes: 'Likes the garden.' },
    request: 'PUT /tours/*',
    send: yes,
  },
  'updateTour: rejected': { ...office, open: choose('Rejected'), request: 'PUT /tours/*', send: yes },
}

export const screens: Screens = {
  'board of leads': { who: 'admin', at: '/leads' },
  'board of tours': office,
  'tour, another hour': { ...office, open: choose('Rescheduled') },
  'tour, a teacher': { ...office, open: assign },
  'tour, hours': { ...office, open: openHours },
  'tour, in the calendar': panel,
  'tour, booking': { at: '/book-tour' },
}

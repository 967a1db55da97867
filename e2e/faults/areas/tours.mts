import type { Page } from 'playwright-core'
import { dialogs, press, type Screens, type Writes, yes } from '../describe.mts'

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
  await choose('Rescheduled')(page)
  await press(page, 'Next month')
  await page.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]').nth(6).click()
  await page.getByTestId('timeChip').first().click()
}

export const writes: Writes = {
  'updateTour: to another hour': { ...office, open: chooseHour, request: 'PUT /tours/*', send: 'Propose' },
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
  'tour, booking': { at: '/book-tour' },
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { press, type Screens, type Writes } from '../describe.mts'

const ofFamily = { at: `/book-tour?tourId=${idOf('tour of Simon Arnold')}` }

async function chooseHour(page: Page) {
  await press(page, 'Next month')
  await page.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]').nth(6).click()
  await page.getByTestId('timeChip').first().click()
}

export const writes: Writes = {
  bookTour: {
    at: '/book-tour',
    async enter(page) {
      await page.getByTestId('toddler').click()
      await chooseHour(page)
    },
    fill: {
      'First Name': 'Rosa',
      'Last Name': 'Lang',
      'Your Email': 'rosa@example.test',
      'Phone Number': '791234567',
    },
    request: 'POST /tours',
    send: 'Submit',
    // The school knows it by its address and its hour.
    isRepeatable: true,
  },
  'updateTour: by the family': {
    ...ofFamily,
    enter: chooseHour,
    fill: { 'First Name': 'Simone' },
    request: 'PUT /tours/*',
    send: 'Reschedule',
    // A move to the hour that the visit has counts as none.
    isRepeatable: true,
  },
}

export const screens: Screens = { 'tour, moved by the family': ofFamily }

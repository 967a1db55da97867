import type { Page } from 'playwright-core'
import { dialogs, field, press, type Screens, type Writes } from '../describe.mts'

const office = { who: 'admin', at: '/leads?view=leads&query=Widmer' }
const row = (page: Page) => page.getByRole('row', { name: /Widmer/ })

async function offerPlace(page: Page) {
  await row(page).getByTestId('statusMenuTrigger').click()
  await page.getByRole('menuitemradio', { name: 'Awaiting Signature' }).click()
  await dialogs(page).last().waitFor()
}

async function startIntake(page: Page) {
  await press(page, 'New Lead')
  await dialogs(page).last().waitFor()
}

async function choose(page: Page) {
  await startIntake(page)
  await page.getByRole('searchbox', { name: 'Search for Parents' }).fill('Mara')
  await press(page, 'Mara Brunner')
}

async function typeAddress(page: Page) {
  await startIntake(page)
  await press(page, 'New Parents')
  await field(page, 'Email Address').waitFor()
}

export const writes: Writes = {
  'updateLeadState: a place': {
    ...office,
    open: offerPlace,
    request: 'PUT /applicants/*/update_state',
    send: 'Request',
  },
  'updateLead: archived': {
    ...office,
    open: page => row(page).getByTestId('actionBtn').click(),
    request: 'PUT /leads/*',
    send: page => page.getByRole('menuitem', { name: 'Archive' }).click(),
  },
  'createLead: by the board': { ...office, open: choose, request: 'POST /leads', send: 'Proceed' },
  sendNewLeadEmail: {
    ...office,
    open: typeAddress,
    fill: { 'Email Address': 'new.family@example.test' },
    request: 'PUT /leads/send_new_lead_email',
    send: 'Proceed',
  },
}

export const screens: Screens = {
  'lead, details': { ...office, open: page => press(page, /^Tanja Widmer/) },
  'lead, intake': {
    ...office,
    async open(page) {
      await startIntake(page)
      await page.getByRole('searchbox', { name: 'Search for Parents' }).fill('Mara')
    },
  },
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { attach, personId, press, seen, type Write, type Writes } from '../describe.mts'

const nadia = idOf('lead of Nadia Schmid')
const list = `/my-profile/${personId('parent2')}/children`
/** A further press sends the same lead once more. */
const paying: Pick<Write, 'send' | 'next' | 'isRepeatable'> = {
  send: 'Pay Now',
  next: ['POST /postfinance/checkout', 'PUT /leads/*'],
  isRepeatable: true,
}

/** Has the device hold children of whom the school hasn't heard yet. */
async function forgetLead(page: Page) {
  await seen(page.getByRole('button', { name: 'Edit Elin Schmid' })).waitFor()
  await page.evaluate(() => {
    const drafts = JSON.parse(localStorage.getItem('persist:root')!)
    for (const draft of Object.values<{ _id?: string }>(drafts)) delete draft._id
    localStorage.setItem('persist:root', JSON.stringify(drafts))
  })
  await page.goto(list)
}

const health = { at: `/onboarding/form/children/add/health?leadId=${nadia}` }
const concern = { 'Name of health issue': 'Seizures', 'Actions to be performed': 'Stay calm' }
const sayYes = (page: Page) => page.getByRole('radio', { name: 'Yes' }).click()

export const writes: Writes = {
  'createLead: by a parent': {
    who: 'parent2',
    at: `${list}?leadId=${nadia}`,
    open: forgetLead,
    request: 'POST /leads',
    ...paying,
  },
  'updateLead: by a parent': { who: 'parent2', at: `${list}?leadId=${nadia}`, request: 'PUT /leads/*', ...paying },
  'uploadFile: of a child that is enrolled': {
    ...health,
    enter: sayYes,
    fill: concern,
    request: 'POST /attachment/upload',
    send: attach,
    isRepeatable: true,
  },
  'createHealthCategories: without an account': {
    ...health,
    async open(page) {
      await sayYes(page)
      await press(page, 'Add New')
    },
    fill: { ...concern, 'Category name': 'Bee stings' },
    request: 'POST /categories',
    send: 'Save',
  },
}

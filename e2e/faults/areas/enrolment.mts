import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { field, mailedLink, personId, press, type Screens, seen, type Writes } from '../describe.mts'

const nadia = idOf('lead of Nadia Schmid')
const profile = `/my-profile/${personId('parent2')}/children`

/** Has the device hold a form that is filled in, and that the school hasn't got yet. */
const fillIn = (form: string) => async (page: Page) => {
  await page.getByRole('heading', { name: 'Registration Form' }).waitFor()
  await page.evaluate(() => {
    const drafts = JSON.parse(localStorage.getItem('persist:root')!)
    for (const draft of Object.values<{ _id?: string }>(drafts)) delete draft._id
    localStorage.setItem('persist:root', JSON.stringify(drafts))
  })
  await page.goto(form)
}

/** Has the device hold one more child than the places that are paid, and a correction of these. */
const addSibling =
  (correction = {}) =>
  async (page: Page) => {
    await seen(page.getByRole('button', { name: 'Already Paid' })).waitFor()
    await page.evaluate(corrected => {
      const { visitor } = JSON.parse(localStorage.getItem('persist:root')!)
      const [{ _id, ...child }] = visitor.applicants_attributes
      const basic_profile = { ...child.basic_profile, first_name: 'Sascha' }
      visitor.applicants_attributes.push({ ...child, basic_profile, creation_id: 'sibling' })
      Object.assign(visitor.applicants_attributes[0].basic_profile, corrected)
      localStorage.setItem('persist:root', JSON.stringify({ visitor }))
    }, correction)
    await page.goto('/onboarding/form')
  }

async function openConfirmation(page: Page) {
  const confirmation = { email: 'rosa@example.test', first_name: 'Rosa', last_name: 'Lang' }
  const headers = { 'X-TENANT-ID': 'oakvane' }
  await page.request.post('/api/v1/confirmation_onboardings', { headers, data: { confirmation } })
  await page.goto(await mailedLink(page))
}

export const writes: Writes = {
  'createLead: by a family': {
    at: `/onboarding/form?leadId=${nadia}`,
    open: fillIn('/onboarding/form'),
    request: 'POST /leads',
    send: 'Pay Now',
    isRepeatable: true,
  },
  'createLead: by the office': {
    who: 'admin',
    at: `/leads/form?leadId=${nadia}`,
    open: fillIn('/leads/form'),
    request: 'POST /leads',
    send: 'Create Lead',
    isRepeatable: true,
  },
  'updateLead: by a family': {
    at: `/onboarding/form?leadId=${nadia}`,
    request: 'PUT /leads/*',
    send: 'Pay Now',
    isRepeatable: true,
  },
  'updateLead: after paying': {
    at: `/onboarding/form/children/add?leadId=${idOf('lead of Olga Petrova')}`,
    async open(page) {
      await field(page, 'First Name').fill('Wera')
      await press(page, 'Continue')
      await seen(page.getByRole('radio', { name: 'No', exact: true })).waitFor()
      await page.goto('/onboarding/form')
    },
    request: 'PUT /leads/*',
    send: 'Update',
    isRepeatable: true,
  },
  'updateLead: after paying, beside another child': {
    at: `/onboarding/form?leadId=${idOf('lead of Olga Petrova')}`,
    open: addSibling({ first_name: 'Wera' }),
    request: 'PUT /leads/*',
    next: 'POST /leads',
    send: 'Pay Now',
    isRepeatable: true,
  },
  'createLead: for the next child of a family that has paid': {
    at: `/onboarding/form?leadId=${idOf('lead of Olga Petrova')}`,
    open: addSibling(),
    request: 'POST /leads',
    send: 'Pay Now',
    isRepeatable: true,
  },
  'updateLead: by the office': {
    who: 'admin',
    at: `/leads/form?leadId=${nadia}`,
    request: 'PUT /leads/*',
    send: 'Update Lead',
    isRepeatable: true,
  },
  confirmEmail: {
    at: '/sign-in',
    open: openConfirmation,
    request: 'PUT /confirmation_onboardings/confirm',
    send: 'Confirm Email',
  },
}

const ofOffice = (path: string) => ({ who: 'admin', at: `/leads/form${path}?leadId=${nadia}` })
const ofFamily = (path: string) => ({ at: `/onboarding${path}?leadId=${nadia}` })
const ofParent = (path: string) => ({ who: 'parent2', at: profile + path })

export const screens: Screens = {
  'enrolment form': ofFamily('/form'),
  'enrolment form of the office': ofOffice(''),
  'enrolment form of the office, for a family': {
    who: 'admin',
    at: `/leads/form?init=true&userId=${personId('parent2')}`,
  },
  'enrolment, children': ofOffice('/children'),
  'enrolment, child': ofOffice('/children/add'),
  'enrolment, health': ofOffice('/children/add/health'),
  'enrolment, schedule': ofOffice('/children/add/schedules'),
  'enrolment, afternoons': {
    ...ofOffice('/children/add/schedules'),
    open: page => press(page, 'Add Afternoons and Extended Care'),
  },
  'enrolment, marital status': ofOffice('/parents/status'),
  'enrolment, parent': ofOffice('/parents/add'),
  'enrolment, second parent': ofOffice('/parents/add-another'),
  'enrolment, address': ofOffice('/parents/address'),
  'enrolment, pickups': ofOffice('/pickups'),
  'enrolment, pickup': ofOffice('/pickups/add'),
  'enrolment, welcome': { at: '/onboarding' },
  'enrolment, prices': { at: '/onboarding/pricing' },
  'enrolment, review': ofFamily('/form/review'),
  'enrolment, consents': ofFamily('/form/review/policy-and-waiver'),
  'enrolment, payment': ofFamily('/form/review/payment'),
  'another child': ofParent(''),
  'another child, general': ofParent('/add'),
  'another child, health': ofParent('/add/health'),
  'another child, schedule': ofParent('/add/schedules'),
  'confirmed address': { at: '/confirm-email?checkable=gone' },
}

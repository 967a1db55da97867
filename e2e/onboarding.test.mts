import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { openBrowser, openSchool, phone } from './school.mts'

openSchool()

const [nadia, olga] = ['Nadia Schmid', 'Olga Petrova'].map(name => idOf(`lead of ${name}`)) as [string, string]
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const thanks = (page: Page) => page.getByText('Your registration form has been submitted successfully')
const emptyForm = (page: Page) => page.getByRole('link', { name: 'Child’s Information, Add' })

/** The first parent of the form on this device. */
const firstParent = (page: Page) =>
  page.evaluate(() => {
    const { visitor } = JSON.parse(localStorage.getItem('persist:root')!)
    const { first_name, phone, email } = visitor.parents[0].basic_profile
    return [first_name, phone, email].join(' ')
  })

test('families read the prices first, and find in the form what a visit has told the school', async () => {
  const page = await openBrowser(phone)
  const broken = { status: 503, json: {} }
  await page.route('**/api/v1/config', route => route.fulfill(broken), { times: 1 })
  await page.goto('/onboarding')
  await page.getByRole('link', { name: 'Price List' }).click()
  await button(page, 'Try Again').click()
  const prices = page.getByRole('listitem')
  await prices.first().waitFor()
  assert.deepEqual(await prices.getByRole('heading').allInnerTexts(), [
    'Nido and Toddler',
    'Primary and Elementary',
    'Financial Policies',
  ])
  assert.match((await prices.first().getByRole('link').getAttribute('href'))!, /prices-toddler\.pdf$/)

  await page.goto(`/onboarding?tour_id=${idOf('tour of Lea Hofer')}`)
  await page.waitForURL('**/onboarding')
  assert.equal(await firstParent(page), 'Lea +41791112233 lea.hofer@example.test')
  // It is her form by now, whatever link comes next.
  await page.goto(`/onboarding?tour_id=${idOf('tour without a name')}`)
  await page.waitForURL('**/onboarding')
  assert.match(await firstParent(page), /^Lea /)
})

const consents = ['Photo Release', 'Health Waiver', 'General Terms and Conditions']

test('a family reviews what it has sent, agrees and pays, on whichever device; then the form is empty', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding/form?leadId=${nadia}`)
  await button(page, 'Pay Now').click()

  await page.route('**/leads/plan_cost', route => route.fulfill({ status: 500, json: {} }), { times: 1 })
  await page.getByRole('button', { name: 'Children Information' }).click()
  await page.getByRole('button', { name: 'Elin Schmid TODDLER (18 months to 3 years)' }).click()
  await button(page, 'Try Again').click()
  await page.getByText('TOTAL COST').first().waitFor()
  await button(page, 'Go back to listing').click()
  assert.equal(await page.getByRole('button', { name: 'Authorized Pick Ups' }).count(), 0)
  await button(page, 'Continue').click()

  for (const consent of consents.slice(1)) await page.getByRole('checkbox', { name: consent }).click()
  await button(page, 'Continue').click()
  await page.getByText('This field is required').waitFor()
  await page.getByRole('checkbox', { name: consents[0] }).click()
  await button(page, 'Continue').click()
  await button(page, 'Pay Now').click()
  await page.getByRole('heading', { name: 'CHF 600', exact: true }).waitFor()

  // It is paid on the tablet, where the page was opened by its address.
  const tablet = await openBrowser()
  await tablet.goto(page.url())
  await button(tablet, 'Pay Now').click()
  await tablet.getByRole('heading', { name: 'CHF 600', exact: true }).waitFor()
  const opened = tablet.waitForEvent('popup')
  await tablet.getByRole('dialog').getByRole('button', { name: 'Pay Now' }).click()
  await button(await opened, 'Pay').click()
  await button(tablet, 'Done').click()
  await thanks(tablet).waitFor()
  await tablet.waitForURL('**/onboarding')
  await tablet.getByRole('link', { name: 'Registration Form' }).click()
  await emptyForm(tablet).waitFor()

  // The phone still has the lead, which is done.
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await button(page, 'Already Paid').waitFor()
  await button(page, 'Go back').click()
  await thanks(page).waitFor()
  await emptyForm(page).waitFor()
})

test('the pages of a paid lead, which stay behind in the browser, take nothing from the next form', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding?tour_id=${idOf('tour of Lea Hofer')}`)
  await page.waitForURL('**/onboarding')
  await page.goto(`/onboarding/form/review?leadId=${olga}`)
  await button(page, 'Go On with It').click()
  await page.waitForURL('**/onboarding/form')
  assert.match(await firstParent(page), /^Lea /)
})

test('from a paid lead every way leads to a new form, and no page asks for money without a lead', async () => {
  const page = await openBrowser(phone)
  for (const leave of ['Cancel', 'Back']) {
    await page.goto(`/onboarding/form/review/payment?leadId=${olga}`)
    await button(page, 'Already Paid').waitFor()
    await button(page, leave).click()
    await emptyForm(page).waitFor()
  }
  for (const step of ['', '/policy-and-waiver', '/payment']) {
    await page.goto(`/onboarding/form/review${step}`)
    await page.waitForURL('**/onboarding/form')
  }
})

/*
 * Plays a family that corrects its enrolment form, and checks both what the pages show and what
 * the school then holds. Names and half-typed entries live in the browser until a button such as
 * Update or Pay Now sends them. The helpers therefore walk the pages, and `childrenOf` asks the
 * API for the result. The expectations rest on the seeded leads, whose ids are derived from the
 * parents' names.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { field, pick, press, seen } from './faults/describe.mts'
import { askAsNobody, openBrowser, openSchool, phone } from './school.mts'

openSchool()

const [nadia, olga] = ['Nadia Schmid', 'Olga Petrova'].map(name => idOf(`lead of ${name}`)) as [string, string]
const section = (page: Page, name: string) => page.getByRole('link', { name })
const button = (page: Page, name: string) => seen(page.getByRole('button', { name, exact: true }))

/**
 * Takes the child's full name to find the button, but only the first name to type. The closing
 * wait for the "No" choice shows that the next step has opened, so a caller that navigates right
 * away doesn't leave before the name has been accepted.
 */
async function rename(page: Page, child: string, name: string) {
  await section(page, 'Child’s Information').click()
  await press(page, `Edit ${child}`)
  await field(page, 'First Name').fill(name)
  await press(page, 'Continue')
  await seen(page.getByRole('radio', { name: 'No', exact: true })).waitFor()
}

const childrenOf = async (id: string) => (await askAsNobody(`GET /leads/${id}`)).lead.applicants_attributes

test('whoever has paid corrects a name, is told that the school lacks it, and sends it', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding/form?leadId=${olga}`)
  await button(page, 'Already Paid').waitFor()
  await rename(page, 'Vera Petrova', 'Wera')
  // The health concern is typed but not saved, which makes it the unfinished entry that Update
  // asks about further down.
  await page.goto('/onboarding/form/children/add/health?studentIndex=0')
  await page.getByRole('radio', { name: 'Yes', exact: true }).click()
  await field(page, 'Name of health issue').fill('Bees')
  // The app is closed, and opened where families begin.
  await page.goto('/onboarding/form')
  await page.getByText('The school doesn’t have your latest changes yet').waitFor()
  await press(page, 'Update')
  await page.getByText('Send it without what was typed').waitFor()
  await page.getByText('Health Concerns: Wera Petrova').waitFor()
  await press(page, 'Discard Changes')
  await page.getByText('Updated successfully').waitFor()
  await button(page, 'Already Paid').waitFor()
  // Discarding dropped the unfinished health entry alone: the rename made before it still has to
  // arrive.
  assert.equal((await childrenOf(olga))[0].basic_profile.first_name, 'Wera')
})

test('a second device shows what was corrected on the first, and doesn’t write the old back', async () => {
  const [first, second] = [await openBrowser(phone), await openBrowser(phone)]
  // Both devices must have shown the old names before the rename, or the second would have nothing
  // old to write back.
  for (const page of [second, first]) {
    await page.goto(`/onboarding/form?leadId=${nadia}`)
    await page.getByText('Elin Schmid, Tara Schmid').waitFor()
  }
  await rename(first, 'Elin Schmid', 'Elina')
  await first.goto('/onboarding/form')
  // Pay Now carries the rename to the school. The second device can learn of it only after that,
  // hence the wait for the review page before the reload.
  await press(first, 'Pay Now')
  await first.waitForURL('**/review?*')

  await second.reload()
  await second.getByText('Elina Schmid, Tara Schmid').waitFor()
  await press(second, 'Pay Now')
  await second.waitForURL('**/review?*')
  assert.equal((await childrenOf(nadia))[0].basic_profile.first_name, 'Elina')
})

test('a half-filled page is there again after a look at another, until somebody cancels', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form')
  await section(page, 'Parental Information, Add').click()
  await press(page, 'Continue')
  await field(page, 'First name').fill('Samira')
  await pick(page, 'Relation', 'Mother')
  await press(page, 'Go back')
  await press(page, 'Continue')
  await page.getByText('What you typed earlier is still here').waitFor()
  assert.equal(await field(page, 'First name').inputValue(), 'Samira')
  await press(page, 'Cancel')
  await section(page, 'Parental Information, Add').click()
  await press(page, 'Continue')
  assert.equal(await field(page, 'First name').inputValue(), '')
})

test('what was typed about a second parent goes with that parent, and nobody is asked about it', async () => {
  const page = await openBrowser(phone)
  const open = (step: string) => page.goto(`/onboarding/form/parents/${step}?leadId=${nadia}`)
  // Flips the switch whatever its position, so the first and third calls end in the same state and
  // the second in the opposite one.
  const toggleMarried = async () => {
    await open('status')
    await page.getByRole('switch', { name: 'Married' }).click()
    await press(page, 'Continue')
    await field(page, 'Workplace').waitFor()
  }
  // Reaching the review page is itself a check: a question about unsent text would hold the page
  // back and let the wait run out.
  const send = async () => {
    await open('address')
    await page.getByRole('checkbox').click()
    await press(page, 'Save')
    await press(page, 'Pay Now')
    await page.waitForURL('**/review?*')
  }
  await toggleMarried()
  await open('add-another')
  await pick(page, 'Relation', 'Father')
  await press(page, 'Skip')
  await send()

  await open('add-another')
  // "Otto" is left without pressing any button, so it exists only as typed text when the status
  // changes.
  await field(page, 'First name').fill('Otto')
  await toggleMarried()
  await send()
  await toggleMarried()
  await open('add-another')
  assert.equal(await field(page, 'First name').inputValue(), '')
})

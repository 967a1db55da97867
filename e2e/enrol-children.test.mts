import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { desk, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const nadia = idOf('lead of Nadia Schmid')
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).filter({ visible: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const card = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })

/** Chooses a day by keys, from the one on which the calendar opens. */
async function turnTo(page: Page, name: string, key: string, times: number) {
  await page.getByRole('combobox', { name, exact: true }).press('Enter')
  await page.getByRole('dialog', { name }).getByRole('gridcell').first().waitFor()
  for (let i = 0; i < times; i++) await page.keyboard.press(key)
  await page.keyboard.press('Enter')
  await page.keyboard.press('Tab')
  await button(page, 'OKAY').press('Enter')
}

async function fillIn(page: Page, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) await field(page, name).fill(text)
}

const home = { Street: 'Seestrasse', 'Street No': '4', 'Zip Code': '8800', City: 'Thalwil' }

test('a family of the school registers its next child on a phone, and pays for the place once', async () => {
  const page = await openBrowser(phone)
  const writes: string[] = []
  page.on('request', request => {
    const { pathname } = new URL(request.url())
    if (/\/leads(\/\w{24})?$/.test(pathname) && request.method() !== 'GET') writes.push(request.method())
  })
  await signIn(page, 'parent2')
  await page.getByRole('heading', { name: 'My Child' }).waitFor()
  const list = `/my-profile/${idOf('parent2@oakvane.test')}/children`
  await page.goto(list)
  await button(page, 'Register').click()
  await fillIn(page, { 'First Name': 'Nils', 'Last Name': 'Keller', ...home })
  await turnTo(page, 'Date of birth', 'PageUp', 20)
  await card(page, 'Boy').click()
  await turnTo(page, 'Date', 'ArrowRight', 1)
  await button(page, 'Continue').click()
  await card(page, 'No').waitFor()
  await button(page, 'Continue').click()
  await card(page, '5 Mornings').click()
  await page.getByText('Friday').waitFor()
  assert.equal(await page.getByRole('listitem').filter({ hasText: 'day8:00am - 12:00pm' }).count(), 5)
  await button(page, 'Save').click()
  await button(page, 'Edit Nils Keller').waitFor()
  await page.getByText('Third Child').waitFor()

  const sheet = page.getByRole('dialog')
  await button(page, 'Pay Now').click()
  await sheet.getByText('CHF 300').waitFor()
  await sheet.getByRole('button', { name: 'Cancel' }).click()
  await button(page, 'Pay Now').click()
  const opened = page.waitForEvent('popup')
  await sheet.getByRole('button', { name: 'Pay Now' }).click()
  await (await opened).getByRole('button', { name: 'Pay' }).click()
  await sheet.getByText('Payment Successful!').waitFor()
  assert.deepEqual(writes, ['POST', 'PUT'])
  await button(page, 'Done').click()
  await page.getByText('Your registration form has been submitted successfully').waitFor()
  await page.waitForURL('**/my-child')

  await page.goBack()
  await page.waitForURL(`**${list}`)
  await page.getByText('Second Child').waitFor()
})

test('care fits the dates of a child; whoever gives up the form loses nothing, and brings no child back', async () => {
  const page = await openBrowser(desk)
  await page.goto(`/onboarding/form/children?leadId=${nadia}`)
  await button(page, 'Edit Elin Schmid').click()
  await turnTo(page, 'Date of birth', 'PageDown', 21)
  await button(page, 'Continue').click()
  await page.getByText('The school takes children from 3 months').waitFor()
  await turnTo(page, 'Date of birth', 'PageUp', 45)
  await button(page, 'Continue').click()
  await button(page, 'Continue').click()
  await card(page, '4 Mornings').waitFor()
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
  await isOff(button(page, 'Save'))
  await button(page, 'Cancel').click()
  await button(page, 'Edit Tara Schmid').waitFor()
  assert.equal(await button(page, 'Register').count(), 0)

  // The school takes its time, and the family goes on meanwhile.
  let answer = () => {}
  const late = new Promise<void>(resolve => {
    answer = resolve
  })
  await page.route('**/leads/my_plan*', async route => {
    await late
    await route.continue()
  })
  for (const [child, name] of [
    ['Elin Schmid', 'Elina'],
    ['Tara Schmid', 'Tamara'],
  ] as const) {
    await button(page, `Edit ${child}`).click()
    await fillIn(page, { 'First Name': name, 'Last Name': '' })
    await button(page, 'Cancel').click()
  }
  await button(page, 'Delete Elin Schmid').click()
  await button(page, /yes, i/i).click()
  await button(page, 'Edit Elin Schmid').waitFor({ state: 'detached' })
  answer()
  await button(page, 'Edit Tamara Schmid').waitFor()
  assert.equal(await button(page, /^Edit/).count(), 1)
})

test('a family tells of two health concerns, changes its mind twice, and finds them again with their files', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding/form/children/add/health?leadId=${nadia}&studentIndex=1`)
  await card(page, 'Yes').click()
  await field(page, 'Name of health issue').fill('Seizures')
  await page.getByText('Choose file').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Browse').click()
  await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  await page.getByText('Attachment 1').waitFor()
  await button(page, 'Add health concern').click()
  assert.equal(await button(page, 'Add health concern').count(), 0)
  await field(page, 'Name of health issue').last().fill('Bees')
  // What is missing can't be folded away.
  await button(page, 'Seizures').click()
  await button(page, 'Continue').click()
  await page.getByText('This field is required').nth(1).waitFor()
  for (const place of [0, 1]) await page.getByRole('checkbox', { name: 'Nuts' }).nth(place).click()

  await card(page, 'No').click()
  await card(page, 'Yes').click()
  await button(page, 'Bees').waitFor()
  await page.getByText('Attachment 1').waitFor()
  await button(page, 'Delete Seizures').click()
  await field(page, 'Actions to be performed').fill('Call <144>')
  await button(page, 'Continue').click()
  await card(page, '4 Mornings').waitFor()
  await button(page, 'Go back').click()
  assert.equal(await field(page, 'Name of health issue').inputValue(), 'Bees')
  assert.equal(await field(page, 'Actions to be performed').inputValue(), 'Call <144>')
})

test('the office enters a child and its plan without touching the mouse', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'admin')
  await page.getByRole('heading', { level: 1 }).waitFor()
  await page.goto(`/leads/form/children?leadId=${nadia}`)
  const { keyboard } = page
  const focused = () => page.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent)
  /** Goes on to what has that name, within a few steps. */
  async function tabTo(name: string, most = 12) {
    for (let i = 0; i < most; i++) {
      if ((await focused())?.trim() === name) return
      await keyboard.press('Tab')
    }
    assert.fail(`${name} is out of reach: ${await focused()}`)
  }
  await button(page, 'Register').press('Enter')
  await field(page, 'First Name').waitFor()
  await keyboard.type('Ida')
  await keyboard.press('Tab')
  await keyboard.type('Schmid')
  await turnTo(page, 'Date of birth', 'PageUp', 40)
  await keyboard.press('Tab')
  await keyboard.press('Space')
  for (const text of Object.values(home)) {
    await keyboard.press('Tab')
    await keyboard.type(text)
  }
  await turnTo(page, 'Date', 'ArrowRight', 3)
  await keyboard.press('Tab')
  await tabTo('Continue')
  await keyboard.press('Enter')
  await card(page, 'No').waitFor()
  await tabTo('Continue')
  await keyboard.press('Enter')
  await card(page, '4 Mornings').waitFor()
  await tabTo('4 Mornings', 20)
  await keyboard.press('Space')
  await tabTo('Add Afternoons and Extended Care')
  await keyboard.press('Enter')
  await page.getByText('3 Afternoons').waitFor()
  await tabTo('1 - 4 Afternoons12:00pm - 5:00pm | 210 CHF', 20)
  await keyboard.press('Space')
  await tabTo('Tuesday')
  await keyboard.press('Space')
  await tabTo('Save', 20)
  await keyboard.press('Enter')
  await page.getByText('8:00am - 5:00pm').waitFor()
  await tabTo('Save', 20)
  await keyboard.press('Enter')
  await button(page, 'Edit Ida Schmid').waitFor()
})

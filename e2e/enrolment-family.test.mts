/*
 * Walks through the parent, pickup and discount steps of the enrolment form, including the moments
 * when a request fails or is answered late. Progress is read from the overview links, whose names
 * end in Add, Continue or Edit depending on how far a section has come. Failures are staged by
 * intercepting single requests in the browser; lifting the interception and repeating the same
 * press then shows that nothing typed was lost. Mails are read from the sandbox's own outbox.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { field, pick, press } from './faults/describe.mts'
import { chooseFile, desk, drawPhoto, isOff, openBrowser, openSchool, phone, site } from './school.mts'

openSchool()

async function fill(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text)
}

async function enterParent(page: Page, name: string, relation: string, number: string) {
  await fill(page, { 'First name': name, 'Last name': 'Lang', Email: `${name}@example.test`, 'Phone Number': number })
  await pick(page, 'Relation', relation)
  await pick(page, 'Sex', relation === 'Mother' ? 'Female' : 'Male')
}

/** The mails that ask for a confirmation. */
async function readMails() {
  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  // Other mails may share the outbox, so the link inside the text decides which ones count.
  return mails.filter(({ text }) => text.includes('/confirm-email'))
}
const section = (page: Page, name: string) => page.getByRole('link', { name }).waitFor()

test('two parents are entered, and the address counts once both have confirmed their e-mails', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form/parents/status')
  await page.getByText('Single', { exact: true }).click()
  await page.getByRole('radio', { name: 'Divorced' }).click()
  await press(page, 'Continue')
  await enterParent(page, 'rosa', 'Mother', '791234567')
  await press(page, 'Continue')

  await page.getByRole('button', { name: 'Skip' }).waitFor()
  // The same name and the same number as the first parent, this time with spaces: "79 123 45 67"
  // has to be recognised as 791234567.
  await enterParent(page, 'rosa', 'Father', '79 123 45 67')
  await press(page, 'Continue')
  await page.getByText('This email is already taken').waitFor()
  await page.getByText('This number is already taken').waitFor()
  // Both clashes are reported together, and correcting these two fields is enough to go on; the
  // rest of the entry stays filled.
  await fill(page, { Email: 'max@example.test', 'Phone Number': '791234568' })
  await press(page, 'Continue')

  await fill(page, { Street: 'Lindenweg', 'Street No': '12', 'Zip Code': '8800', City: 'Thalwil' })
  await pick(page, 'Email Address', 'max@example.test')
  await page.getByRole('checkbox').click()
  // With the lookup cut off, the page must say that it couldn't find out, which differs from
  // saying that the address is unconfirmed. Once the route is lifted, the same Save gets the real
  // answer.
  await page.route('**/validate?*', route => route.abort())
  await press(page, 'Save')
  await page.getByText('couldn’t find out whether your email is confirmed').waitFor()
  await page.unroute('**/validate?*')
  await press(page, 'Save')
  await page.getByText('Unconfirmed email: rosa@example.test, max@example.test').waitFor()

  // The app is closed while they read their mails.
  const mails = await readMails()
  // One mail per parent, in the order of entry. The refused attempt and the repeated Save have
  // added none.
  assert.deepEqual(
    mails.map(({ to }) => to),
    ['rosa@example.test', 'max@example.test'],
  )
  for (const { text } of mails) {
    // The whole text of such a mail is the link, so it can be opened as it is.
    await page.goto(text)
    await press(page, 'Confirm Email')
    await page.getByText('successfully confirmed').waitFor()
  }
  await page.goto('/onboarding/form')
  await section(page, 'Parental Information, Add')
  // Confirming the mails doesn't finish the section by itself: the link still says Add until the
  // address, kept since before, is saved once more.
  await page.goto('/onboarding/form/parents/address')
  assert.equal(await field(page, 'City').inputValue(), 'Thalwil')
  await press(page, 'Save')
  await section(page, 'Parental Information, Edit')

  // Alone, the first parent has to say again where the invoices go.
  await page.goto('/onboarding/form/parents/status')
  await page.getByRole('radio', { name: 'Widowed' }).click()
  await press(page, 'Continue')
  // The first press leaves the status, the second the first parent. No second parent is asked for,
  // so the address comes next.
  await press(page, 'Continue')
  assert.equal(await page.getByRole('combobox', { name: 'Email Address' }).inputValue(), 'rosa@example.test')
  assert.equal((await readMails()).length, 2)
  await press(page, 'Cancel')
  await section(page, 'Parental Information, Continue')
})

test('a parent with an account corrects the own record, and a mail that can’t be sent loses nothing', async () => {
  const page = await openBrowser(desk)
  await page.goto(`/onboarding/form/parents/add?leadId=${idOf('lead of Ursina Tschudi')}`)
  // The workplace changes but the e-mail doesn't, so no confirmation may be sent.
  await fill(page, { Workplace: 'Bakery' })
  await press(page, 'Continue')
  await page.getByRole('button', { name: 'Skip' }).waitFor()
  assert.deepEqual(await readMails(), [])

  await press(page, 'Go back')
  // The page of the second parent has an Email field as well. Without waiting for its Skip button
  // to go, the next text could land in the wrong form.
  await page.getByRole('button', { name: 'Skip' }).waitFor({ state: 'hidden' })
  await fill(page, { Email: 'ursina@example.test' })
  await page.route('**/confirmation_onboardings', route => route.fulfill({ status: 422, json: {} }))
  await press(page, 'Continue')
  await page.getByRole('alert').waitFor()
  // The reload proves that the new address was kept although its mail failed; the next Continue
  // then tries again.
  await page.reload()
  assert.equal(await field(page, 'Email').inputValue(), 'ursina@example.test')
  await page.unroute('**/confirmation_onboardings')
  await press(page, 'Continue')
  await press(page, 'Skip')
  await page.getByText('We would like to know your address').waitFor()
})

test('a pickup person has a photo, and one that was only begun holds the form back', async () => {
  const page = await openBrowser(phone)
  // The index points past the end of an empty list, and the page has to offer Register all the
  // same.
  await page.goto('/onboarding/form/pickups/add?pickerIndex=3')
  await press(page, 'Register')
  await press(page, 'Cancel')
  await page.getByRole('link', { name: 'Authorized Pick Ups, Continue' }).click()
  // A person who is only begun blocks the next one: the entry must be finished or deleted first.
  assert.equal(await page.getByRole('button', { name: 'Register' }).count(), 0)
  await press(page, 'Edit Authorized Pick Up 1')

  const photo = await drawPhoto(page)
  await chooseFile(page, 'Upload a photo', photo)
  await page.getByRole('button', { name: 'Remove avatar' }).waitFor()
  // This upload fails and the route stays in place, so the photo found after saving can only be
  // the first one.
  await page.route('**/attachment/upload', route => route.fulfill({ status: 422, json: {} }))
  await chooseFile(page, 'Change the photo', photo)
  await page.getByRole('alert').waitFor()
  await fill(page, { 'First Name': 'Elsbeth', 'Last Name': 'Lang', 'Phone Number': '791234569' })
  // This address belongs to an existing account, so the clash is found beyond the form's own
  // entries.
  await fill(page, { Email: 'parent@oakvane.test' })
  await pick(page, 'Relation', 'Extended Family')
  await press(page, 'Continue')
  await page.getByText('This email is already taken').waitFor()
  await fill(page, { Email: 'elsbeth@example.test' })
  await press(page, 'Continue')

  await page.getByText('Elsbeth Lang').waitFor()
  await press(page, 'Edit Elsbeth Lang')
  await page.getByRole('button', { name: 'Remove avatar' }).waitFor()
  await press(page, 'Continue')
  await press(page, 'Next')
  await page.getByRole('link', { name: 'Authorized Pick Ups, Edit' }).click()
  await press(page, 'Delete Elsbeth Lang')
  await press(page, /^yes/i)
  await press(page, 'Skip')
  await section(page, 'Authorized Pick Ups, Add')
})

test('a discount code counts only with the school’s answer to that very code', async () => {
  const page = await openBrowser(desk)
  await page.goto('/onboarding/form')
  await press(page, 'Apply Staff Benefits')
  const redeem = page.getByRole('button', { name: 'Redeem' })
  const half = page.getByText('50% off on tuition fees')

  // The executor of a promise runs at once, so `answerLate` is already the real release when the
  // route is set up. The empty function merely satisfies the compiler until then.
  let answerLate = () => {}
  const isTime = new Promise<void>(resolve => {
    answerLate = resolve
  })
  await page.route('**/GRACE-50/*', route => isTime.then(() => route.continue()))
  await fill(page, { 'Discount Code': 'GRACE-50' })
  await fill(page, { 'Discount Code': 'ANA-0' })
  await page.getByText('This code is invalid').waitFor()
  // The wait is set up before the answer is released, as a response that came earlier would be
  // missed.
  const isAnswered = page.waitForResponse('**/GRACE-50/*')
  answerLate()
  await isAnswered
  // The answer for GRACE-50 arrives while ANA-0 stands in the field, so its 50% must not appear
  // and Redeem stays off.
  assert.equal(await half.count(), 0)
  await isOff(redeem)

  await page.route('**/LIVIA-100/*', route => route.abort())
  await fill(page, { 'Discount Code': 'LIVIA-100' })
  await page.getByText('This code couldn’t be checked').waitFor()
  // An unchecked code leaves Redeem usable, but pressing it leads to the same message and not to a
  // discount.
  await redeem.click()
  await page.getByText('This code couldn’t be checked').waitFor()
  // As the keyboard of a phone writes it.
  await fill(page, { 'Discount Code': 'Grace-50 ' })
  await half.waitFor()
  await redeem.click()
  await page.getByText('Applied Code: Grace-50 (50% off on tuition fees)').waitFor()
})

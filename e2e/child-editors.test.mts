import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Request, Route } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { choosePhoto, desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Opens an editor as a parent does, from the page that shows what it changes. */
async function openEditor(child: string, subject: 'Basic Information' | 'Authorized Pickups', window = phone) {
  const page = await openBrowser(window)
  const writes: Request[] = []
  page.on('request', request => {
    if (['PUT', 'POST', 'DELETE'].includes(request.method())) writes.push(request)
  })
  await signIn(page, 'parent')
  await page.getByRole('link', { name: `${child} Brunner` }).waitFor()
  const path = `/my-child/${idOf(`${child} Brunner of parent@oakvane.test`)}/general`
  // On a large screen only addresses lead to the editors.
  await page.goto(window === desk ? `${path}?mode=edit-picker` : path)
  if (window === phone) await page.getByRole('link', { name: `Edit ${subject}` }).click()
  await page.getByRole('button', { name: 'Cancel' }).waitFor()
  writes.length = 0
  return { page, writes }
}

const write = (page: Page, field: string, text: string) => page.getByRole('textbox', { name: field }).fill(text)
const press = (page: Page, button: string) => page.getByRole('button', { name: button, exact: true }).click()
/** The page that the editor was opened from still lies below, unseen. */
const read = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true })
const choose = async (page: Page, field: string, option: string) => {
  await page.getByRole('combobox', { name: field }).press('Enter')
  await page.getByRole('option', { name: option, exact: true }).click()
}

test('what a parent types about a child outlives a new photo and a refused save, and is there after the next', async () => {
  const { page, writes } = await openEditor('Ida', 'Basic Information')
  await write(page, 'First Name', '')
  await press(page, 'Save')
  await page.getByText('This field is required').waitFor()
  assert.equal(writes.length, 0)

  await write(page, 'First Name', 'Iduna')
  await choosePhoto(page, 'Change photo of Ida')
  await page.getByText('Student profile has been updated successfully').waitFor()
  const { avatar, ...before } = writes.at(-1)!.postDataJSON().child.basic_profile

  await page.getByRole('button', { name: 'Search language' }).click()
  await page.getByRole('option', { name: 'French' }).click()
  await page.getByRole('button', { name: 'Remove German' }).last().click()
  await page.keyboard.press('Escape')

  const meetSave = (meet: (route: Route) => Promise<void>) =>
    page.route('**/children/*', route => (route.request().method() === 'PUT' ? meet(route) : route.fallback()))
  await meetSave(route => route.fulfill({ status: 422, json: {} }))
  await press(page, 'Save')
  await page.getByRole('alert').getByText('Failed to update student profile').waitFor()
  assert.equal(await page.getByRole('textbox', { name: 'First Name' }).inputValue(), 'Iduna')
  await page.unroute('**/children/*')

  // The school gets the next one, and its answer is lost on the way: nobody has to press again.
  await meetSave(async route => {
    await route.fetch()
    await route.abort()
    await page.unroute('**/children/*')
  })
  await press(page, 'Save')
  await page.getByText('The school’s answer is missing').waitFor()
  await page.getByRole('heading', { name: 'Iduna Brunner' }).waitFor()
  await read(page, 'English, French').waitFor()
  const saved = writes.at(-1)!.postDataJSON().child.basic_profile
  assert.deepEqual(saved, { ...before, avatar, first_name: 'Iduna', languages: ['English', 'French'] })
})

test('another diet is said to count later, to those who have ordered lunches', async () => {
  const hint = /meal type will change to Gluten Free with effect only from/
  const { page } = await openEditor('Lena', 'Basic Information')
  await choose(page, 'Catered Lunch', 'Gluten-Free')
  await page.getByText(hint).waitFor()
  await choose(page, 'Catered Lunch', 'Non-Vegetarian')
  await page.getByText(hint).waitFor({ state: 'detached' })
})

test('a parent invites a pickup person, mends the phone number and removes the person again', async () => {
  const { page, writes } = await openEditor('Lena', 'Authorized Pickups')
  await press(page, 'Add New Pickup')
  assert.equal(await page.getByRole('button', { name: 'Add New Pickup' }).count(), 0)
  await write(page, 'First Name', 'Rosa')
  await write(page, 'Last Name', 'Meier')
  await choose(page, 'Relationship', 'Family Friend')
  await write(page, 'Phone Number', '79 123')
  await write(page, 'Email', 'teacher@oakvane.test')
  await press(page, 'Add')
  await page.getByText('This email is already taken').waitFor()
  await page.getByText('The phone number is invalid').waitFor()
  assert.equal(writes.length, 0)

  await write(page, 'Phone Number', '79 123 45 67')
  await write(page, 'Email', 'rosa@example.test')
  await press(page, 'Add')
  await read(page, 'Rosa Meier (Family Friend)').waitFor()
  await read(page, '+41 79 123 45 67').waitFor()

  await page.getByRole('link', { name: 'Edit Authorized Pickups' }).click()
  await press(page, 'Edit Rosa Meier')
  assert.equal(await page.getByRole('textbox', { name: 'Email' }).count(), 0)
  await write(page, 'Phone Number', '79 123 45 68')
  await press(page, 'Save')
  await read(page, '+41 79 123 45 68').waitFor()
  const { _id, email, profile_attributes } = writes.at(-1)!.postDataJSON().user
  assert.equal(email, 'rosa@example.test')
  // What the form has no field for travels back.
  assert.match(profile_attributes.attendance_pin_code, /^\d{6}$/)

  await page.getByRole('link', { name: 'Edit Authorized Pickups' }).click()
  await press(page, 'Delete Rosa Meier')
  await press(page, 'Yes, I’m Sure')
  await read(page, 'Second Authorized Pickup').waitFor()
  assert.equal(await read(page, /Rosa Meier/).count(), 0)
  assert.ok(writes.at(-1)!.url().endsWith(`/users/${_id}`))
  await read(page, 'Elsbeth Brunner').waitFor()
})

test('by keyboard the focus follows the row that opens, returns when it closes, and goes on once it is saved', async () => {
  const { page } = await openEditor('Lena', 'Authorized Pickups', desk)
  const focused = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))
  await page.getByRole('button', { name: 'Edit Elsbeth Brunner' }).press('Enter')
  assert.equal(await focused(), 'First Name')
  await page.keyboard.type('Elsa')
  await page.getByRole('button', { name: 'Edit Hans Brunner' }).press('Enter')
  assert.equal(await focused(), 'First Name')

  // What was typed in the first row is still there, until a row is cancelled.
  await page.getByRole('button', { name: /^Edit Els/ }).press('Enter')
  assert.match(await page.getByRole('textbox', { name: 'First Name' }).inputValue(), /Elsa/)
  await page.getByRole('group', { name: /^Els/ }).getByRole('button', { name: 'Cancel' }).press('Enter')
  assert.equal(await focused(), 'Edit Elsbeth Brunner')

  await page.getByRole('button', { name: 'Add New Pickup' }).press('Enter')
  await page.getByRole('group', { name: /^New/ }).getByRole('button', { name: 'Cancel' }).press('Enter')
  await page.getByRole('button', { name: 'Add New Pickup' }).waitFor()
  assert.match((await page.evaluate(() => document.activeElement?.textContent)) ?? '', /Add New Pickup/)

  // Once it is saved, people go on at the heading of what follows.
  await page.getByRole('button', { name: 'Edit Elsbeth Brunner' }).press('Enter')
  await page.keyboard.type('Elsa')
  await page.keyboard.press('Enter')
  await page.waitForFunction(() => document.activeElement?.matches('h1'))
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const record = '**/api/v1/children/*'

async function openHealth(child: string, window = phone) {
  const page = await openBrowser(window)
  await signIn(page, 'parent')
  await page.getByRole('link', { name: child }).click()
  await page.getByRole('link', { name: 'Health' }).click()
  await page.getByRole('heading', { name: child }).last().waitFor()
  return page
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const chip = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true })
const names = async (page: Page) => page.getByTestId('healthCategoryChip').allTextContents()
const toast = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text }).last().waitFor()

/** The list that the next save sends. */
const nextList = async (page: Page) => {
  const request = await page.waitForRequest(request => request.method() === 'PUT')
  return request.postDataJSON().child.health_profiles
}

test('a parent writes down a concern with a new category and a file, changes it and takes it back', async () => {
  const page = await openHealth('Moritz Brunner')
  await page.getByText('No health concerns have been added yet.').waitFor()
  await press(page, 'Add health concern')
  await press(page, 'Add')
  await page.getByText('This field is required').nth(2).waitFor()

  // Hidden choices stay chosen, also while categories come and go before them.
  assert.deepEqual(await names(page), ['Nuts', 'Gluten', 'Lactose'])
  await press(page, 'Show all ...')
  await chip(page, 'Epilepsy').click()
  await press(page, 'Show Less')
  await chip(page, 'Nuts').click()
  await press(page, 'Add New')
  await page.getByRole('textbox', { name: 'Category name' }).fill('Bee stings')
  await page.keyboard.press('Enter')
  await chip(page, 'Bee stings').click()
  assert.deepEqual(await names(page), ['Bee stings', 'Nuts', 'Gluten'])
  await press(page, 'Delete Bee stings')
  await press(page, 'Yes, I’m Sure')
  await chip(page, 'Bee stings').waitFor({ state: 'detached' })
  assert.equal(await chip(page, 'Nuts').isChecked(), true)

  await page.getByRole('textbox', { name: 'Name of health issue' }).fill('Seizures')
  await page.getByRole('textbox', { name: 'Actions to be performed' }).fill('Stay calm <see plan>\nCall 144')
  // A concern that is saved while its file is on the way would go without it.
  const upload = new Promise<Route>(done => page.route('**/attachment/upload', done))
  await page.getByText('Choose file').click()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Browse')
  await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  await page.locator('[data-testid=saveBtn][aria-busy=true]').waitFor()
  await (await upload).continue()
  await page.getByText('Attachment 1').waitFor()

  // A refused save keeps what was typed.
  await page.route(record, route =>
    route.request().method() === 'PUT' ? route.fulfill({ json: { done: false } }) : route.fallback(),
  )
  await press(page, 'Add')
  await toast(page, 'Failed to update student profile')
  await page.unroute(record)
  const added = nextList(page)
  await press(page, 'Add')
  assert.deepEqual((await added)[0].categories, ['epilepsy', 'nuts'])
  await page.getByRole('heading', { name: 'Seizures' }).waitFor()
  await page.reload()
  await page.getByText('Stay calm <see plan>\nCall 144').waitFor()
  await page.getByRole('link', { name: 'Download plan.pdf' }).waitFor()

  await press(page, 'Edit Seizures')
  await press(page, 'Remove Attachment 1')
  await chip(page, 'Nuts').click()
  await press(page, 'Save')
  await page.getByRole('link', { name: 'Download plan.pdf' }).waitFor({ state: 'detached' })
  assert.equal(await page.getByText('Nuts').count(), 0)

  await press(page, 'Delete Seizures')
  await press(page, 'Yes, I’m Sure')
  await page.getByText('No health concerns have been added yet.').waitFor()
})

test('two concerns are read at a glance, and the change of one sends the other along as it was', async () => {
  const page = await openHealth('Ida Brunner', desk)
  await page.getByText('Give two drops of the antihistamine at once, then call 144.').waitFor()
  assert.equal(await page.getByRole('button', { name: 'Add health concern' }).count(), 0)

  const ida = idOf('Ida Brunner of parent@oakvane.test')
  const [nuts, gluten] = (await askSchool(page, `/children/${ida}`)).child.health_profiles
  await page.route(record, route =>
    route.request().method() === 'PUT' ? route.fulfill({ json: { done: true } }) : route.fallback(),
  )
  await press(page, 'Edit Nut allergy')
  await page.getByRole('textbox', { name: 'Name of health issue' }).fill('Peanut allergy')
  const sent = nextList(page)
  await page.keyboard.press('Enter')
  assert.deepEqual(await sent, [{ ...nuts, name: 'Peanut allergy' }, gluten])
})

test('nothing can be changed before the child is there, and a failed load is tried again', async () => {
  const page = await openHealth('Ida Brunner')
  await page.route(record, route => route.fulfill({ status: 500 }))
  // The address follows a moment after the page.
  await page.waitForURL('**/health?*')
  await page.reload()
  await page.getByText('Oops!').waitFor()
  assert.equal(await page.getByRole('button', { name: /health concern/ }).count(), 0)
  await page.unroute(record)
  await press(page, 'Try Again')
  await page.getByRole('button', { name: 'Edit Nut allergy' }).waitFor()
})

test('of two concerns that are deleted at once neither comes back', async () => {
  const page = await openHealth('Ida Brunner')
  let release = () => {}
  const isReleased = new Promise<void>(done => {
    release = done
  })
  await page.route(record, route =>
    route.request().method() === 'PUT' ? isReleased.then(() => route.fallback()) : route.fallback(),
  )
  await press(page, 'Delete Nut allergy')
  await press(page, 'Yes, I’m Sure')
  await press(page, 'No, Go Back')
  await press(page, 'Delete Coeliac disease')
  await press(page, 'Yes, I’m Sure')
  release()
  await page.getByText('No health concerns have been added yet.').waitFor()
  await page.reload()
  await page.getByText('No health concerns have been added yet.').waitFor()
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { choosePhoto, desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const idOfBrunner = (name: string) => idOf(`${name} Brunner of parent@oakvane.test`)

/** Signs in and, once the children are there, goes to a page of one of them. */
async function openChild(person: string, path = '', window = phone) {
  const page = await openBrowser(window)
  await signIn(page, person)
  await page.getByRole('link', { name: 'Lena Brunner' }).waitFor()
  if (path) await page.goto(`/my-child/${path}`)
  return page
}

const heading = (page: Page, name: string) => page.getByRole('heading', { level: 1, name, exact: true })

test('a card leads to its child, and the badges on it to what they mark', async () => {
  const page = await openChild('parent')
  const cards = await page.getByRole('main').getByRole('listitem').getByRole('heading').allTextContents()
  assert.deepEqual(cards, ['Lena Brunner', 'Nils Brunner', 'Ida Brunner', 'Moritz Brunner'])

  await page.getByRole('button', { name: 'Health Concerns: Ida Brunner' }).click()
  await page.getByRole('dialog').getByText('Nuts,Gluten,Lactose').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Acorn Maple' }).click()
  assert.equal(await page.getByRole('dialog').getByRole('listitem').count(), 3)
  await page.keyboard.press('Escape')
  await heading(page, 'My Child').waitFor()

  // Beside the badges the whole card is a link, the name of the room included.
  await page.getByText('Acorn (Default)').click({ force: true })
  await heading(page, 'Lena Brunner').waitFor()
  await page.getByRole('button', { name: 'Switch Child' }).click()
  await page.getByRole('menuitemradio', { name: 'Nils Brunner' }).click()
  await heading(page, 'Nils Brunner').waitFor()
  await page.goBack()
  await heading(page, 'Lena Brunner').waitFor()
})

test('from a child that was opened by its address, the tab leads to all children', async () => {
  const page = await openChild('parent')
  await page.goto(`/my-child/${idOfBrunner('Lena')}/attendance`)
  const tab = page.getByRole('link', { name: 'My Child' })
  await tab.click()
  await page.getByRole('link', { name: 'Ida Brunner' }).click()
  await heading(page, 'Ida Brunner').waitFor()
  await tab.click()
  await page.getByRole('link', { name: 'Lena Brunner' }).waitFor()
})

test('a new photo of a child changes nothing else, and a refused one nothing at all', async () => {
  const id = idOfBrunner('Moritz')
  let loaded: Record<string, unknown> = {}
  const page = await openChild('parent')
  await page.route(`**/children/${id}`, async route => {
    if (route.request().method() !== 'GET') return route.continue()
    const response = await route.fetch()
    const json = await response.json()
    json.child.basic_profile.favourite_song = 'a field that this app doesn’t know'
    loaded = json.child.basic_profile
    await route.fulfill({ response, json })
  })
  let saves = 0
  page.on('request', request => {
    if (request.method() === 'PUT') saves += 1
  })
  await page.getByRole('link', { name: 'Moritz Brunner' }).click()

  await page.route('**/attachment/upload', route => route.fulfill({ status: 413, json: {} }))
  await choosePhoto(page, 'Change photo of Moritz')
  await page.getByRole('alert').filter({ hasText: 'larger than 5MB' }).waitFor()
  await page.unroute('**/attachment/upload')
  // Browsers let people choose more than what was asked for.
  for (const way of ['Photos and Videos', 'Browse']) {
    await page.getByRole('button', { name: 'Change photo of Moritz' }).click()
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: way }).click()
    await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
    const refusal = page.getByRole('alert').filter({ hasText: 'can’t be shown as a photo' })
    await refusal.getByRole('button').click()
    await refusal.waitFor({ state: 'detached' })
  }
  assert.equal(saves, 0)

  const before = loaded
  const save = page.waitForRequest(request => request.method() === 'PUT')
  await choosePhoto(page, 'Change photo of Moritz')
  const { avatar, ...rest } = (await save).postDataJSON().child.basic_profile
  assert.notDeepEqual(avatar, before.avatar)
  assert.deepEqual({ ...rest, avatar: before.avatar }, before)
  const photo = page.getByRole('button', { name: 'Enlarge photo of Moritz' })
  await photo.locator(`img[src="${avatar.url}"]`).waitFor()
})

test('who only collects a child reads about it, and changes nothing', async () => {
  const page = await openChild('pickup')
  await page.getByRole('link', { name: 'Lena Brunner' }).click()
  await heading(page, 'Lena Brunner').waitFor()
  assert.equal(await page.getByRole('link', { name: /^(Health|Meals)/ }).count(), 0)
  assert.equal(await page.getByRole('button', { name: /^Change/ }).count(), 0)

  await page.goto(`/my-child/${idOfBrunner('Lena')}/general?mode=edit-picker`)
  await page.getByText('Second Authorized Pickup').waitFor()
  const pins = page.getByText('Pin:').locator('xpath=..')
  assert.match((await pins.first().textContent()) ?? '', /^Pin:\d{6}$/)
  assert.equal(await pins.last().textContent(), 'Pin:-')
  assert.equal(await page.getByRole('link', { name: /^Edit/ }).count(), 0)
})

test('of a child who has left, only the pickups can still be edited', async () => {
  const page = await openChild('parent', `${idOfBrunner('Till')}/general?mode=edit-profile`)
  await page.getByRole('link', { name: 'Edit Authorized Pickups' }).waitFor()
  assert.equal(await page.getByRole('link', { name: 'Edit Basic Information' }).count(), 0)
})

test('a child that can’t be read is offered again, and not to be edited', async () => {
  const page = await openChild('parent')
  await page.route('**/children/*', route => route.abort())
  await page.getByRole('link', { name: 'Lena Brunner' }).click()
  await heading(page, 'Oops!').waitFor()
  assert.equal(await page.getByRole('button', { name: /^Change/ }).count(), 0)
  await page.unroute('**/children/*')
  await page.getByRole('button', { name: 'Try Again' }).click()
  await heading(page, 'Lena Brunner').waitFor()
})

test('on a large screen the siblings stand beside the child, and whoever may edits it there', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'parent')
  await page.getByRole('link', { name: 'Ida Brunner' }).click()
  await page.getByRole('link', { name: /^Basic Information/ }).click()
  await page.getByText('Siblings (3)').waitFor()
  await page.getByText('Gluten Free').waitFor()
  await page.getByRole('button', { name: 'Edit' }).click()
  await page.getByRole('textbox', { name: 'First Name' }).waitFor()
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByText('Siblings (3)').waitFor()
  await page.getByRole('link', { name: /^Nils Brunner/ }).click()
  await heading(page, 'Nils Brunner').waitFor()

  // A child who has left stays as it was, as on a phone.
  await page.goto(`/my-child/${idOfBrunner('Till')}/general`)
  await page.getByText('Siblings (4)').waitFor()
  assert.equal(await page.getByRole('button', { name: 'Edit' }).count(), 0)
})

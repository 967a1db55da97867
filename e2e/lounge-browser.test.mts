import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { askSchool, desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Pages below the one in front stay in the document. */
const shown = (page: Page, role: 'link' | 'button' | 'heading' | 'searchbox' | 'menuitem', name: string | RegExp) =>
  page
    .getByRole(role, { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .first()
const search = 'Search for file'

test('a parent searches for an album and opens it, and what is narrowed in the photos hides no papers', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto('/my-lounge')
  await shown(page, 'searchbox', search).fill('sports')
  await shown(page, 'heading', 'Folder (1)').waitFor()
  await shown(page, 'link', 'Sports day').click()
  await shown(page, 'heading', 'Photos (24)').waitFor()
  await shown(page, 'button', 'Load more').click()
  await shown(page, 'heading', 'Photos (48)').waitFor()
  await page.goBack()
  await shown(page, 'heading', 'Folder (1)').waitFor()
  assert.equal(await shown(page, 'searchbox', search).inputValue(), 'sports')

  await shown(page, 'button', 'Clear').click()
  await shown(page, 'button', 'Filter Media Files or Documents').click()
  await page.getByRole('radio', { name: 'Last 7 Days' }).click()
  await shown(page, 'button', 'Apply').click()
  await shown(page, 'heading', 'Photos (8)').waitFor()
  await shown(page, 'link', 'Documents').click()
  await shown(page, 'link', 'Family Brunner').click()
  for (const name of ['Welcome.pdf', 'Care contract']) {
    const saved = page.waitForEvent('download')
    await shown(page, 'button', name).click()
    assert.match((await saved).suggestedFilename(), new RegExp(`^${name}`))
  }

  await shown(page, 'link', 'For everybody').click()
  await shown(page, 'link', 'Our house').waitFor()
  assert.equal(await shown(page, 'button', 'School handbook.pdf').count(), 0)
  await shown(page, 'button', /^Only the last 7 days/).click()
  await shown(page, 'button', 'School handbook.pdf').waitFor()
})

test('by keyboard, people come back from a picture to its place in the list', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'pickup')
  await page.goto('/my-lounge')
  await shown(page, 'link', 'Photos').focus()
  const focus = () => page.evaluate(() => document.activeElement?.getAttribute('aria-label'))
  for (let i = 0; i < 50 && (await focus()) !== 'Tall tree.jpg'; i++) {
    await page.keyboard.press('Tab')
    // The row of folders goes on beyond the edge.
    const { x, width } = (await page.locator(':focus').boundingBox())!
    assert.ok(x >= 0 && x + width <= 390)
  }
  await page.keyboard.press('Enter')
  await page.getByRole('img', { name: 'Tall tree.jpg' }).waitFor()
  await shown(page, 'button', 'Close').press('Enter')
  await shown(page, 'link', 'Tall tree.jpg').waitFor()
  assert.equal(await focus(), 'Tall tree.jpg')
  assert.equal(await page.getByRole('button', { name: /^Actions for/ }).count(), 0, 'pickup persons change nothing')
})

test('a teacher sends files into two folders at once, and each lies where it was meant', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  await page.goto('/lounge')
  const send = async (...names: string[]) => {
    const chooser = page.waitForEvent('filechooser')
    await shown(page, 'button', 'Upload Media Files').click()
    const files = names.map(name => ({ name, mimeType: 'text/plain', buffer: Buffer.from('La la la') }))
    await (await chooser).setFiles(files)
  }
  await send('First song.txt', 'Second song.txt', 'Third song.txt')
  await shown(page, 'link', 'Information').click()
  await shown(page, 'button', 'Song of the month.txt').waitFor()
  await send('Fourth song.txt')
  await shown(page, 'heading', 'Files (4)').waitFor()
  await shown(page, 'button', 'Fourth song.txt').waitFor()
  await shown(page, 'link', 'Photos').click()
  await shown(page, 'heading', 'Files (3)').waitFor()
  for (const name of ['First song.txt', 'Second song.txt', 'Third song.txt'])
    await shown(page, 'button', name).waitFor()
})

test('on a tablet the floating button offers what the folder takes, and each item what its reader may do', async () => {
  const page = await openBrowser({ viewport: { width: 800, height: 1000 } })
  await signIn(page, 'teacher')
  const offers = async (...way: string[]) => {
    await page.goto(`/lounge/${loungeId(...way)}`)
    await shown(page, 'button', 'Add to this folder').click()
    const dial = page.getByRole('dialog', { name: 'Actions' })
    await dial.waitFor()
    const names = await dial.getByRole('button').evaluateAll(all => all.map(one => one.getAttribute('aria-label')))
    return names.join()
  }
  assert.equal(await offers('Photos'), 'Create Folder,Upload Media Files,Close')
  assert.equal(await offers('Photos', 'Forest days'), 'Upload Media Files,Close')
  await page.goto(`/lounge/${loungeId('Documents')}`)
  await shown(page, 'searchbox', search).waitFor()
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  assert.equal(await page.getByRole('button', { name: 'Add to this folder' }).count(), 0)

  await page.goto('/lounge')
  await shown(page, 'button', 'Actions for Forest days').click()
  const entries = await page.getByRole('menuitem').allInnerTexts()
  assert.deepEqual(entries, ['Rename', 'Add Item', 'Share', 'Get Link', 'Details', 'Download', 'Delete'])
})

test('a paper for one family is for no other, and who may not rename files finds no way to', async () => {
  const admin = await openBrowser(desk)
  await signIn(admin, 'admin')
  await admin.goto(`/lounge/${loungeId('Documents', 'Family Brunner')}`)
  const chooser = admin.waitForEvent('filechooser')
  await shown(admin, 'button', 'Upload Documents').click()
  const letter = { name: 'Letter.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
  await (await chooser).setFiles(letter)
  await shown(admin, 'button', 'Letter.pdf').waitFor()

  const parent = await openBrowser(phone)
  await signIn(parent, 'parent')
  await parent.goto(`/my-lounge/${loungeId('Documents', 'Family Brunner')}`)
  await shown(parent, 'button', 'Letter.pdf').waitFor()
  await signIn(parent, 'parent2')
  await parent.goto('/my-lounge')
  await shown(parent, 'link', 'Documents').click()
  await shown(parent, 'link', 'Family Keller').waitFor()
  assert.equal(await shown(parent, 'link', 'Family Brunner').count(), 0)

  await signIn(admin, 'grace.whitfield')
  await admin.goto(`/lounge/${loungeId('Photos')}`)
  const chosen = admin.waitForEvent('filechooser')
  await shown(admin, 'button', 'Upload Media Files').click()
  await (await chosen).setFiles({ ...letter, name: 'Mine.pdf' })
  await shown(admin, 'button', 'Actions for Mine.pdf').click()
  const entries = await admin.getByRole('menuitem').allInnerTexts()
  assert.deepEqual(entries, ['Share', 'Get Link', 'Details', 'Download', 'Delete'])
  const { assets } = await askSchool(admin, `/assets?folder_id=${loungeId('Photos')}`)
  const mine = assets.find(({ name }: { name: string }) => name === 'Mine.pdf')
  const { error } = await askSchool(admin, `/assets/${mine.ref_id}`, { assets: { name: 'Yours.pdf' } }, 'PUT')
  assert.equal(error.message, 'You are not allowed to do this.')
})

test('a folder that can’t be read itself shows what lies in it, and takes nothing until it is there', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  const album = loungeId('Photos', 'Forest days')
  const itself = `**/api/v1/folders/${album}`
  await page.route(itself, route => route.fulfill({ status: 500, json: {} }))
  await page.goto(`/lounge/${album}`)
  await page.getByText('Not everything about this folder could be read.').waitFor()
  await page.getByText(/^Photos \(/i).waitFor()
  const add = page.getByRole('button', { name: 'Upload' })
  assert.equal(await add.count(), 0)
  await page.unroute(itself)
  await page.getByRole('button', { name: 'Try Again' }).click()
  await add.waitFor()

  // One that has gone says so, whatever could still be read of it.
  await page.route(itself, route => route.fulfill({ status: 404, json: {} }))
  await page.reload()
  await page.getByRole('heading', { name: 'This isn’t here any more' }).waitFor()
})

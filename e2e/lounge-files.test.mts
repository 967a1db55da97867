import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import { desk, hear, openBrowser, openSchool, phone, signIn, site } from './school.mts'

openSchool()

/** Pages below the one in front stay in the document. */
const shown = (page: Page, role: 'link' | 'button', name: string) =>
  page.getByRole(role, { name, exact: true }).filter({ visible: true }).first()
const picture = (page: Page, name: string) => page.getByRole('img', { name, exact: true })

/** Chooses from the menu of a folder or file, or from the sheet that parents have on a phone. */
async function choose(page: Page, item: string, action: string) {
  await shown(page, 'button', `Actions for ${item}`).click()
  const entry = { name: action, exact: true }
  await page.getByRole('menuitem', entry).or(page.getByRole('button', entry)).click()
}

/** Drags from the middle of the screen to its left half, at a height of its own. */
async function swipe(page: Page, y: number) {
  await page.mouse.move(300, y)
  await page.mouse.down()
  await page.mouse.move(120, y, { steps: 5 })
  await page.mouse.up()
}

const photo = readFileSync(new URL('../sandbox/photos/garden.jpg', import.meta.url))

async function upload(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser')
  // By keyboard, as what stands above it may still be on its way.
  await shown(page, 'button', 'Upload Media Files').press('Enter')
  await (await chooser).setFiles(names.map(name => ({ name, mimeType: 'image/jpeg', buffer: photo })))
}

test('far down in the photos, a parent looks at one after the other and is back at the same place', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto('/my-lounge')
  // The last one that the lounge has loaded.
  await shown(page, 'link', 'School garden 2.jpg').click()
  await picture(page, 'School garden 2.jpg').waitFor()
  await shown(page, 'button', 'Previous').click()
  await picture(page, 'At the lake 2.jpg').waitFor()
  await page.keyboard.press('ArrowRight')
  await picture(page, 'School garden 2.jpg').waitFor()
  // The school is slow to say where the next one can be fetched.
  const { promise: isPressed, resolve: answer } = Promise.withResolvers<void>()
  await page.route('**/download_api*', route => isPressed.then(() => route.continue()), { times: 1 })
  await swipe(page, 400)
  await picture(page, 'Leaves 2.jpg').waitFor()
  const saved = page.waitForEvent('download')
  await shown(page, 'link', 'Download').click()
  answer()
  assert.equal((await saved).suggestedFilename(), 'Leaves 2.jpg')
  await page.goBack()
  assert.ok(await shown(page, 'link', 'School garden 2.jpg').evaluate(link => link.getBoundingClientRect().top > 0))

  await shown(page, 'link', 'Handcart.webm').click()
  const film = page.locator('video')
  await film.waitFor()
  // There one drags through the film.
  await swipe(page, 815)
  assert.equal(await film.getAttribute('aria-label'), 'Handcart.webm')
  const close = await shown(page, 'button', 'Close').boundingBox()
  assert.ok((await film.boundingBox())!.y >= close!.y + close!.height, 'the buttons of the film lie under the bar')
  await shown(page, 'button', 'Close').click()
  await shown(page, 'link', 'Handcart.webm').waitFor()
  assert.equal(await film.count(), 0)
})

test('a file that gets lost on its way is named, and the others arrive', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  await page.route('**/storage/**', route =>
    route.request().headers()['x-ms-meta-name'] === 'Lost.jpg' ? route.abort() : route.continue(),
  )
  await page.goto(`/lounge/${loungeId('Photos', 'Forest days')}`)
  await shown(page, 'button', 'Upload Media Files').waitFor()
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  const reads: string[] = []
  page.on('request', request => {
    const list = /\/assets\?.*mime_type%22%3A%22(\w+)/.exec(request.url())
    if (list) reads.push(list[1]!)
  })
  await upload(page, 'Morning.jpg', 'Lost.jpg', 'Noon.jpg')
  await page.getByText('Not uploaded: "Lost.jpg".').waitFor()
  for (const name of ['Morning.jpg', 'Noon.jpg']) await shown(page, 'link', name).waitFor()
  assert.equal(await shown(page, 'link', 'Lost.jpg').count(), 0)
  assert.deepEqual(reads.sort(), ['doc', 'image', 'video'], 'one reading after the last file')

  await page.unrouteAll()
  await upload(page, 'Lost.jpg')
  await shown(page, 'link', 'Lost.jpg').waitFor()
  await page.getByText('Not uploaded').waitFor({ state: 'detached' })
})

test('a teacher makes an album for some parents and a colleague, takes one off it, renames and deletes it', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  await page.goto(`/lounge/${loungeId('Photos')}`)
  await shown(page, 'button', 'Create Folder').click()
  await page.getByRole('textbox', { name: 'Folder Name' }).fill('Bakers')
  await shown(page, 'button', 'Include Specific People').click()
  await shown(page, 'button', 'Groups').click()
  for (const room of ['Cedar', 'Elm']) await page.getByRole('checkbox', { name: room, exact: true }).click()
  const people = page.getByRole('dialog', { name: 'Include Specific People' })
  await people.getByRole('button', { name: 'Done' }).click()
  await page.getByText('Nobody is ticked. Show the new folder to all families and staff?').waitFor()
  await page.getByRole('button', { name: /^no, go/i }).click()
  for (const child of ['Jana Keller', 'Nives Marti']) await page.getByRole('checkbox', { name: child }).click()
  await shown(page, 'button', 'Teachers').click()
  await page.getByRole('checkbox', { name: 'Grace Whitfield' }).click()
  await people.getByRole('button', { name: 'Done' }).click()
  await page.getByText('Jonas Keller').waitFor()
  await page.getByText('Grace Whitfield').waitFor()
  await shown(page, 'button', 'Done').click()
  await shown(page, 'link', 'Bakers').click()
  await page.getByText('No files found.').waitFor()
  await upload(page, 'Dough.jpg')
  await shown(page, 'link', 'Dough.jpg').waitFor()

  /** Whether somebody finds the album. */
  async function finds(who: string) {
    const other = await openBrowser(phone)
    await signIn(other, who)
    await other.goto('/my-lounge')
    await shown(other, 'link', 'Forest days').waitFor()
    return (await shown(other, 'link', 'Bakers').count()) > 0
  }
  assert.deepEqual([await finds('parent2'), await finds('parent')], [true, false])

  await page.goBack()
  await choose(page, 'Bakers', 'Share')
  await page.getByText('Aline Marti').waitFor()
  await shown(page, 'button', 'Include Specific People').click()
  await shown(page, 'button', 'Groups').click()
  await page.getByRole('checkbox', { name: 'Cedar', exact: true }).click()
  await page.getByRole('checkbox', { name: 'Jana Keller', checked: true }).click()
  await people.getByRole('button', { name: 'Done' }).click()
  await page.getByRole('dialog').first().waitFor({ state: 'detached' })
  assert.deepEqual([await finds('parent2'), await finds('parent5')], [false, true])

  await choose(page, 'Bakers', 'Rename')
  await page.getByRole('textbox', { name: 'Name' }).fill('Bread')
  await page.keyboard.press('Enter')
  await shown(page, 'link', 'Bread').waitFor()
  await choose(page, 'Bread', 'Delete')
  await page.getByRole('button', { name: /^yes, i/i }).click()
  await shown(page, 'link', 'Bread').waitFor({ state: 'detached' })
})

test('a parent passes a picture on by its link, and has a folder mailed', async () => {
  const page = await openBrowser(phone)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await signIn(page, 'parent')
  await page.goto('/my-lounge')
  await choose(page, 'Forest day.jpg', 'Get Link')
  await page.getByText('Whoever has this link can open it').waitFor()
  await page.getByRole('button', { name: /^Copy http/ }).click()
  await hear(page, 'Copied')
  const link = await page.evaluate(() => navigator.clipboard.readText())
  const nobody = await openBrowser()
  await nobody.goto(link)
  await picture(nobody, 'Forest day.jpg').waitFor()
  assert.equal(await nobody.getByRole('button', { name: 'Next' }).count(), 0)

  await shown(page, 'button', 'Done').click()
  await choose(page, 'Forest days', 'Download')
  await shown(page, 'button', 'Send Via Email').click()
  await page.getByText('We are sending the link to parent@oakvane.test.').waitFor()
  const mail = (await (await fetch(`${site}/sandbox/mails`)).json()).at(-1)
  assert.equal(mail.to, 'parent@oakvane.test')
  assert.equal((await fetch(mail.text)).headers.get('content-type'), 'application/octet-stream')
})

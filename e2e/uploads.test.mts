import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, choosePhoto, openBrowser, openSchool, phone, signIn } from './school.mts'
import { watchTraffic } from './traffic.mts'

openSchool()

const childPage = (name: string) => `/my-child/${idOf(`${name} Brunner of parent@oakvane.test`)}`
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click()
const paper = (name: string) => ({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })

/** Has the files of a page wait on their way; each goes on, in the order in which they left, when it is called for. */
async function holdUploads(page: Page) {
  const held: Route[] = []
  let arrive = () => {}
  await page.route('**/attachment/upload', route => {
    held.push(route)
    arrive()
  })
  return async () => {
    while (held.length === 0) await new Promise<void>(done => (arrive = done))
    return held.shift()!
  }
}

/** Hands over a file at one of the areas for them. */
async function attach(page: Page, name: string, place = 0) {
  await page.getByText('Choose file').nth(place).click()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Browse')
  await (await chooser).setFiles(paper(name))
}

test('files chosen while others are on their way add up, and the notice about them is in nobody’s way', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto(`${childPage('Lena')}/attendance?tab=leaveManagement`)
  await press(page, 'Report a leave')
  await press(page, 'Sick Leave')
  const nextUpload = await holdUploads(page)
  for (const name of ['doctor.pdf', 'large.pdf', 'letter.pdf']) await attach(page, name)

  const notice = page.getByText('Uploading').first()
  const { y, height } = (await notice.boundingBox())!
  const foot = (await page.getByRole('button', { name: 'Cancel' }).boundingBox())!
  assert.ok(y + height < foot.y, 'it stands above the buttons')

  await (await nextUpload()).continue()
  await page.getByText('doctor.pdf').waitFor()
  assert.equal(await page.getByText('Choose file').count(), 0)
  await (await nextUpload()).fulfill({ status: 413, json: {} })
  await page.getByRole('alert').getByText('File size is larger than 5MB').waitFor()
  await (await nextUpload()).continue()
  await page.getByText('letter.pdf').waitFor()
  assert.equal(await page.getByRole('button', { name: /^Remove/ }).count(), 2)
})

test('a file goes to the health concern for which it was chosen, or nowhere once that has gone', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding/form/children/add/health?leadId=${idOf('lead of Nadia Schmid')}&studentIndex=1`)
  const answer = (name: string) => page.getByRole('radio', { name, exact: true }).click()
  const concerns = page.getByRole('textbox', { name: 'Name of health issue' })
  const nextUpload = await holdUploads(page)
  await answer('Yes')
  await concerns.fill('Seizures')
  await press(page, 'Add health concern')
  await attach(page, 'gone.pdf')
  await attach(page, 'bees.pdf', 1)
  await concerns.last().fill('Bees')
  await press(page, 'Delete Seizures')
  for (let i = 0; i < 2; i++) await (await nextUpload()).continue()
  await page.getByText('bees.pdf').waitFor()
  assert.equal(await concerns.count(), 1)
  assert.equal(await page.getByText('gone.pdf').count(), 0)

  await attach(page, 'late.pdf')
  await answer('No')
  await (await nextUpload()).continue()
  await page.getByText('Uploading').waitFor({ state: 'detached' })
  assert.equal(await concerns.count(), 0)
})

test('a photo and a cover photo that arrive one right after the other are both kept', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto(childPage('Nils'))
  const nextUpload = await holdUploads(page)
  await choosePhoto(page, 'Change photo of Nils Brunner')
  await choosePhoto(page, 'Change cover photo of Nils Brunner')
  const photos: string[] = []
  await (await watchTraffic(page)).slowDown({ latency: 600 })
  for (let i = 0; i < 2; i++) {
    const upload = await nextUpload()
    const answer = await upload.fetch()
    photos.push((await answer.json()).upload.url)
    await upload.fulfill({ response: answer })
  }
  await page.getByText('Updated successfully').nth(1).waitFor()
  const { child } = await askSchool(page, childPage('Nils').replace('my-child', 'children'))
  assert.deepEqual([child.basic_profile.avatar.url, child.basic_profile.cover_photo.url], photos)
})

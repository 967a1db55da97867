import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page, Route } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { loungeId } from '../sandbox/seeds/lounge.mts'
import {
  askSchool,
  chooseFile,
  choosePhoto,
  desk,
  drawPhoto,
  openBrowser,
  openSchool,
  phone,
  signIn,
} from './school.mts'
import { watchTraffic } from './traffic.mts'

openSchool()

const childPage = (name: string) => `/my-child/${idOf(`${name} Brunner of parent@oakvane.test`)}`
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).first().click()
const paper = (name: string, size = 8) => ({
  name,
  mimeType: 'application/pdf',
  buffer: Buffer.alloc(size, '%PDF-1.4'),
})

/** Has the files of a page wait on their way; each goes on, in the order in which they left, when it is called for. */
async function holdUploads(page: Page) {
  const held: Route[] = []
  let arrive = () => {}
  // Those of the lounge go straight to the storage.
  await page.route(/\/attachment\/upload$|\?ticket=/, route => {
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

/** Which buttons at the end of a page the notices about files cover, wherever it stands while it is scrolled there. */
const coveredAtEnd = (page: Page, names: string[]) =>
  page.evaluate(async names => {
    const buttons = [...document.querySelectorAll('button')].filter(({ textContent }) => names.includes(textContent))
    const notices = [...document.querySelectorAll('[role=status]')].filter(box => box.textContent === 'Uploading')
    let area = buttons[0]!.parentElement!
    while (area.scrollHeight <= area.clientHeight || getComputedStyle(area).overflowY === 'visible')
      area = area.parentElement!
    const covers = (notice: Element, button: Element) => {
      const [over, below] = [notice.getBoundingClientRect(), button.getBoundingClientRect()]
      return below.top < over.bottom && below.bottom > over.top && below.left < over.right && below.right > over.left
    }
    const covered = new Set<string>()
    for (let rest = 200; rest >= 0; rest -= 20) {
      area.scrollTop = area.scrollHeight - area.clientHeight - rest
      for (let i = 0; i < 4; i++) await new Promise(requestAnimationFrame)
      for (const button of buttons) if (notices.some(notice => covers(notice, button))) covered.add(button.textContent)
    }
    return { buttons: buttons.length, notices: notices.length, covered: [...covered] }
  }, names)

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

  await press(page, 'Remove doctor.pdf')
  await press(page, 'Remove letter.pdf')
  await attach(page, 'late.pdf')
  await press(page, 'Cancel')
  const isAbove = ([notice, button]: Element[]) =>
    notice!.getBoundingClientRect().bottom <= button!.getBoundingClientRect().top
  const floating = page.getByRole('button', { name: 'Report a leave' })
  await page.waitForFunction(isAbove, [(await notice.elementHandle())!, (await floating.elementHandle())!] as never)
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
  const covered = await coveredAtEnd(page, ['Go back', 'Cancel', 'Continue'])
  assert.deepEqual(covered, { buttons: 3, notices: 2, covered: [] })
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

test('the browser and “Log out” ask while a file is on its way, and no more once it has been stored', async () => {
  const places = [
    {
      at: `/onboarding/form/children/add/health?leadId=${idOf('lead of Nadia Schmid')}&studentIndex=1`,
      async choose(page: Page) {
        await page.getByRole('radio', { name: 'Yes', exact: true }).click()
        await attach(page, 'bees.pdf')
      },
      stored: (page: Page) => page.getByText('bees.pdf'),
    },
    {
      at: '/onboarding/form/pickups',
      async choose(page: Page) {
        await press(page, 'Register')
        await chooseFile(page, 'Upload a photo', await drawPhoto(page))
      },
      stored: (page: Page) => page.getByRole('button', { name: 'Remove avatar' }),
    },
    {
      as: 'parent',
      at: '/my-profile',
      choose: (page: Page) => choosePhoto(page, 'Change photo of'),
      stored: (page: Page) => page.getByText('Updated successfully'),
    },
    {
      as: 'admin',
      at: `/lounge/${loungeId('Photos')}`,
      choose: (page: Page) => chooseFile(page, 'Upload Media Files', { ...paper('Snow.jpg'), mimeType: 'image/jpeg' }),
      stored: (page: Page) => page.getByRole('link', { name: 'Snow.jpg', exact: true }).first(),
    },
  ]
  const mayGo = () => dispatchEvent(new Event('beforeunload', { cancelable: true }))

  async function leave({ as, at, choose, stored }: (typeof places)[number]) {
    const page = await openBrowser(as === 'admin' ? desk : phone)
    if (as) await signIn(page, as)
    await page.goto(at)
    const nextUpload = await holdUploads(page)
    await choose(page)
    const upload = await nextUpload()
    assert.equal(await page.evaluate(mayGo), false, at)
    if (as) {
      await page.getByTestId('profileMenu').filter({ visible: true }).first().click()
      await page.getByRole('menuitem', { name: 'Log out' }).click()
      await page.getByRole('alertdialog', { name: 'Log out without saving?' }).waitFor()
      await page.keyboard.press('Escape')
    }
    await upload.continue()
    await stored(page).waitFor()
    await page.waitForFunction(mayGo)
    if (as) return
    await page.reload()
    await stored(page).waitFor()
  }

  await Promise.all(places.map(leave))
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

test('in twenty seconds on a weak line the office plans an event and tidies the lounge, and its files arrive', async () => {
  const weak = { latency: 400, speed: 200_000 }
  const files = 480_000
  const openOffice = async (at: string) => {
    const page = await openBrowser()
    await signIn(page, 'admin')
    await page.goto(at)
    return page
  }
  const write = (page: Page, name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text)

  async function planEvent() {
    const page = await openOffice('/calendar')
    await press(page, 'Add Event')
    await page.getByRole('radio', { name: 'General Events' }).click()
    await (await watchTraffic(page)).slowDown(weak)
    await chooseFile(page, 'Add attachments', paper('Packing list.pdf', files))
    await write(page, 'Event Name', 'Snow Festival')
    await write(page, 'Event description', 'Bring a sledge.')
    for (const [field, isDay] of [['Start Date', true], ['Start Time'], ['End Time']] as const) {
      await page.getByRole('combobox', { name: field }).press('Enter')
      if (isDay) await page.getByRole('gridcell').first().waitFor()
      if (isDay) await page.keyboard.press('Enter')
      await press(page, 'OKAY')
    }
    await page.getByText('Packing list.pdf').waitFor()
    await press(page, 'Next')
    await press(page, 'Add')
    await page.getByText('Event has been created successfully').waitFor()
  }

  async function tidyUp() {
    const page = await openOffice(`/lounge/${loungeId('Photos')}`)
    await page.getByRole('button', { name: 'Actions for Climbing.jpg' }).waitFor()
    await (await watchTraffic(page)).slowDown(weak)
    await chooseFile(page, 'Upload Media Files', { ...paper('Snow.jpg', files), mimeType: 'image/jpeg' })
    await press(page, 'Actions for Climbing.jpg')
    await page.getByRole('menuitem', { name: 'Rename' }).click()
    await write(page, 'Name', 'On the wall.jpg')
    await press(page, 'Done')
    await page.getByRole('link', { name: 'Forest days', exact: true }).click()
    await page.getByText('Uploading "Snow.jpg"').waitFor({ state: 'detached' })
    await page.goBack()
    for (const name of ['Snow.jpg', 'On the wall.jpg'])
      await page.getByRole('link', { name, exact: true }).first().waitFor()
  }

  await Promise.all([planEvent(), tidyUp()])
})

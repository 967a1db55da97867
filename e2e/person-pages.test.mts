/*
 * Walks through the pages of teachers, parents and children as different viewers, and checks what
 * each may see, change and get back to. openAs signs a viewer in and waits for the page's main
 * heading; the small locators below it then press, fill and read by the names a user would
 * perceive. Where the screen can't prove enough, the tests look at the requests sent, ask the
 * school directly or read the mails it sent. Several tests change the seeded people, so the steps
 * within a test build on one another.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { attach, pick, pickDay } from './faults/describe.mts'
import {
  askSchool,
  chooseFile,
  desk,
  drawPhoto,
  isOff,
  openBrowser,
  openSchool,
  phone,
  readTotal,
  signIn,
  site,
} from './school.mts'

openSchool()

const personId = (name: string) => idOf(`${name}@oakvane.test`)
const pageOf = (name: string) => `/uam/people/${personId(name)}`

/**
 * The wait for a level 1 heading also holds for pages that turn the viewer away or find nobody, as
 * the last test opens those through here too.
 */
async function openAs(viewer: string, address: string) {
  const page = await openBrowser()
  await signIn(page, viewer)
  await page.goto(address)
  await page.getByRole('heading', { level: 1 }).waitFor()
  return page
}

/**
 * A plain name has to match in full, so 'Next' doesn't hit 'Next page'. A pattern matches wherever
 * it fits, which suits buttons whose names carry more text.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
/**
 * Takes the last match, as an earlier message with the same words may still be on the screen.
 */
const toast = (page: Page, text: string) => page.getByText(text).last().waitFor()

/** What stands beside a title, such as "Name". */
const fact = (page: Page, title: string) =>
  page.getByText(`${title}:`, { exact: true }).locator('xpath=following-sibling::*')
/**
 * Finds the labels by their form: a capital letter, then word characters, blanks or "&", and a
 * colon at the end. "Phone Number:" counts, "Beech, Cedar, Hazel" doesn't.
 */
const titles = (page: Page) => page.getByText(/^[A-Z][\w &]+:$/).allInnerTexts()

test('the office fills in the whole record of a teacher, and is led back to what is still wrong', async () => {
  const page = await openAs('admin', `${pageOf('yannick.favre')}?mode=edit`)
  await field(page, 'First Name').fill('')
  await press(page, 'Next')
  // One above the highest value allowed. Next still leads on, so the mistake waits in a step that
  // is out of sight when Save is pressed.
  await field(page, 'Work Percentage').fill('101')
  await press(page, 'Next')
  await field(page, 'Nationality').fill('French')
  await press(page, 'Save')
  // Of the first step only the emptied name is in the way, not the address that nobody has asked for yet.
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'First Name')
  // Counts visible messages only, so that those in steps not shown at the moment don't add to the
  // number.
  assert.equal(await page.getByText('This field is required').filter({ visible: true }).count(), 1)

  // Typed without choosing a field: the text lands in First Name because the failed save has put
  // the focus there.
  await page.keyboard.type('Yann')
  await page.getByRole('combobox', { name: 'Search address' }).press('Enter')
  await page.keyboard.type('ahornweg 14')
  await page.getByRole('option', { name: 'Ahornweg 14, Kilchberg' }).click()
  // The value of an input is a property and no text on the page, so no text locator would find it;
  // the page is polled until the chosen address has filled the town in.
  await page.waitForFunction(() => [...document.querySelectorAll('input')].some(({ value }) => value === 'Kilchberg'))
  await press(page, 'Next')
  // A draft is checked as well: the 101 from before stops it until 60 takes its place.
  await press(page, 'Save As Draft')
  await page.getByText('Please enter a percentage value between 0 and 100').waitFor()
  await field(page, 'Work Percentage').fill('60')
  await pickDay(page, 'Date of entry', 1)
  await field(page, 'Bank account number').fill('930000011623852957')
  await field(page, 'Monthly salary CHF').fill('5100')
  await attach(page)
  await page.getByText('Attachment 1').waitFor()
  await page.getByRole('radio', { name: '100% off' }).click()
  await press(page, 'Save As Draft')
  await toast(page, 'Updated successfully')

  await page.getByRole('heading', { name: 'Yann Favre' }).waitFor()
  for (const [title, text] of Object.entries({
    Address: 'Ahornweg 14, 8802, Kilchberg, Switzerland',
    Discount: '100% off on tuition fees',
    'Work Percentage': '60 %',
    Nationality: 'French',
    'Monthly salary CHF': '5100',
  }))
    assert.equal(await fact(page, title).innerText(), text)
  await page.getByText('plan.pdf').waitFor()
  // After the save ?mode=edit has gone from the address, so a reload would show the record and not
  // the form.
  assert.equal(new URL(page.url()).search, '')
})

test('what was typed on a page is still there after a look at others, for the same person, until it is cancelled', async () => {
  const page = await openAs('admin', `${pageOf('parent')}?mode=edit`)
  await field(page, 'First Name').fill('Maria')
  await page.getByRole('link', { name: /^Lena Brunner/ }).click()
  await page.waitForURL('**/students/*')
  await page.goBack()
  await page.getByText('What you typed earlier is still here.').waitFor()
  assert.equal(await field(page, 'First Name').inputValue(), 'Maria')

  await page.getByRole('link', { name: 'UAM' }).click()
  await page.getByRole('link', { name: /^Parents/ }).click()
  // Jonas comes first, to show that what was typed for Mara doesn't turn up in somebody else's
  // form. Mara's form then still says 'Maria', and after Cancel it is back to the first word of
  // her name, 'Mara'.
  for (const [name, typed] of [
    ['Jonas Keller', 'Jonas'],
    ['Mara Brunner', 'Maria'],
  ] as const) {
    await page.getByRole('link', { name }).click()
    await press(page, 'Edit')
    assert.equal(await field(page, 'First Name').inputValue(), typed)
    await press(page, 'Cancel')
    await press(page, 'Edit')
    assert.equal(await field(page, 'First Name').inputValue(), name.split(' ')[0])
    await page.getByRole('link', { name: 'UAM' }).click()
    await page.getByRole('link', { name: /^Parents/ }).click()
  }
})

test('a colleague finds four facts about a teacher, whatever the address asks for, and may edit a parent', async () => {
  const page = await openAs('ana.ferreira', `${pageOf('grace.whitfield')}?mode=edit`)
  await page.getByText('Beech, Cedar, Hazel').waitFor()
  assert.deepEqual(await titles(page), ['Name:', 'Phone Number:', 'Email:', 'Groups:'])
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), ['GENERAL', 'ASSIGNED CLASSROOM'])
  // Counts buttons and text fields together, so one zero shows that the address's mode=edit has
  // opened no form and left no way into one.
  assert.equal(
    await page
      .getByRole('button', { name: /Edit|Add Child/ })
      .or(page.getByRole('textbox'))
      .count(),
    0,
  )

  // A narrow window has a page of its own for the same facts, and the school tells no others.
  await page.setViewportSize({ width: 700, height: 900 })
  await page.goto(`${pageOf('grace.whitfield')}/general`)
  await page.getByText('Beech, Cedar, Hazel').waitFor()
  assert.deepEqual(await titles(page), ['Name:', 'Phone Number:', 'Email:', 'Groups:'])
  // Asks the school itself, since a page could hide facts that were sent all the same. The keys
  // are sorted, so their order in the answer doesn't matter.
  const { user } = await askSchool(page, `/users/${personId('grace.whitfield')}`)
  assert.deepEqual(Object.keys(user.profile).sort(), ['avatar', 'first_name', 'last_name', 'phone'])

  await page.setViewportSize(desk.viewport)
  await page.goto(pageOf('parent2'))
  await press(page, 'Edit')
  // A parent's form has a single step, unlike the teacher's above, so Save is there at once.
  assert.equal(await page.getByRole('button', { name: 'Next' }).count(), 0)
  await pick(page, 'Relation', 'Guardian')
  await press(page, 'Save')
  await toast(page, 'Updated successfully')
  assert.equal(await fact(page, 'Relation').innerText(), 'Guardian')
})

test('a teacher without rights over others reaches her own page, and changes her photos and her password there', async () => {
  const page = await openAs('teacher', '/uam')
  await page.getByText('You are not authorized').waitFor()
  await press(page, /^Noa Steiner/)
  await page.getByRole('menuitem', { name: 'My Profile' }).click()
  await page.getByRole('heading', { name: 'Noa Steiner' }).waitFor()
  await page.getByText('Monthly salary CHF:').waitFor()
  for (const photo of ['cover_photo', 'avatar']) {
    // Waiting starts before the file is chosen; started afterwards, it could miss a request that
    // had already gone out.
    const saved = page.waitForRequest(request => request.method() === 'PUT')
    const camera = photo === 'avatar' ? 'Change photo of Noa' : 'Change cover photo of Noa'
    await chooseFile(page, new RegExp(camera), await drawPhoto(page))
    assert.equal((await saved).postDataJSON().user.profile_attributes[photo].file_name, 'me.png')
  }
  await press(page, 'Password')
  await field(page, 'Current Password').fill('Oakvane!2026')
  for (const name of ['New Password', 'Confirm new password']) await field(page, name).fill('Acorn!and!oak')
  await press(page, 'Save')
  await toast(page, 'Password has been updated successfully')
})

test('the bills of a family move to the other parent and back, and the family sees it', async () => {
  const page = await openAs('admin', pageOf('parent'))
  // Each call opens a new phone and signs the partner in again, so the address is read afresh and
  // not from a page loaded before the change.
  const paysOnPhone = async (email: string) => {
    const family = await openBrowser(phone)
    await signIn(family, 'partner')
    await family.goto(`/my-profile/${personId('partner')}/general`)
    await fact(family, 'Billing Address').filter({ hasText: email }).waitFor()
  }
  const payer = page.getByRole('switch', { name: 'Billing Address' })
  const dialog = page.getByRole('dialog', { name: 'Change Billing Address' })
  const change = dialog.getByRole('button', { name: 'Change' })

  await payer.click()
  // The switch stays on while the dialog is open, and goes off only once the change has been made.
  assert.equal(await payer.isChecked(), true)
  await isOff(change)
  await pick(page, 'Email Address', 'partner@oakvane.test')
  await change.click()
  await dialog.waitFor({ state: 'detached' })
  assert.equal(await payer.isChecked(), false)
  await paysOnPhone('partner@oakvane.test')

  await payer.click()
  // On the way back the dialog already names the parent, so Change can be pressed without picking
  // an address.
  await dialog.getByText('parent@oakvane.test').waitFor()
  await change.click()
  await dialog.waitFor({ state: 'detached' })
  assert.equal(await payer.isChecked(), true)
  await paysOnPhone('parent@oakvane.test')

  const pin = await fact(page, 'Pin').innerText()
  await press(page, 'Press to regenerate the pin.')
  // The old pin has to leave the page first, or the next line could read it again and pass without
  // a new one.
  await page.getByText(pin).waitFor({ state: 'detached' })
  assert.match(await fact(page, 'Pin').innerText(), /^\d{6}$/)
})

test('a family is sent the form for its next child, and a missing captcha is told', async () => {
  const page = await openAs('admin', pageOf('parent'))
  // Puts the page's timers under the test's control, before Send starts any of them. runFor then
  // plays fourteen seconds at once, and resume lets time run by itself again for the second try.
  await page.clock.install()
  await page.route('**/sandbox/captcha*', route => route.abort())
  await press(page, 'Add Child')
  await press(page, 'Send')
  await page.clock.runFor(14_000)
  await toast(page, 'Failed to submit registration form')

  await page.unroute('**/sandbox/captcha*')
  // Set up before the press, as the request may leave as soon as the captcha has answered.
  const sent = page.waitForRequest('**/leads')
  await press(page, 'Send')
  await page.clock.resume()
  const { lead, recaptcha_token } = (await sent).postDataJSON()
  assert.ok(recaptcha_token)
  assert.deepEqual([lead.applicants_attributes, lead.public, lead.invoice_email], [[], false, 'parent@oakvane.test'])
  await toast(page, 'Your registration form has been submitted successfully')
  const mails: { to: string; subject: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  // Both parents get the mail, although the request names a single invoice_email. Filtering by
  // subject leaves other mails in the box out of the comparison.
  assert.deepEqual(
    mails.filter(({ subject }) => subject === 'Register your children').map(({ to }) => to),
    ['parent@oakvane.test', 'partner@oakvane.test'],
  )
})

test('a parent without an address of their own is sent nothing, and nobody is told otherwise', async () => {
  const page = await openAs('admin', '/uam/parents')
  const { users } = await askSchool(page, '/parents?query=migrated')
  assert.equal(users.length, 1)
  await page.goto(`/uam/parents/${users[0]._id}`)
  await press(page, 'Add Child')
  await toast(page, 'The school has no email address of')
  assert.equal(await page.getByRole('dialog').count(), 0)
})

test('a teacher’s page lists the children of her classrooms, all of them or by room, and a child is moved from there', async () => {
  const page = await openAs('admin', pageOf('teacher'))
  // Holds the rooms asked for by each request for children. The listener has to be in place before
  // the tab is opened, or the first request would be missing.
  const filters: { group: string[] }[] = []
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/children')) filters.push(JSON.parse(searchParams.get('filter')!))
  })
  await page.getByRole('tab', { name: 'Assigned Classroom' }).click()
  await page.getByText(/^1-15 of 19/).waitFor()
  await press(page, 'Next page')
  await page.getByText(/^16-19 of 19/).waitFor()
  await page.getByRole('radio', { name: 'Acorn' }).click()
  // He isn't in Acorn, so his leaving shows that the filtered list has arrived; read sooner, the
  // total could still be that of all rooms.
  await page.getByText('Moritz Brunner').waitFor({ state: 'detached' })
  const inAcorn = await readTotal(page)
  // Two pages for all five rooms, then one list for Acorn alone: three requests and no more, so
  // none was sent twice.
  assert.deepEqual(
    filters.map(({ group }) => group.length),
    [5, 5, 1],
  )

  await press(page, 'Change Group: Lena Brunner')
  const dialog = page.getByRole('dialog', { name: 'Change Group' })
  await dialog.getByRole('button', { name: 'Group', exact: true }).click()
  await page.getByRole('option', { name: 'Beech' }).click()
  await dialog.getByRole('switch', { name: 'Default? Beech' }).click()
  await dialog.getByRole('button', { name: 'Remove Acorn' }).click()
  await dialog.getByRole('button', { name: 'Change' }).click()
  await page.getByRole('link', { name: 'Lena Brunner' }).waitFor({ state: 'detached' })
  // Lena has left Acorn for Beech, so the total has to fall by exactly one without a reload.
  assert.equal(await readTotal(page), inAcorn - 1)

  await press(page, /^Actions for Mia Weber/)
  await page.getByRole('menuitem', { name: 'Edit' }).click()
  await page.waitForURL(/\/students\/\w+\?mode=edit-profile/)
  await page.goBack()
  // The chosen room outlives the visit to another page and the way back.
  await page.getByRole('radio', { name: 'Acorn', checked: true }).waitFor()

  await page.goto(pageOf('yannick.favre'))
  await page.getByRole('tab', { name: 'Assigned Classroom' }).click()
  await page.getByText('This list is empty').waitFor()
})

test('the page of somebody who has gone, or is nobody’s concern, says so and leads on', async () => {
  const nobody = idOf('nobody')
  // This child exists but belongs to another parent, whereas the id of 'nobody' leads to no record
  // at all. The two cases end on different pages.
  const stranger = idOf('Ladina Tschudi of parent3@oakvane.test')
  // Without a wayUp the viewer has to be told that they aren't authorized, and no way back is
  // followed.
  for (const [viewer, address, wayUp] of [
    ['admin', `/students/${nobody}`, '/students'],
    ['admin', `/uam/teachers/${nobody}`, '/uam/teachers'],
    ['parent', `/my-child/${nobody}`, '/my-child'],
    ['parent', `/my-child/${stranger}`, undefined],
  ] as const) {
    const page = await openAs(viewer, address)
    if (wayUp) {
      await page.getByRole('heading', { name: 'This isn’t here any more' }).waitFor()
      await page.getByRole('link', { name: 'Go back' }).click()
      await page.waitForURL(`**${wayUp}`)
    } else await page.getByRole('heading', { name: 'You are not authorized' }).waitFor()
  }
})

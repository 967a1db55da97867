/*
 * Works through the lists of teachers, parents and administrators as a person would, and checks
 * both what the lists show and what the requests carry. Small helpers find rows, buttons, fields
 * and menus by their visible names, and `openAs` gives a signed-in page to begin with. Each test
 * counts on the seeded people being there: Jon Egli is deleted in one and expected in a later one,
 * so no test may build on what another left behind. Waits for a request or a popup are started
 * before the press that causes it.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { desk, isOff, openBrowser, openSchool, readTotal, signIn, site } from './school.mts'

openSchool()

async function openAs(person: string, address: string) {
  // The clipboard permissions let a test read back what a copy button wrote.
  const page = await openBrowser({ ...desk, permissions: ['clipboard-read', 'clipboard-write'] })
  await signIn(page, person)
  await page.goto(address)
  return page
}

/**
 * The text is matched as a part of the row, in any case. A name that fits two rows makes the
 * actions and waits fail, because they want a single match.
 */
const rowOf = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })
/**
 * A string has to be the whole name, so "Add" doesn't press "Add Child". A pattern is matched as
 * it stands, for buttons whose names go on or vary. Hidden buttons of the same name are left
 * aside.
 */
const press = (page: Page, name: string | RegExp) =>
  page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .filter({ visible: true })
    .click()
/**
 * With `exact`, "Email Address" doesn't match "Work Email Address" too.
 */
const fill = (page: Page, field: string, text: string) =>
  page.getByRole('textbox', { name: field, exact: true }).fill(text)

async function choose(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).press('Enter')
  await page.getByRole('option', { name: option, exact: true }).click()
}

async function pickAction(page: Page, name: string, action: string) {
  await press(page, `Actions for ${name}`)
  await page.getByRole('menuitem', { name: action, exact: true }).click()
}

/** Picks somebody, or a group, from a search that opens beside its button. */
async function find(page: Page, button: string, name: string) {
  // The name is typed into whatever has the focus, so this relies on the search taking it when it
  // opens.
  await press(page, button)
  await page.keyboard.type(name)
  // An option that is its parent's only child means that the search has narrowed to one. A click
  // before that could hit a list about to be replaced.
  await page.getByRole('option', { name }).and(page.locator(':only-child')).click()
}

test('a teacher is invited with a group, and the list tells when she has accepted', async () => {
  const page = await openAs('admin', '/uam/teachers')
  await press(page, 'Add Teachers')
  const dialog = page.getByRole('dialog', { name: 'Add Teacher' })
  const add = dialog.getByRole('button', { name: 'Add', exact: true })
  await fill(page, 'First Name', 'Nele')
  await fill(page, 'Last Name', 'Brandt')
  // Grace's address is taken and "79 123" is too short for a phone number. Both complaints have to
  // show while the button stays off.
  await fill(page, 'Work Email Address', 'grace.whitfield@oakvane.test')
  await fill(page, 'Phone Number', '79 123')
  await choose(page, 'Group Name', 'Beech')
  await dialog.getByText('This email is already taken').waitFor()
  await dialog.getByText('The phone number is invalid').waitFor()
  await isOff(add)
  await fill(page, 'Work Email Address', 'nele.brandt@oakvane.test')
  await fill(page, 'Phone Number', '791234567')

  // Only the first attempt fails. The dialog must keep what was typed, since the second press
  // sends it without filling anything in again.
  await page.route('**/users/invitation', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await add.click()
  await page.getByText('Failed to send an invitation').waitFor()
  const sent = page.waitForRequest('**/users/invitation')
  await add.click()
  const { user } = (await sent).postDataJSON()
  assert.deepEqual([user.role_name, user.rooms.length, user.children], ['teacher', 1, undefined])
  // The typed 791234567 leaves as +41 79 123 45 67, and a discount of 0 goes along although nobody
  // entered one.
  assert.deepEqual(user.profile_attributes, {
    first_name: 'Nele',
    last_name: 'Brandt',
    phone: '+41 79 123 45 67',
    discount_type: 0,
  })
  await dialog.waitFor({ state: 'detached' })
  await rowOf(page, 'Nele Brandt').filter({ hasText: 'Beech' }).getByText('Pending').waitFor()

  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  const guest = await openBrowser()
  // The text of a sandbox mail is the link itself. `findLast` takes the newest one sent to this
  // address.
  await guest.goto(mails.findLast(({ to }) => to === user.email)!.text)
  for (const field of ['#password', '#confirmPassword']) await guest.locator(field).fill('Welcome!2026')
  await guest.getByRole('checkbox', { name: 'I’ve read and agree' }).press('Space')
  await guest.getByRole('button', { name: 'Next' }).click()
  await guest.getByText('Password has been set successfully').waitFor()
  // Whoever returns to the window sees how things stand.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await rowOf(page, 'Nele Brandt').getByText('Accepted').waitFor()
})

test('a half-filled invitation waits for whoever looks something up, and an open one ends with the person', async () => {
  const page = await openAs('admin', '/uam/parents')
  await press(page, 'Add Parents')
  await fill(page, 'First Name', 'Lou')
  await press(page, 'Add Child')
  // The count of further children shows that the search has loaded, so what is typed next meets a
  // filled list.
  await page.getByText(/^\d+ more\./).waitFor()
  await page.keyboard.type('nobody')
  await page.getByText('Nothing found.').waitFor()
  // Two layers are open, the search and the dialog beneath it, and each takes an Escape of its
  // own.
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  // The way leads through links, because `goto` would load the app anew and the test is about what
  // it keeps between its own pages.
  await page.getByRole('link', { name: 'My School' }).click()
  await page.getByRole('searchbox', { name: 'Search for student' }).waitFor()
  await page.getByRole('link', { name: 'UAM' }).click()
  await page.getByRole('link', { name: /^Parents/ }).click()
  await press(page, 'Add Parents')
  assert.equal(await page.getByRole('textbox', { name: 'First Name' }).inputValue(), 'Lou')

  await page.goto('/uam/teachers')
  await pickAction(page, 'Jon Egli', 'Reinvite')
  await page.getByRole('alertdialog').getByText('jon.egli@oakvane.test').waitFor()
  await press(page, /yes, i/i)
  await page.getByText('An invitation email has been sent').waitFor()
  // The mails are read while Jon is still there, after the message that his was sent. The last one
  // is therefore his new invitation, whose link must stop working once he is deleted.
  const mails: { text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  await pickAction(page, 'Jon Egli', 'Delete')
  await press(page, 'Delete')
  await rowOf(page, 'Jon Egli').waitFor({ state: 'detached' })
  const guest = await openBrowser()
  await guest.goto(mails.at(-1)!.text)
  await guest.getByText(/expired|too old/i).waitFor()
})

test('a parent is invited with two children, and can be reached from the list', async () => {
  const page = await openAs('admin', '/uam/parents')
  await press(page, 'Add Parents')
  await fill(page, 'First Name', 'Lou')
  await fill(page, 'Last Name', 'Moser')
  await fill(page, 'Email Address', 'lou@oakvane.test')
  await choose(page, 'Relation', 'Guardian')
  await choose(page, 'Sex', 'Female')
  await find(page, 'Add Child', 'Lena Brunner')
  await find(page, 'Add Child', 'Jana Keller')
  const sent = page.waitForRequest('**/users/invitation')
  await press(page, 'Add')
  const { user } = (await sent).postDataJSON()
  // "Female" is sent in lower case and beside the profile, while the relation keeps its capital
  // and belongs to the profile.
  assert.deepEqual([user.sex, user.children.length, user.profile_attributes.relation], ['female', 2, 'Guardian'])

  // Found from any page.
  await press(page, 'Next page')
  // The search starts from the second page on purpose. Were the page number kept, the single match
  // would not be found there.
  await page.getByText(/^11-20 of/).waitFor()
  await page.getByRole('searchbox', { name: 'Search for Parents' }).fill('lou moser')
  await page.getByText('1-1 of 1 Items').waitFor()
  await rowOf(page, 'Lou Moser').getByText('Lena Brunner').waitFor()
  await page.getByRole('searchbox', { name: 'Search for Parents' }).fill('tschudi')
  await press(page, 'Children: Ursina Tschudi')
  // Name and group line stand in neighbouring elements, whose texts are joined without a space.
  await page.getByRole('listitem').filter({ hasText: 'Flavia TschudiPrimary | Acorn' }).waitFor()
  await page.keyboard.press('Escape')

  await press(page, 'Copy +41774567890')
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), '+41774567890')
  // The route is set on the context because a page's own route doesn't cover the popup it opens.
  // The empty answer keeps the chat from leaving the test, and the number in the address has lost
  // its plus sign.
  await page.context().route('https://wa.me/**', route => route.fulfill({ body: '' }))
  const chat = page.waitForEvent('popup')
  await press(page, 'Write to Ursina Tschudi')
  await (await chat).waitForURL('https://wa.me/41774567890')

  // The list is found as it was left.
  await page.getByRole('link', { name: 'Ursina Tschudi' }).click()
  await page.getByRole('heading', { name: 'Ursina Tschudi', exact: true }).waitFor()
  await page.goBack()
  await page.getByText('1-1 of 1 Items').waitFor()
})

test('a teacher hands her classes over before she leaves, and comes back without any', async () => {
  // Signed in before she is archived, so that the end of this session can be seen further down.
  const teacher = await openAs('grace.whitfield', '/students')
  const page = await openAs('admin', '/uam/teachers')
  await press(page, 'Filter by Groups')
  await page.getByRole('checkbox', { name: 'Cedar' }).click()
  await press(page, 'Apply')
  await page.getByText('1-1 of 1 Items').waitFor()
  // A pattern is needed now, because the button's name goes on once a filter is set.
  await press(page, /^Filter by Groups/)
  await press(page, 'Reset')
  await rowOf(page, 'Yannick Favre').waitFor()

  await pickAction(page, 'Grace Whitfield', 'Archive')
  const dialog = page.getByRole('dialog', { name: 'Archive User' })
  const archive = dialog.getByRole('button', { name: 'Archive' })
  await isOff(archive)
  await press(page, 'Search...')
  // Noa's option shows that the list has loaded. Only then does the missing Grace mean that she
  // can't take over from herself.
  await page.getByRole('option', { name: 'Noa Steiner' }).waitFor()
  assert.equal(await page.getByRole('option', { name: 'Grace Whitfield' }).count(), 0)
  await page.getByRole('option', { name: 'Noa Steiner' }).click()
  await find(page, 'Search...', 'Yannick Favre')
  // Noa is chosen and taken off again, so Yannick alone receives the classes.
  await press(page, 'Remove Noa Steiner')
  await page.route('**/state_updater', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await archive.click()
  await page.getByText('Failed to update state').waitFor()
  await archive.click()
  await dialog.waitFor({ state: 'detached' })
  // Grace's three classes go to Yannick: his row names one and counts the other two as +2.
  await rowOf(page, 'Yannick Favre').getByText('+2').waitFor()
  assert.equal(await rowOf(page, 'Grace Whitfield').count(), 0)
  // Typing makes her open page ask the server again, and the answer shows that archiving ended her
  // session.
  await teacher.getByRole('searchbox').fill('lena')
  await teacher.getByText('You are not signed in.').waitFor()

  await press(page, 'Archived')
  await rowOf(page, 'Ruth Ammann').waitFor()
  // Ruth's row is awaited first, so the count is taken on the archived list and not on the one
  // before it.
  assert.equal(await page.getByRole('button', { name: /^Change Group/ }).count(), 0)
  await pickAction(page, 'Grace Whitfield', 'Unarchive')
  await rowOf(page, 'Grace Whitfield').waitFor({ state: 'detached' })
  // The same button leads back to the list of those who are here.
  await press(page, 'Archived')
  // Those who are still expected are there again, too.
  await rowOf(page, 'Jon Egli').waitFor()

  await press(page, 'Change Group: Yannick Favre')
  await press(page, 'Remove Cedar')
  await find(page, 'Search...', 'Willow')
  const sent = page.waitForRequest('**/change_rooms')
  await press(page, 'Change')
  // He had three groups, lost Cedar and gained Willow: 3 - 1 + 1 = 3. The request carries the
  // whole new list and not just the change.
  assert.equal((await sent).postDataJSON().user.group_ids.length, 3)
  await rowOf(page, 'Yannick Favre')
    .getByRole('button', { name: /^Beech/ })
    .click()
  await page.getByRole('listitem').filter({ hasText: 'Willow' }).waitFor()
})

test('everybody finds the people that concern them, and is offered what they may do', async () => {
  const page = await openAs('ana.ferreira', '/uam')
  await page.getByRole('link', { name: /^Teachers/ }).waitFor()
  // Two links only, teachers and parents. The administrators are missing here, and calling their
  // address directly is refused below.
  assert.equal(await page.getByRole('listitem').getByRole('link').count(), 2)
  await page.getByRole('link', { name: /^Parents/ }).click()
  await rowOf(page, 'Mara Brunner').waitFor()
  assert.deepEqual(await page.getByRole('tab').allInnerTexts(), ['USER LISTING'])
  assert.equal(await page.getByRole('button', { name: 'Add Parents' }).count(), 0)
  await press(page, 'Actions for Mara Brunner')
  assert.deepEqual(await page.getByRole('menuitem').allInnerTexts(), ['Edit'])
  await page.getByRole('menuitem').click()
  await page.waitForURL('**/uam/parents/*?mode=edit')
  await page.goto('/uam/admins')
  await page.getByText('You are not authorized').waitFor()

  const office = await openAs('admin', '/uam/admins')
  // The total is read instead of written down, so the steps hold for any number of seeded
  // administrators. From 12, archiving one leaves 11 and deleting another leaves 10.
  const all = await readTotal(office)
  await pickAction(office, 'Reto Caduff', 'Archive')
  await office.getByText(`of ${all - 1} Items`).waitFor()
  await pickAction(office, 'Urs Baumann', 'Delete')
  await office.getByText('Are you sure you want to delete this Admin (Urs Baumann)?').waitFor()
  await press(office, /yes, i/i)
  await office.getByText(`of ${all - 2} Items`).waitFor()
  await office.getByRole('searchbox').fill('nobody')
  await office.getByText('We could not find any admins.').waitFor()
  await office.goto('/uam')
  // The overview must count as the list does, leaving out the archived person as well as the
  // deleted one.
  await office.getByRole('link', { name: `Administrators, ${all - 2} Admins` }).waitFor()
})

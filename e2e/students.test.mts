/*
 * Drives a browser through the student list and the page of a single child, signed in as the
 * office, a teacher or a parent. Each test gets its own browser through openAs, acts by the roles
 * and names a user meets, and judges by what the page then shows or by the requests it sends.
 * Because count() and getAttribute() on a locator answer from the page as it stands or without
 * retrying a comparison, the tests first wait for something that proves the new state has arrived.
 * Requests are caught, held or failed with page.route and waitForRequest, which have to be in
 * place before the click that sends them.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { pickDay } from './faults/describe.mts'
import { isOff, openBrowser, openSchool, readTotal, signIn } from './school.mts'

openSchool()

/**
 * The id comes from the whole phrase, child and family together, so this works for children of
 * this one family.
 */
const pageOf = (child: string) => `/students/${idOf(`${child} Brunner of parent@oakvane.test`)}`

async function openAs(person: string, address = '/students') {
  const page = await openBrowser()
  await signIn(page, person)
  await page.goto(address)
  return page
}

/**
 * hasText matches a part of the text in any cell, ignoring case. That is why the same helper also
 * finds a leave by its reason.
 */
const rowOf = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })
/**
 * A string has to be the button's whole name, so 'Archive' doesn't catch a longer one. With a
 * regular expression, the pattern itself decides how much has to match.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()
/**
 * Some chips are checkboxes and others are radios, and callers needn't know which. Buttons are
 * left out, so a chip and a confirming button may both be called 'Archive'.
 */
const chip = (page: Page, name: string) =>
  page.getByRole('checkbox', { name, exact: true }).or(page.getByRole('radio', { name, exact: true }))

/**
 * The name has to leave exactly one child, or the wait for '1-1 of 1 Items' times out.
 */
async function search(page: Page, name: string) {
  await page.getByRole('searchbox', { name: 'Search for student' }).fill(name)
  await page.getByText('1-1 of 1 Items').waitFor()
}

async function pickAction(page: Page, child: string, action: string) {
  await press(page, `Actions for ${child}`)
  await page.getByRole('menuitem', { name: action, exact: true }).click()
}

test('the office finds students by stage, state, group, joining and name', async () => {
  const page = await openAs('admin')
  const all = await readTotal(page)
  const filters: unknown[] = []
  // Listening starts after the total has been read, so the request for the first list isn't among
  // those collected. The first entry belongs to 'Next page'.
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/children')) filters.push(JSON.parse(searchParams.get('filter')!))
  })

  // Starting from the second page makes the stage filter prove that it returns to the first one:
  // 11-20 has to become 1-10.
  await press(page, 'Next page')
  await page.getByText(/^11-20 of/).waitFor()
  await chip(page, 'Toddler').click()
  await page.getByText(/^1-10 of/).waitFor()
  await chip(page, 'Archive').click()
  await rowOf(page, 'Anouk Brunner').waitFor()
  // Choosing the archive has cleared the stage as well, which the third collected filter confirms
  // with stage null.
  assert.equal(await chip(page, 'Toddler').getAttribute('aria-checked'), 'false')
  await chip(page, 'Archive').click()
  await rowOf(page, 'Lena Brunner').waitFor()
  assert.equal(await readTotal(page), all)

  await press(page, 'Filter Status')
  await page.getByRole('menuitemradio', { name: 'Yet To Join' }).click()
  // Waiting for Lena to go shows that the new filter is in effect. Selin's row alone might have
  // been there before.
  await rowOf(page, 'Lena Brunner').waitFor({ state: 'detached' })
  await rowOf(page, 'Selin Aydin')
    .getByRole('button', { name: /^Yet To Join/ })
    .waitFor()
  // With a state picked, the button is found by the start of its name, whatever follows.
  await press(page, /^Filter Status/)
  await page.getByRole('menuitemradio', { name: 'All' }).click()

  // What was marked and not applied is still marked later.
  await press(page, 'Filter Groups')
  await page.getByRole('dialog').getByRole('checkbox', { name: 'Hazel' }).click()
  // Escape closes the dialog before 'Apply', so Hazel is marked but not yet in effect.
  await page.keyboard.press('Escape')
  await press(page, 'Filter Groups')
  await press(page, 'Apply')
  await rowOf(page, 'Ida Brunner').waitFor()
  await rowOf(page, 'Lena Brunner').waitFor({ state: 'detached' })
  await search(page, 'ida')

  const active = { group: null, stage: null, state: ['active'] }
  // In order: next page, Toddler, archive on, archive off, Yet To Join. The last keeps state
  // active and adds incoming. Requests made after these five are cut off by slice and may vary.
  assert.deepEqual(filters.slice(0, 5), [
    active,
    { ...active, stage: ['toddler'] },
    { ...active, state: ['archive'] },
    active,
    { ...active, incoming: true },
  ])

  // From here on each list request fails, so the next chip has to bring up the error message.
  await page.route(/\/children\?/, route => route.fulfill({ status: 500 }))
  await chip(page, 'Primary').click()
  await page.getByText('Oops!').waitFor()
})

test('a child changes its rooms by keyboard alone, and a failure keeps what was chosen', async () => {
  const page = await openAs('admin')
  await search(page, 'lena brunner')
  const dialog = page.getByRole('dialog', { name: 'Change Group' })
  await page.getByRole('button', { name: 'Change Group: Lena Brunner' }).press('Enter')

  async function add(room: string) {
    await dialog.getByRole('button', { name: 'Group', exact: true }).press('Enter')
    await page.keyboard.type(room)
    // Enter takes an option from the list, so typing must first have narrowed it to this single
    // room. Without the wait, a quick Enter could choose another one.
    await page.getByRole('option', { name: room }).and(page.locator(':only-child')).waitFor()
    await page.keyboard.press('Enter')
    await page.getByRole('listbox').waitFor({ state: 'detached' })
  }
  const isDefault = (room: string) => dialog.getByRole('switch', { name: `Default? ${room}` })

  // She is there already.
  await add('Maple')
  // Acorn, Oak and Maple make three switches. A second row for Maple would make four.
  assert.equal(await dialog.getByRole('switch').count(), 3)
  await add('Willow')
  await dialog.getByRole('button', { name: 'Remove Oak' }).press('Enter')
  // Escape with unsaved changes asks first. Cancelling that question returns to the dialog with
  // Willow added and Oak removed, which the request further down depends on.
  await page.keyboard.press('Escape')
  await page.getByRole('alertdialog', { name: 'Close without saving?' }).getByTestId('cancelBtn').click()
  // This switches the default off and leaves no room as default, so saving has to stop at the
  // message until Willow takes over.
  await isDefault('Acorn').press('Space')
  const save = dialog.getByRole('button', { name: 'Change' })
  await save.press('Enter')
  await dialog.getByText('Please set a default group').waitFor()
  await isDefault('Willow').press('Space')
  assert.equal(await dialog.getByText('Please set a default group').count(), 0)

  // Just one request is answered with 422. The second save passes to the school with the same
  // choices, as nothing is entered again in between.
  await page.route('**/change_room', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await save.press('Enter')
  await page.getByText('Failed to change room').waitFor()
  // The wait starts before the key is pressed, since a request that has already gone out would be
  // missed.
  const sent = page.waitForRequest('**/change_room')
  await save.press('Enter')
  const { child } = (await sent).postDataJSON()
  const rows: { _id?: string; primary: boolean; _destroy?: true }[] = child.group_memberships_attributes
  // Stored memberships carry an _id and the new one doesn't. The removed room is still sent,
  // marked with _destroy, so three stored rows and one new one make four, with Willow alone as
  // primary.
  assert.deepEqual(
    rows.map(({ _id, primary, _destroy }) => [_id !== undefined, primary, _destroy]),
    [
      [true, false, undefined],
      [true, false, undefined],
      [true, false, true],
      [false, true, undefined],
    ],
  )
  await dialog.waitFor({ state: 'detached' })
  await rowOf(page, 'Lena Brunner').getByText('Willow (Default)').waitFor()

  // The next opening begins with what is stored.
  await press(page, 'Change Group: Lena Brunner')
  // This removal is thrown away by confirming the question, so Maple has to be back when the
  // dialog opens again.
  await press(page, 'Remove Maple')
  await page.keyboard.press('Escape')
  await page.getByTestId('confirmBtn').click()
  await press(page, 'Change Group: Lena Brunner')
  await dialog.getByRole('button', { name: 'Remove Maple' }).waitFor()
})

test('a first day moves by two weeks at least, and a child leaves the list and comes back', async () => {
  const page = await openAs('admin')
  await search(page, 'oskar')
  await press(page, 'Yet To Join: Oskar Lindt')
  await page.getByRole('menuitemradio', { name: 'Joined' }).click()
  const change = page.getByRole('dialog').getByRole('button', { name: 'Change' })
  await isOff(change)
  await page.getByRole('combobox', { name: 'Start Date' }).press('Enter')
  // The calendar opens on the first day that can be chosen.
  await page.getByRole('gridcell').first().waitFor()
  // Enter picks the day that has the focus, so the calendar's cells have to be there first.
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
  const moved = page.waitForRequest('**/update_start_date')
  await change.click()
  // The first day on offer is two weeks from today: on 1 March it would be 15 March.
  assert.deepEqual((await moved).postDataJSON(), { start_date: addDays(today(), 14) })
  await page.getByText('The joining date of the student has been changed successfully').waitFor()

  // The search for 'oskar' stays on throughout, so the list is empty as soon as he leaves it, both
  // when archived and when activated from the archive.
  await pickAction(page, 'Oskar Lindt', 'Archive')
  await press(page, 'Archive')
  await page.getByText('This list is empty').waitFor()
  await chip(page, 'Archive').click()
  await pickAction(page, 'Oskar Lindt', 'Activate')
  await press(page, 'Activate')
  await page.getByText('This list is empty').waitFor()
  await chip(page, 'Archive').click()
  await rowOf(page, 'Oskar Lindt').waitFor()
})

test('one page tells everything about a child, and leads to its siblings with nothing half typed', async () => {
  const page = await openAs('admin')
  await page.getByRole('link', { name: 'Ida Brunner' }).click()
  await page.getByRole('heading', { name: 'Ida Brunner', exact: true }).waitFor()
  await page.getByText('Authorized Pickup', { exact: true }).click()
  await page.getByText('Elsbeth Brunner (Extended Family)').waitFor()
  await page.getByRole('button', { name: 'Parents' }).click()
  await page.getByRole('link', { name: 'Mara Brunner (Mother)' }).waitFor()
  await page.getByRole('tab', { name: 'Health' }).click()
  await page.getByText('Coeliac disease').waitFor()
  // The office reads it, and its family changes it.
  assert.equal(await page.getByRole('button', { name: /health concern|Nut allergy/ }).count(), 0)

  await page.getByRole('tab', { name: 'General' }).click()
  await press(page, 'Edit')
  await page.getByRole('textbox', { name: 'First Name' }).fill('Idaline')
  // Going back leaves the form without cancelling it, so the typed name has to survive until the
  // form is opened again.
  await page.goBack()
  await pickAction(page, 'Ida Brunner', 'Edit')
  // Looking elsewhere loses nothing, and it goes to nobody else's page.
  assert.equal(await page.getByRole('textbox', { name: 'First Name' }).inputValue(), 'Idaline')
  await page.getByText('It isn’t saved yet').waitFor()
  // Cancelling drops the draft. The sibling's page must then open without any text field.
  await press(page, 'Cancel')
  await page.getByRole('link', { name: 'Moritz Brunner' }).click()
  await page.getByRole('heading', { name: 'Moritz Brunner', exact: true }).waitFor()
  assert.equal(await page.getByRole('textbox').count(), 0)

  await pickAction(page, 'Moritz Brunner', 'Terminate')
  await page.getByText('You are trying to terminate the following student from Oakvane').waitFor()
  await press(page, 'Terminate')
  await page.getByText('Terminated', { exact: true }).waitFor()
  assert.equal(await page.getByRole('button', { name: 'Edit', exact: true }).count(), 0)
  // The address asks for the form directly, but a terminated child must not get one, just as the
  // Edit button is gone. The mode stays in the address, which is why the form appears by itself
  // after activation.
  await page.goto(`${pageOf('Moritz')}?mode=edit-profile`)
  await page.getByText('Terminated', { exact: true }).waitFor()
  assert.equal(await page.getByRole('textbox').count(), 0)
  await pickAction(page, 'Moritz Brunner', 'Activate')
  await press(page, 'Activate')
  // What the address asks for holds from now on.
  await page.getByRole('textbox', { name: 'First Name' }).waitFor()
})

test('a teacher signs a child in and out on its page, and reports, changes and withdraws a leave', async () => {
  const page = await openAs('teacher', pageOf('Lena'))
  await page.getByRole('tab', { name: 'Attendance' }).click()
  const box = (name: string) => page.getByRole('checkbox', { name: `${name} Lena Brunner` })
  await box('Sign in').click()
  await page.getByRole('dialog').getByText('Assigned Classrooms: Acorn').waitFor()
  await press(page, 'Sign In')
  // The box exists before it can be used, so the wait is for one that isn't disabled.
  await box('Sign out').and(page.locator(':not([aria-disabled=true])')).waitFor()
  assert.equal(await box('Sign in').getAttribute('aria-checked'), 'true')
  await box('Sign out').click()
  // A gate that holds attendance requests until answer() is called. It is set before signing out,
  // so the log opens while the page still knows the sign-in alone, and the sign-out has to appear
  // in the open dialog afterwards.
  const { promise: isOpen, resolve: answer } = Promise.withResolvers<void>()
  await page.route('**/child_attendance*', route => isOpen.then(() => route.continue()))
  await press(page, 'Sign Out')
  await page.getByText('Child signed out successfully').waitFor()
  await press(page, 'Sign-ins and sign-outs of Lena Brunner')
  // The log that was opened early follows what the school tells.
  await page.getByRole('dialog').getByText('Signed in by Noa Steiner').waitFor()
  answer()
  await page.getByRole('dialog').getByText('Signed out by Noa Steiner').waitFor()
  await page.keyboard.press('Escape')

  await press(page, 'Add Sick Leave')
  // The list goes there with whoever looks for it.
  for (const field of ['Start date', 'Last Date']) await pickDay(page, field, 7)
  await page.getByTestId('reason').fill('A cold')
  await press(page, 'Confirm')
  await chip(page, 'Leave Management').click()
  await rowOf(page, 'A cold')
    .getByRole('button', { name: /^Actions for Sick Leave/ })
    .click()
  await page.getByTestId('leaveEdit').click()
  // The days are picked in the opposite order from before, so both orders are exercised, once on a
  // new leave and once on a stored one.
  for (const field of ['Last Date', 'Start date']) await pickDay(page, field, 7)
  await page.getByTestId('reason').fill('The flu')
  await press(page, 'Confirm')
  await rowOf(page, 'The flu')
    .getByRole('button', { name: /^Actions for Sick Leave/ })
    .click()
  await page.getByTestId('leaveRemove').click()
  await press(page, 'Yes, I’m Sure')
  await page.getByText('This list is empty').waitFor()
  await chip(page, 'Schedule').click()
  await page.getByText('Monday').waitFor()
})

test('nobody is offered what isn’t theirs', async () => {
  const page = await openAs('teacher')
  // The counts below would also be zero on a page still loading, so Lena's row has to be there
  // first.
  await rowOf(page, 'Lena Brunner').waitFor()
  assert.equal(await page.getByRole('button', { name: 'Actions for Lena Brunner' }).count(), 0)
  assert.equal(await page.getByRole('button', { name: 'Change Group: Lena Brunner' }).count(), 0)
  assert.equal(await page.getByRole('link', { name: 'Mara Brunner' }).count(), 0)
  // A teacher who asks for the form by its address gets the page for reading, without fields or
  // actions.
  await page.goto(`${pageOf('Lena')}?mode=edit-profile`)
  await page.getByRole('heading', { name: 'Basic Information' }).waitFor()
  assert.equal(await page.getByRole('textbox').count(), 0)
  assert.equal(await page.getByRole('button', { name: /^(Actions|Change)/ }).count(), 0)

  // Lena belongs to this parent's family, and even so the parent is refused this page.
  const parent = await openAs('parent', pageOf('Lena'))
  await parent.getByText('You are not authorized').waitFor()
})

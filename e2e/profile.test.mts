/*
 * Plays in a browser what people do on their own profile pages: completing, editing and cancelling
 * the form, changing photos and the password, deleting the account. Most stories come in through
 * openProfile, which signs in and waits until the wanted page stands. They then compare what the
 * page shows with what it sends, which nextSave reads from the update request. Where a refusal is
 * to be shown regardless of the data, page.route answers in the server's place. Counts don't wait,
 * so something visible is awaited before them.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { choosePhoto, desk, fillSignIn, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/** Signs in and goes to a page of the person's own profile. */
async function openProfile(name: string, path = '', window = phone) {
  const page = await openBrowser(window)
  await signIn(page, name)
  // Going on before the sign-in has landed here could leave the next page without a session.
  await page.waitForURL('**/my-child')
  await page.goto('/my-profile')
  // The app completes this address with the person's id, and path is hung on to the result:
  // /my-profile/abc becomes /my-profile/abc/general. Without the wait, page.url() could still lack
  // the id.
  await page.waitForURL(/my-profile\/\w+$/)
  if (path) await page.goto(page.url() + path)
  await page.getByRole('heading', { level: 1 }).waitFor()
  return page
}

/**
 * Unless exact, a name also matches as part of a longer one: 'Street' would find 'Street No' too,
 * and Playwright refuses to fill when two fields match.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const toast = (page: Page, text: string) => page.getByText(text).last().waitFor()

/** The profile that the next save sends. */
const nextSave = async (page: Page) =>
  (await page.waitForRequest('**/update_profile')).postDataJSON().user.profile_attributes

test('a parent whose address nobody knows is led to the form, and never asked again after that', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'newparent')
  // A locator looks nothing up until it is used, so this one can be made now and counted on the
  // second visit.
  const request = page.getByRole('alertdialog', { name: 'complete your profile' })
  await page.getByRole('button', { name: 'Update Profile' }).click()
  await page.waitForURL(/my-profile\/\w+\/general\?mode=edit-profile$/)

  await page.getByRole('button', { name: 'Save' }).click()
  await page.getByText('The phone number is invalid').waitFor()
  // Of the eight entries made below, the phone number has its own message, which leaves 3 choices
  // and 4 address fields: 7.
  assert.equal(await page.getByText('This field is required').count(), 7)
  for (const [name, choice] of [
    ['Relationship', 'Mother'],
    ['Sex', 'Female'],
    ['Marital status', 'Single'],
  ] as const) {
    await page.getByRole('combobox', { name }).press('Enter')
    await page.getByRole('option', { name: choice, exact: true }).click()
  }
  await field(page, 'Mobile Number').fill('079 111 22 33')
  await field(page, 'Street').fill('Bachweg')
  await field(page, 'Street No').fill('3')
  await field(page, 'Zip Code').fill('8001')
  await field(page, 'City').fill('Zurich')
  await page.getByRole('button', { name: 'Save' }).click()
  // Playwright treats the line break as a space when it compares texts. The country stands there
  // although nobody has entered it here.
  await page.getByText('Bachweg 3 8001\nZurich, Switzerland').waitFor()
  assert.equal(new URL(page.url()).search, '')

  // The dialog must stay away on a fresh load, too. The heading is awaited because a count of 0
  // would also hold on a page that is still empty.
  await page.goto('/my-child')
  await page.getByRole('heading', { level: 1 }).waitFor()
  assert.equal(await request.count(), 0)
})

test('a parent edits the profile by keyboard alone, and nothing is lost that the form doesn’t show', async () => {
  const page = await openBrowser(desk)
  // Adds a field to the real answer on its way to the app. This has to be in place before the
  // sign-in, or the app could read the profile without it.
  await page.route('**/users/current', async route => {
    const response = await route.fetch()
    const json = await response.json()
    json.user.profile.allergy_card = 'a field that this app doesn’t know'
    await route.fulfill({ response, json })
  })
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  await page.getByRole('button', { name: 'Mara Brunner' }).press('Enter')
  await page.getByRole('menuitem', { name: 'My Profile' }).press('Enter')
  await page.getByRole('link', { name: 'General' }).press('Enter')
  await page.getByRole('link', { name: 'Edit' }).press('Enter')

  // The form has taken the focus.
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'First Name')
  // No field is named here: the keys go to whatever has the focus, which is why the story waits
  // for First Name first.
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.type('Mara Lea')
  await field(page, 'Work Place').focus()
  await page.keyboard.press('ControlOrMeta+A')
  await page.keyboard.press('Delete')
  // The listening has to begin before the key that sends the form; begun afterwards, it could miss
  // the request.
  const sent = nextSave(page)
  await page.keyboard.press('Enter')

  const { first_name, workplace, addresses, allergy_card, avatar, attendance_pin_code } = await sent
  assert.deepEqual([first_name, workplace], ['Mara Lea', ''])
  // The save carries the whole profile, so the second address, the unknown field, the photo and
  // the PIN must be in it although nobody touched them.
  assert.deepEqual(
    addresses.map(({ street }: { street: string }) => street),
    ['Lindenweg', 'Via Nassa'],
  )
  assert.ok(allergy_card && avatar.url && attendance_pin_code)
  // The step to the parent element confines the search to this row, as other empty values may show
  // a dash as well.
  await page.getByText('Work Place:').locator('xpath=..').getByText('-', { exact: true }).waitFor()
  await page.waitForFunction(() => document.activeElement?.textContent === 'Edit')
})

test('a refused save keeps what was typed, and Cancel drops it', async () => {
  const page = await openProfile('partner', '/general?mode=edit-profile')
  // The status is 200 here, so the app has to see the refusal from done alone.
  await page.route('**/update_profile', route => route.fulfill({ json: { done: false } }))
  await field(page, 'City').fill('Bern')
  await page.getByRole('button', { name: 'Save' }).click()
  await toast(page, 'Failed to update')
  assert.equal(await field(page, 'City').inputValue(), 'Bern')
  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByText('Thalwil').waitFor()
})

test('a new photo changes nothing else, neither in the profile nor in an open form', async () => {
  const page = await openProfile('parent')
  // Runs inside the page, where the token of the session lies and the relative address leads to
  // the school.
  const before = await page.evaluate(async () => {
    const headers = { authorization: localStorage.getItem('token')!, 'x-tenant-id': 'oakvane' }
    return (await (await fetch('/api/v1/users/current', { headers })).json()).user.profile
  })
  let saves = 0
  page.on('request', request => {
    if (request.url().endsWith('/update_profile')) saves += 1
  })

  await page.route('**/attachment/upload', route => route.fulfill({ status: 413, json: {} }))
  await choosePhoto(page, 'Change cover photo of')
  await toast(page, 'File size is larger than 5MB')
  await page.unroute('**/attachment/upload')
  // A photo that couldn't be uploaded must not lead to a save.
  assert.equal(saves, 0)

  let sent = nextSave(page)
  await choosePhoto(page, 'Change cover photo of')
  const { cover_photo, ...rest } = await sent
  assert.ok(cover_photo.url)
  // With the old cover photo put back, the sent profile must equal the earlier one exactly. A
  // field that was dropped, added or altered fails here.
  assert.deepEqual({ ...rest, cover_photo: before.cover_photo }, before)
  await toast(page, 'Updated successfully')

  await page.getByRole('link', { name: 'General' }).click()
  await page.getByRole('link', { name: 'Edit' }).click()
  await field(page, 'City').fill('Bern')
  sent = nextSave(page)
  await choosePhoto(page, 'Change photo of')
  const { avatar, addresses } = await sent
  // The form holds Bern, but the photo's save has to send the stored city, or it would save a
  // draft nobody has confirmed.
  assert.equal(addresses[0].city, 'Thalwil')
  await page.locator(`img[src="${avatar.url}"]`).first().waitFor()
  assert.equal(await field(page, 'City').inputValue(), 'Bern')
  // The reverse case: the form was opened before the photo changed, and its save must not bring
  // the old photo back.
  sent = nextSave(page)
  await page.getByRole('button', { name: 'Save' }).click()
  const saved = await sent
  assert.equal(saved.addresses[0].city, 'Bern')
  assert.equal(saved.avatar.url, avatar.url)
})

test('the rest of the family can be looked at, but not changed, and its PINs stay its own', async () => {
  const pickup = await openProfile('pickup')
  const id = pickup.url().split('/').at(-1)
  // This link shows that the page is complete, so the count of 0 below means that the other one is
  // really left out.
  await pickup.getByRole('link', { name: 'Quick Actions' }).waitFor()
  assert.equal(await pickup.getByRole('link', { name: 'Add Children' }).count(), 0)

  const parent = await openProfile('parent')
  await parent.getByRole('link', { name: 'Add Children' }).waitFor()
  await parent.goto(`/my-profile/${id}`)
  await parent.getByRole('heading', { name: 'Elsbeth Brunner' }).waitFor()
  assert.equal(await parent.getByRole('button', { name: /^Change/ }).count(), 0)
  // Asking for the edit mode by address must not open the form either.
  await parent.goto(`/my-profile/${id}/general?mode=edit-profile`)
  await parent.getByText('Pin:').locator('xpath=..').getByText('-', { exact: true }).waitFor()
  assert.equal(await parent.getByRole('link', { name: 'Edit' }).or(parent.getByRole('textbox')).count(), 0)
})

test('a password is changed only with the old one, and the next sign-in asks for the new', async () => {
  const page = await openProfile('partner', '/quick-actions')
  await page.getByRole('link', { name: 'Change Password' }).click()
  const save = page.getByRole('button', { name: 'Save' })
  const names = ['Current Password', 'New Password', 'Confirm new password']
  // Texts go to the fields by position, so a single text fills Current Password and leaves the two
  // others as they are.
  const fill = async (...texts: string[]) => {
    for (const [i, text] of texts.entries()) await field(page, names[i]!).fill(text)
  }

  // One mistake per field, in the order of the messages below. The hyphens of the second text
  // don't satisfy the rule for special characters.
  await fill('short', 'Acorn-and-oak', '')
  await save.click()
  for (const error of ['Too short', 'too few special characters', 'This field is required'])
    await page.getByText(error).waitFor()

  await page.route('**/update_password', route => route.fulfill({ json: { done: false } }))
  await fill('Oakvane!2026', 'Acorn!and!oak', 'Acorn!and!oak')
  await save.click()
  await toast(page, 'Failed to update password')
  await page.unroute('**/update_password')
  // Only the current password is replaced, by a wrong one, so the check below shows that a refusal
  // leaves the new one standing.
  await fill('Oakvane!2025')
  await save.click()
  await toast(page, 'The current password is wrong')
  assert.equal(await field(page, 'New Password').inputValue(), 'Acorn!and!oak')

  await fill('Oakvane!2026')
  await save.click()
  await toast(page, 'Password has been updated successfully')
  // This is handed to the browser as source text and therefore can't use variables from outside
  // itself.
  const isEmpty = () => [...document.querySelectorAll('input')].every(input => input.value === '')
  await page.waitForFunction(isEmpty)
  await fill('Acorn!and!oak')
  await page.getByRole('button', { name: 'Back' }).click()
  await page.getByRole('link', { name: 'Change Password' }).click()
  await field(page, names[0]!).waitFor()
  assert.ok(await page.evaluate(isEmpty), 'what was typed doesn’t wait for whoever comes next')

  const other = await openBrowser(phone)
  await other.goto('/sign-in')
  await fillSignIn(other, 'partner@oakvane.test', 'Acorn!and!oak')
  await other.waitForURL('**/my-child')
})

test('an account is deleted by its password, and its owner stands before the sign-in page', async () => {
  const page = await openProfile('parent2', '/quick-actions')
  await page.getByRole('link', { name: 'Delete Account' }).click()
  const remove = page.getByRole('button', { name: 'Delete' })
  // Too short a text keeps the button off; the longer but wrong one below gets as far as being
  // refused.
  await field(page, 'Password').fill('Oakvane')
  await isOff(remove)
  await field(page, 'Password').fill('Oakvane!2025')
  await remove.click()
  await toast(page, 'The password is wrong')

  await page.getByRole('button', { name: 'Cancel' }).click()
  await page.getByRole('link', { name: 'Delete Account' }).click()
  await field(page, 'Password').fill('Oakvane!2026')
  await remove.click()
  await toast(page, 'Your account has been deleted')
  await page.waitForURL('**/sign-in')
  // The deleted account gets the same message as a wrong password would.
  await fillSignIn(page, 'parent2@oakvane.test')
  await toast(page, 'The email or the password is wrong')
})

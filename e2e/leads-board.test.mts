/*
 * Works the board of leads and tours in the browser, as staff with different rights see it. Each
 * test opens the board through openBoard, finds rows by patterns over their text and changes
 * states through the menu in the row. Failures are made in two ways: a route in the page answers
 * in the school's place, or the test changes the school's data behind the page's back. The last
 * test doesn't touch the board after opening it and changes the data from outside, so the rows
 * must update by themselves.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, isOff, mailsTo, openBrowser, openLine, openSchool, signIn, site } from './school.mts'

openSchool()

async function openBoard(who: string, at: string) {
  const page = await openBrowser(desk)
  await signIn(page, who)
  // The heading shows that the page after signing in is drawn before goto leaves it.
  await page.getByRole('heading', { level: 1 }).waitFor()
  await page.goto(at)
  return page
}
/**
 * The name is used as a regular expression, so “Steffen.*Completed” asks for both in one row and
 * in that order. Signs with a meaning in patterns would need escaping.
 */
const row = (page: Page, name: string) => page.getByRole('row', { name: new RegExp(name) })
const search = (page: Page) => page.getByRole('searchbox')

async function choose(page: Page, name: string, state: string) {
  await row(page, name).getByTestId('statusMenuTrigger').click()
  await page.getByRole('menuitemradio', { name: state }).click()
}

test('a visit moves to an hour that is still free, and what has gone is chosen anew', async () => {
  const page = await openBoard('admin', '/leads?view=tours')
  await choose(page, 'Zanetti', 'Rescheduled')
  const dialog = page.getByRole('dialog', { name: 'Reschedule Tour Request' })
  await dialog.getByRole('button', { name: 'Next month' }).click()
  const days = dialog.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]')
  await days.nth(6).click()
  const hours = dialog.getByRole('radio')
  await hours.first().click()
  // Read while both hours are still offered, as the first is deleted later. The chosen day must
  // have at least two.
  const [first, second] = (await hours.allInnerTexts()) as [string, string]

  await page.route('**/tours/*', route => route.fulfill({ status: 422, json: { error: { message: 'Too late.' } } }))
  await dialog.getByRole('button', { name: 'Propose' }).click()
  await page.getByText('Too late.').waitFor()
  // It was refused for another reason: the hour is still free, and stays chosen.
  assert.equal(await dialog.getByRole('radio', { checked: true }).innerText(), first)
  await page.unroute('**/tours/*')

  const { slots } = await askSchool(page, `/slots?${await monthOnShow(page)}`)
  const day = await dialog.getByRole('gridcell', { selected: true }).innerText()
  // The grid shows a day as “7” and start_time holds it as “07”, so both are compared as numbers.
  // The first free hour of that day is the one chosen above.
  const chosen = slots.find(
    ({ start_time, available }: { start_time: string; available: boolean }) =>
      available && Number(start_time.slice(8, 10)) === Number(day),
  )
  // Takes the hour away while the dialog still offers it, so that the next “Propose” is refused by
  // the school itself.
  await askSchool(page, `/slots/${chosen._id}`, undefined, 'DELETE')
  await dialog.getByRole('button', { name: 'Propose' }).click()
  await page.getByText(/no longer free/).waitFor()
  await hours.filter({ hasText: first }).waitFor({ state: 'detached' })
  await isOff(dialog.getByRole('button', { name: 'Propose' }))
  await hours.filter({ hasText: second }).click()
  // Leafing on to a month without hours must not drop the choice: “Propose” still sends the second
  // hour, which the row shows at the end.
  await dialog.getByRole('button', { name: 'Next month' }).click()
  await dialog.getByText('No slots available.').waitFor()
  await dialog.getByRole('button', { name: 'Propose' }).click()
  await dialog.waitFor({ state: 'detached' })
  await search(page).fill('Zanetti')
  await row(page, `${second}.*Zanetti.*Rescheduled`).waitFor()
})

/** The month after this one, as hours are asked for it. */
async function monthOnShow(page: Page) {
  // The label holds month and year with a space between, so “May 2030” would become
  // month=May&year=2030.
  const name = await page.getByRole('grid').getAttribute('aria-label')
  const [month, year] = name!.split(' ') as [string, string]
  return new URLSearchParams({ month, year })
}

test('a visit ends with a note, which a refusal leaves as it was typed; then nothing more follows', async () => {
  const page = await openBoard('teacher', '/leads?view=tours')
  await choose(page, 'Steffen', 'Completed')
  const note = page.getByRole('textbox', { name: 'Notes' })
  await note.fill('Likes the garden.')
  await page.getByText('Characters left: 17 / 500').waitFor()
  // A touch beside the box asks.
  await page.mouse.click(5, 5)
  // Cancelling the question goes back to the open note, which the steps below still need.
  await page.getByRole('alertdialog', { name: 'Close without saving?' }).getByTestId('cancelBtn').click()
  await page.route('**/tours/*', route => route.fulfill({ status: 500, json: {} }))
  await page.getByRole('button', { name: 'Yes, I’m Sure' }).click()
  await page.getByRole('alert').waitFor()
  assert.equal(await note.inputValue(), 'Likes the garden.')
  await page.unroute('**/tours/*')
  await page.getByRole('button', { name: 'Yes, I’m Sure' }).click()
  await note.waitFor({ state: 'detached' })
  await row(page, 'Steffen.*Completed').waitFor()
  // A completed visit is at its end, so its state can't be changed from the row any more.
  await isOff(row(page, 'Steffen').getByTestId('statusMenuTrigger'))
})

test('a notice leads to its row twice in a row, whatever the board shows, and each view goes by its right', async () => {
  const page = await openBoard('superadmin', '/leads')
  const follow = async (notice: string) => {
    await page.getByTestId('notificationIcon').click()
    await page.getByText(notice).click()
  }
  // The second round follows the same notice again. That works because leadId has left the address
  // by the end of the first; if it stayed, the same address would come up again and nothing would
  // change.
  for (const _ of ['once', 'again']) {
    await page.getByRole('button', { name: 'Archived' }).click()
    // The archive and a search without results both hide the row, so the notice has to undo both.
    await search(page).fill('nobody')
    await page.getByText('This list is empty').waitFor()
    await follow('Olga Petrova has paid')
    await row(page, 'Olga Petrova').waitFor()
    assert.equal(await search(page).inputValue(), 'Petrova')
    await page.waitForURL(address => !address.searchParams.has('leadId'))
  }
  await follow('Marco Steffen would like')
  await row(page, 'Marco Steffen').waitFor()

  // Asks for the leads by address. This account has no right to them and gets the visits instead,
  // without the choice of “Lead Created”.
  const tours = await openBoard('yannick.favre', '/leads?view=leads')
  await row(tours, 'Marco Steffen').waitFor()
  assert.equal(await tours.getByRole('radio', { name: 'Lead Created' }).count(), 0)
})

test('the board follows a child from the waiting list to the school without a reload', async () => {
  const page = await openBoard('admin', '/leads?view=leads&query=Petrova')
  const vera = (state: string) => row(page, `Vera Petrova.*${state}`).waitFor()
  await vera('Waitlisted')
  const childId = idOf('applicant Vera Petrova')
  const place = { state: 'processing', start_date: addDays(today(), 40) }
  await (await openLine('superadmin'))(`PUT /applicants/${childId}/update_state`, place)
  await vera('Awaiting Signature')
  // The last mail to the family is kept as a path on the site, and posting to it signs the
  // contract. The wait before it makes sure that the offer has been made.
  await fetch(site + (await mailsTo('olga.petrova@example.test')).at(-1), { method: 'POST' })
  await vera('Confirmed')
})

/*
 * Works the board of event requests as the office does: answering, searching, filtering and
 * changing events from there. openBoard signs in and goes through the calendar's menu, and column
 * and cards then find things by the name of their column. The number in a column's head is
 * compared with what the actions should do to it, as it can count more than the cards in view.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, openBrowser, openSchool, signIn } from './school.mts'

openSchool()

const column = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
const cards = (page: Page, name: string) => column(page, name).getByRole('listitem')
/**
 * Looks through the whole page, so a name has to fit one button in all columns and dialogs
 * together.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).click()
const dialog = (page: Page) => page.getByRole('dialog').last()

/** How many events a column has, as its head tells. */
const readTotal = async (page: Page, name: string) => Number(await column(page, name).getByText(/^\d+$/).innerText())

async function openBoard() {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.goto('/calendar')
  await press(page, 'More about events')
  await page.getByRole('menuitem', { name: 'Event Requests' }).click()
  // The totals are read right after this, so the cards have to be there first.
  await cards(page, 'Pending').first().waitFor()
  return page
}

test('the office answers requests on the board, where each one moves on to its column', async () => {
  const page = await openBoard()
  // Taken before anything is answered, so the test depends on the differences and not on how many
  // requests the seeds hold.
  const [pending, approved, rejected] = await Promise.all(
    ['Pending', 'Approved', 'Rejected'].map(name => readTotal(page, name)),
  )
  // What is over comes last, and only for reading. On 1 January nothing of this year is.
  if (!today().endsWith('-01-01')) {
    const last = cards(page, 'Pending').last()
    await last.getByText('Expired').waitFor()
    assert.equal(await last.getByRole('button', { name: /^(Approve|Reject)/ }).count(), 0)
  }

  // The pattern stops before the date, which moves with the day on which the tests run.
  await press(page, /^Reject Birthday Visit, Jonas Keller, /)
  await dialog(page).getByRole('textbox', { name: 'Reason' }).fill('The hall is taken')
  await press(page, 'Confirm')
  await cards(page, 'Rejected').filter({ hasText: 'Jonas Keller' }).waitFor()

  await press(page, /^Approve Watch Me Work, Mara Brunner, /)
  await press(page, 'Review Event')
  await dialog(page).getByRole('textbox', { name: 'Event Name' }).fill('The Volcano of Moritz')
  await press(page, 'Add')
  await cards(page, 'Approved').filter({ hasText: 'The Volcano of Moritz' }).waitFor()
  // Two requests have left Pending, one for each of the other columns. With 9, 31 and 4 before, it
  // has to be 7, 32 and 5.
  assert.deepEqual(await Promise.all(['Pending', 'Approved', 'Rejected'].map(name => readTotal(page, name))), [
    pending! - 2,
    approved! + 1,
    rejected! + 1,
  ])
})

test('requests for days of the next year aren’t overlooked, and are told apart by ear', async () => {
  const year = Number(today().slice(0, 4)) + 1
  const page = await openBrowser()
  await signIn(page, 'parent')
  const { children } = await askSchool(page, `/parents/${idOf('parent@oakvane.test')}/my_children`)
  const type = { name: 'Birthday Visit', event_type_id: idOf('event type Birthday Visit') }
  const wish = { ...type, start_time: '14:00', end_time: '15:00', children_ids: [children[0]._id] }
  // Both requests are alike except for their day, so the names of their buttons can differ by
  // nothing but the date.
  for (const day of [`${year}-01-08`, `${year}-01-15`])
    await askSchool(page, '/events', { event: { ...wish, start_date: day, end_date: day } })

  const board = await openBoard()
  await press(board, `2 more in ${year}`)
  for (const day of ['Jan 8', 'Jan 15'])
    await board.getByRole('button', { name: `Approve Birthday Visit, Mara Brunner, ${day}, ${year}` }).waitFor()
})

test('the board is searched and filtered, and leads to an event that is changed there', async () => {
  const page = await openBoard()
  // The head counts all 31, while 30 cards are shown at first.
  assert.deepEqual([await readTotal(page, 'Approved'), await cards(page, 'Approved').count()], [31, 30])
  await press(page, 'Filter Events')
  await page.getByRole('checkbox', { name: 'Progress Report' }).click()
  await press(page, 'Apply')
  await column(page, 'Approved').getByText('0', { exact: true }).waitFor()
  const proposal = cards(page, 'Rescheduled')
  // The s flag lets the dot run over line breaks between the two schedules. innerText also insists
  // on exactly one card in that column.
  assert.match(await proposal.innerText(), /Previous Schedule:.+Proposed Schedule:/s)
  await press(page, 'Filter Events')
  await press(page, 'Reset')

  await page.getByRole('searchbox').fill('lantern')
  // Waits for the search to take effect, so that the card is pressed in the list that was
  // searched.
  await column(page, 'Approved').getByText('1', { exact: true }).waitFor()
  await press(page, /^Lantern Party, /)
  await press(page, 'Edit Lantern Party')
  await dialog(page).getByRole('textbox', { name: 'Event Name' }).fill('Lantern Feast')
  await press(page, 'Next')
  await press(page, 'Add')
  await dialog(page).getByRole('heading', { name: 'Lantern Feast' }).waitFor()
})

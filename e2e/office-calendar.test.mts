import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, spoken, today } from '../sandbox/days.mts'
import { askSchool, chooseFile, drawPhoto, openBrowser, openSchool, signIn } from './school.mts'

openSchool()

async function openCalendar(who = 'admin') {
  const page = await openBrowser()
  await signIn(page, who)
  await page.goto('/calendar')
  await button(page, /^Morning Circle, /).waitFor()
  return page
}

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const panel = (page: Page, name: string) => page.getByRole('dialog', { name, exact: true })
const yes = /^yes, i/i

async function showPeriod(page: Page, period: string) {
  await button(page, /^(daily|weekly|monthly)$/).click()
  await page.getByRole('menuitemradio', { name: period }).click()
}

/** Follows the notice of that text from wherever the page stands. */
async function followNotice(page: Page, text: string) {
  await button(page, /notifications/i).click()
  await button(page, new RegExp(text)).click()
}

test('a notice opens the panel of its event, twice in a row, with the guests and what they have answered', async () => {
  const page = await openCalendar()
  const details = panel(page, 'Event Details')
  for (let i = 0; i < 2; i++) {
    await followNotice(page, 'lantern party')
    await details.getByRole('heading', { name: 'Lantern Party' }).waitFor()
    if (i === 0) await button(page, 'Close').click()
  }
  await details.getByRole('button', { name: /^PARENTS \(/ }).click()
  await details.getByText('parent2@oakvane.test').waitFor()

  await details.getByRole('button', { name: 'View RSVP Responses' }).click()
  const responses = panel(page, 'RSVP Responses')
  await responses.getByText('👉 A lantern').waitFor()
  assert.ok((await responses.getByText('Not responded').count()) > 0)
  await responses.getByRole('button', { name: 'Back to details' }).click()

  await details.getByRole('button', { name: 'Delete Lantern Party' }).click()
  await button(page, yes).click()
  await details.waitFor({ state: 'detached' })
  await button(page, /^Lantern Party, /).waitFor({ state: 'detached' })
})

test('a request is moved to another day, after a refusal that loses nothing', async () => {
  const page = await openCalendar()
  await followNotice(page, 'birthday visit')
  const request = panel(page, 'Event Request')
  await request.getByText('<b>Two cakes</b>').waitFor()
  await request.getByRole('button', { name: 'Reject' }).click()
  await request.getByRole('checkbox', { name: /^Propose/ }).click()
  await request.getByRole('button', { name: 'Confirm' }).click()
  assert.equal(await request.getByText('This field is required').count(), 5)

  const reason = request.getByRole('textbox', { name: 'Reason' })
  await reason.fill('The hall is taken')
  for (const [field, confirm] of [
    ['Start Date', 'OKAY'],
    ['Start Time', /^ok/i],
    ['End Time', /^ok/i],
  ] as const) {
    await request.getByRole('combobox', { name: field }).press('Enter')
    const picker = panel(page, field)
    // The keyboard begins at the first day that can be chosen.
    if (confirm === 'OKAY') {
      await picker.getByRole('gridcell').first().waitFor()
      await page.keyboard.press('Enter')
    }
    await picker.getByRole('button', { name: confirm }).click()
  }
  await page.route('**/events/*', route => route.fulfill({ status: 422, json: {} }), { times: 1 })
  await request.getByRole('button', { name: 'Confirm' }).click()
  await page.getByRole('alert').first().waitFor()
  assert.equal(await reason.inputValue(), 'The hall is taken')

  const sent = page.waitForRequest(sent => sent.method() === 'PUT')
  await request.getByRole('button', { name: 'Confirm' }).click()
  const { event } = (await sent).postDataJSON()
  await request.waitFor({ state: 'detached' })
  assert.equal(event.state, 'rescheduled')
  assert.deepEqual([event.end_date, event.start_time], [event.propose_start_date, event.propose_start_time])
})

test('the lists and "more" lead to a day, also by keyboard', async () => {
  const page = await openCalendar()
  await button(page, /^Book Week Dec/)
    .last()
    .press('Enter')
  await button(page, new RegExp(`^Book Week, .* ${spoken(addDays(today(), -1))}, `)).waitFor()
  await button(page, 'Today').click()
  await showPeriod(page, 'Monthly')
  await button(page, /more/).first().press('Enter')
  await button(page, /^Parents’ Hour: Elm, /).waitFor()
})

test('event types are added with all that they need, changed and deleted, and the built-in ones stay', async () => {
  const page = await openCalendar()
  const openTypes = async () => {
    // By keyboard, as the notices of several saves in a row lie over it.
    await button(page, 'More about events').press('Enter')
    await page.getByRole('menuitem', { name: 'Event Type' }).press('Enter')
    await button(page, 'Edit Holidays').waitFor()
  }
  await openTypes()
  assert.equal(await button(page, 'Delete Holidays').count(), 0)
  await button(page, 'Add Event Type').click()
  await button(page, 'Save').click()
  await page.getByText('Add at least one date').waitFor()
  await page.getByRole('textbox', { name: 'Event Type' }).fill('Harvest')
  await page.getByRole('textbox', { name: 'Event description' }).fill('Apples and pears.')
  await chooseFile(page, /choose file/i, await drawPhoto(page))
  await button(page, 'Crop').click()
  await button(page, 'Remove the picture').waitFor()
  await page.getByRole('combobox', { name: 'Available dates' }).press('Enter')
  await page.getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await button(page, 'OKAY').click()
  await button(page, 'Save').click()
  await panel(page, 'Event Type').waitFor({ state: 'detached' })

  await openTypes()
  await button(page, 'Edit Harvest').waitFor()
  await button(page, 'Edit Garden Day').click()
  await page.getByRole('textbox', { name: 'Event Type' }).fill('Orchard Day')
  await button(page, 'Save').click()
  await panel(page, 'Event Type').waitFor({ state: 'detached' })
  const { event_types } = await askSchool(page, '/event_types')
  assert.ok(event_types.some(({ name }: { name: string }) => name === 'Orchard Day'))

  await openTypes()
  await button(page, 'Delete Orchard Day').click()
  await button(page, yes).click()
  await button(page, 'Delete Orchard Day').waitFor({ state: 'detached' })
})

test('who may only look finds no way to change anything, and who may update edits without planning', async () => {
  const teacher = await openCalendar('teacher')
  assert.equal(await button(teacher, 'Add Event').count(), 0)
  await button(teacher, /^Singing Together, /).click()
  await panel(teacher, 'Event Details').getByText('All rooms meet in the hall.').waitFor()
  assert.equal(await button(teacher, /^(Edit|Delete) Singing/).count(), 0)

  const samuel = await openCalendar('samuel.odermatt')
  assert.equal(await button(samuel, 'Add Event').count(), 0)
  await button(samuel, /^Singing Together, /).click()
  await button(samuel, 'Edit Singing Together').click()
  await panel(samuel, 'Update Event').getByRole('textbox', { name: 'Event Name' }).waitFor()
})

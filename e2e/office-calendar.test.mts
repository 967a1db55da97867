import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, spoken, today } from '../sandbox/days.mts'
import {
  askSchool,
  chooseFile,
  desk,
  drawPhoto,
  filterOf,
  openBrowser,
  openSchool,
  refuseWrites,
  signIn,
} from './school.mts'

openSchool()

async function openCalendar(who = 'admin', window = desk) {
  const page = await openBrowser(window)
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
  await refuseWrites(page, '**/events/*')
  await request.getByRole('button', { name: 'Confirm' }).click()
  await page.getByText('Not today.').waitFor()
  await page.unroute('**/events/*')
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
  await button(page, /^Book Week \w/)
    .last()
    .press('Enter')
  await button(page, new RegExp(`^Book Week, .* ${spoken(addDays(today(), -1))}, `)).waitFor()
  await button(page, 'Today').click()
  await showPeriod(page, 'Monthly')
  await button(page, /more/).first().press('Enter')
  await button(page, /^Parents’ Hour: Elm, /).waitFor()
})

test('what could be read of the calendar shows, and a line says what is missing', async () => {
  const page = await openCalendar()
  const visits = /\/tours\?/
  await page.route(visits, route => route.fulfill({ status: 500, json: {} }))
  await page.reload()
  await button(page, /^Morning Circle, /).waitFor()
  await page.getByText('The visits couldn’t be read.').waitFor()

  // One of them has a time that no clock shows.
  await page.unroute(visits)
  await page.route(visits, async route => {
    const answer = await (await route.fetch()).json()
    answer.tours[0].start_time = '99:99'
    await route.fulfill({ json: answer })
  })
  await button(page, 'Try Again').click()
  await page.getByText(/^1 entry can’t be shown/).waitFor()
  await button(page, /^Morning Circle, /).waitFor()

  await page.unroute(visits)
  await page.goto('/calendar?eventId=gone')
  const note = page.getByText('What the link led to isn’t here any more.')
  await note.waitFor()
  await button(page, 'Next day').click()
  await note.waitFor({ state: 'detached' })
})

test('late visits hold back no event, and move nothing when they come', async () => {
  const page = await openCalendar()
  const late = Promise.withResolvers<void>()
  await page.route(/\/tours\?/, async route => {
    await late.promise
    await route.continue()
  })
  await page.reload()
  const event = button(page, /^Singing Together, /)
  await event.waitFor()
  const topOf = () => event.evaluate(item => item.getBoundingClientRect().top)
  const top = await topOf()
  assert.equal(await button(page, /^Tour request/).count(), 0)
  late.resolve()
  await button(page, /^Tour request/)
    .first()
    .waitFor()
  assert.equal(await topOf(), top)
})

test('at midnight the calendar goes on to the new day, and who has chosen another one stays there', async () => {
  const page = await openBrowser()
  await page.clock.install({ time: new Date(`${today()}T23:58`) })
  await signIn(page, 'admin')
  await page.goto('/calendar')
  const days = page.getByRole('button', { name: /^\d+ \w+ \d{4}$/ })
  const evening = await days.textContent()
  await page.clock.fastForward('03:00')
  await days.getByText(evening!).waitFor({ state: 'detached' })
  await button(page, 'Today').and(page.locator(':disabled, [aria-disabled=true]')).waitFor()

  await button(page, 'Previous day').click()
  await days.getByText(evening!).waitFor()
  const isNewDay = page.waitForResponse(/\/events\?/)
  // A day can have an hour more.
  await page.clock.fastForward('25:00:00')
  await isNewDay
  assert.equal(await days.textContent(), evening)
})

test('on an upright tablet the lists and the month at the foot lead up to a day', async () => {
  const page = await openCalendar('admin', { viewport: { width: 820, height: 1180 } })
  const entry = button(page, /^Book Week \w/).last()
  await entry.scrollIntoViewIfNeeded()
  await entry.click()
  const event = button(page, new RegExp(`^Book Week, .* ${spoken(addDays(today(), -1))}, `))
  await event.waitFor()
  assert.ok(await event.evaluate(item => item.getBoundingClientRect().top > 0))

  await page.setViewportSize({ width: 768, height: 800 })
  await page.getByRole('gridcell', { selected: true }).click()
  assert.ok(await button(page, 'Today').evaluate(item => item.getBoundingClientRect().top > 0))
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
  await button(teacher, /^PARENTS \(/).click()
  await teacher.getByText('parent2@oakvane.test').waitFor()
  // Nobody reads what is sent to such an address.
  assert.equal(await teacher.getByText(/^migrated\+/).count(), 0)
  assert.equal(await button(teacher, /^(Edit|Delete) Singing/).count(), 0)
  await button(teacher, 'Close').click()
  const filter = { period: 'yearly', start_date: today(), state: ['requested'] }
  const { events } = await askSchool(teacher, `/events?query=Birthday&${filterOf(filter)}`)
  await teacher.goto(`/calendar?eventId=${events[0].ref_id}`)
  await panel(teacher, 'Event Request').getByText('<b>Two cakes</b>').waitFor()
  // There are no buttons to which it could belong.
  assert.equal(await teacher.getByText('You can accept the event').count(), 0)

  const samuel = await openCalendar('samuel.odermatt')
  assert.equal(await button(samuel, 'Add Event').count(), 0)
  await button(samuel, /^Singing Together, /).click()
  await button(samuel, 'Edit Singing Together').click()
  await panel(samuel, 'Update Event').getByRole('textbox', { name: 'Event Name' }).waitFor()
})

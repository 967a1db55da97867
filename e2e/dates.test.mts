import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { isOff, openBrowser, openSchool, phone } from './school.mts'

openSchool()

/** The gallery's dates on a Monday morning. */
async function openDates(options?: Parameters<typeof openBrowser>[0]) {
  const page = await openBrowser(options)
  await page.clock.install({ time: new Date('2025-02-03T10:00') })
  await page.goto('/gallery?section=dates')
  await page.getByRole('heading', { name: 'UIDateBar' }).waitFor()
  return page
}

async function type(page: Page, ...keys: string[]) {
  for (const key of keys) await page.keyboard.press(key)
}

const field = (page: Page, name: string) => page.getByRole('combobox', { name, exact: true })
const day = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('gridcell', { name: new RegExp(` ${name}`) })
const focused = (page: Page) => page.evaluate(() => document.activeElement?.ariaLabel)

test('a date is picked by keyboard alone, and Escape leaves the old one', async () => {
  const page = await openDates()
  const birthday = field(page, 'Date of birth')
  await birthday.press('Enter')
  await day(page, '3 February 2022').waitFor()
  assert.equal(await focused(page), 'Thursday 3 February 2022')
  await type(page, 'ArrowLeft', 'PageDown', 'End', 'ArrowDown', 'Enter')
  await page.locator('[aria-selected=true][aria-label="Sunday 13 March 2022"]').waitFor()
  await type(page, 'Escape')
  assert.equal(await birthday.inputValue(), '3rd Feb, 2022')

  await type(page, 'Enter')
  await day(page, '3 February 2022').waitFor()
  await page.getByRole('button', { name: 'Year: 2022' }).press('Enter')
  await page.getByRole('option', { name: '2022' }).waitFor()
  await page.keyboard.type('2019')
  await type(page, 'Enter')
  await day(page, '28 February 2019').press(' ')
  await type(page, 'Tab', 'Tab', 'Enter')
  assert.equal(await birthday.inputValue(), '28th Feb, 2019')
  assert.equal(await focused(page), 'Date of birth')
})

test('with two weeks of notice the calendar begins there, and OKAY without a day changes nothing', async () => {
  const page = await openDates(phone)
  const start = field(page, 'Start date')
  await start.press('Enter')
  await day(page, '17 February').waitFor()
  assert.equal(await focused(page), 'Monday 17 February 2025')
  assert.equal(await day(page, '16 February').getAttribute('aria-disabled'), 'true')
  const back = page.getByRole('dialog').getByRole('button', { name: /^Previous/ })
  assert.deepEqual(await back.evaluateAll(arrows => arrows.map(arrow => arrow.ariaDisabled)), ['true', 'true'])
  await day(page, '16 February').press('Enter')
  await page.getByRole('button', { name: 'OKAY' }).click()
  assert.equal(await start.inputValue(), '')
})

test('several days come in the order in which they were tapped, and a second tap takes one back', async () => {
  const page = await openDates(phone)
  await field(page, 'Days off').press('Enter')
  for (const date of ['20 February', '7 February', '12 February', '20 February']) await day(page, date).click()
  await page.getByRole('button', { name: 'OKAY' }).click()
  await page.getByText('2025-02-07, 2025-02-12', { exact: true }).waitFor()
  assert.equal(await field(page, 'Days off').inputValue(), '')

  await field(page, 'Days off').press('Enter')
  for (const date of ['7 February', '12 February']) await day(page, date).click()
  await page.getByRole('button', { name: 'OKAY' }).click()
  await page.getByText('No days yet').waitFor()
})

test('a range waits for both ends, and an earlier day begins it anew', async () => {
  const page = await openDates()
  const okay = page.getByRole('button', { name: 'OKAY' })
  await field(page, 'Holidays').press('Enter')
  await day(page, '10 February').click()
  await day(page, '5 February').click()
  await isOff(okay)
  await page.getByRole('button', { name: 'Next month' }).last().click()
  await day(page, '2 March').click()
  assert.equal(await day(page, '1 March').getAttribute('aria-selected'), 'true')
  await okay.click()
  assert.equal(await field(page, 'Holidays').inputValue(), 'Feb 5 - Mar 2, 2025')
})

test('a time is typed as on any clock, or picked on its face', async () => {
  const page = await openDates(phone)
  const pickUp = field(page, 'Pick-up time')
  await page.clock.setFixedTime(new Date('2025-02-03T10:20'))
  await pickUp.press('Enter')
  await page.getByRole('radio', { name: 'PM' }).click()
  await page.getByRole('button', { name: 'OKAY' }).click()
  assert.equal(await pickUp.inputValue(), '10:20 PM')
  await pickUp.press('Enter')
  await page.getByRole('spinbutton', { name: 'Hour' }).waitFor()
  await page.keyboard.type('1405')
  await type(page, 'Enter')
  assert.equal(await pickUp.inputValue(), '02:05 PM')

  await type(page, 'Enter')
  for (const label of ['9', '45']) {
    const { x, y } = (await page.getByRole('dialog').getByText(label, { exact: true }).boundingBox())!
    await page.mouse.click(x + 4, y + 10)
  }
  await page.getByRole('radio', { name: 'AM' }).click()
  await page.getByRole('button', { name: 'OKAY' }).click()
  assert.equal(await pickUp.inputValue(), '09:45 AM')
})

test('the date bar ends today, keeps to short months, and knows in the morning that it is another day', async () => {
  const page = await openDates()
  const bars = page.getByRole('group', { name: 'UIDateBar' })
  const press = (name: string) => bars.getByRole('button', { name, exact: true }).first().click()
  const today = bars.getByRole('button', { name: 'Today' }).first()
  assert.equal(await bars.getByRole('button', { name: 'Next day' }).getAttribute('aria-disabled'), 'true')
  await press('Previous day')
  await press('Previous day')
  await press('Previous day')
  await press('Next month')
  await bars.getByText('28 February 2025').waitFor()
  await bars.getByText('Feb 24 - Mar 2, 2025').waitFor()
  await today.click()
  await bars.getByText('3 February 2025', { exact: true }).waitFor()
  assert.equal(await today.getAttribute('aria-disabled'), 'true')

  // In the bar's calendar every tap takes effect at once, and it stays open for the next one.
  await press('3 February 2025')
  for (const name of ['1 February', '3 February']) {
    await day(page, name).click()
    await bars.getByText(`${name} 2025`, { exact: true }).waitFor()
  }
  await page.getByRole('button', { name: 'OKAY' }).click()

  await page.clock.fastForward('21:00:00')
  await page
    .locator('[role=group][aria-label=UIDateBar] button:not([aria-disabled=true])', { hasText: 'Today' })
    .waitFor()
  await today.click()
  await bars.getByText('4 February 2025', { exact: true }).waitFor()
})

/** The gallery's calendar, on a Monday on which somebody has tomorrow six things at one time. */
async function openCalendar(options?: Parameters<typeof openBrowser>[0]) {
  const page = await openDates(options)
  const calendar = page.getByRole('group', { name: 'UICalendar', exact: true })
  await calendar.getByRole('button', { name: /^Morning circle/ }).waitFor()
  return { page, calendar, press: (name: string) => calendar.getByRole('button', { name, exact: true }).click() }
}

test('by keyboard alone one finds every item, and from a crowded week the day that has room for all', async () => {
  const { page, calendar, press } = await openCalendar()
  await press('week')
  await calendar.getByRole('button', { name: /^Morning circle.* Monday 3 February, 09:00 - 10:30$/ }).focus()
  const order: (string | null | undefined)[] = []
  for (let i = 0; i < 8; i++) {
    await type(page, 'Tab')
    order.push(await focused(page))
  }
  assert.deepEqual(order, [
    'Fire drill, Monday 3 February, 09:15 - 09:30',
    'Dentist visit, Monday 3 February, 11:00 - 11:40, Canceled',
    'Talk with the teacher, Monday 3 February, 13:00 - 13:41, Requested',
    'Tour request from Ada Keller, Monday 3 February, 14:00 - 15:00, Requested',
    'Birthday of Mia, Monday 3 February, 16:00 - 17:00, Approved',
    'Swimming, Tuesday 4 February, 10:00 - 11:30',
    'Music, Tuesday 4 February, 10:00 - 11:30',
    '4 more, Tuesday 4 February',
  ])
  await type(page, 'Enter')
  await calendar.getByText('4 February 2025', { exact: true }).waitFor()

  const items = calendar.getByRole('button', { name: /Tuesday 4 February, 10:00/ })
  const places = await items.evaluateAll(items => items.map(item => item.getBoundingClientRect().toJSON() as DOMRect))
  assert.equal(places.length, 6)
  for (const [i, { left }] of places.entries()) assert.ok(i === 0 || left >= places[i - 1]!.right)
  await items.last().press('Enter')
  await calendar.getByText('Baking pressed').waitFor()

  await press('month')
  await calendar.getByRole('button', { name: '3 more, Monday 17 February' }).click()
  await calendar.getByText('17 February 2025', { exact: true }).waitFor()
})

test('a swipe moves the calendar like the date bar, on an empty day, too, and presses nothing', async () => {
  const { page, calendar, press } = await openCalendar(phone)
  const swipe = async (distance: number, from: Locator) => {
    await from.scrollIntoViewIfNeeded()
    const { x, y, width, height } = (await from.boundingBox())!
    const [startX, startY] = [x + width / 2, y + height / 2]
    await page.mouse.move(startX, startY)
    await page.mouse.down()
    await page.mouse.move(startX + distance, startY, { steps: 5 })
    await page.mouse.up()
  }
  await swipe(100, calendar.getByRole('button', { name: /^Dentist visit/ }))
  await calendar.getByText('2 February 2025', { exact: true }).waitFor()
  await swipe(-100, calendar.getByText('10 AM'))
  await calendar.getByText('3 February 2025', { exact: true }).waitFor()
  await calendar.getByText('Nothing pressed yet').waitFor()
  await press('month')
  await swipe(-100, calendar.getByText('Thu'))
  await calendar.getByRole('button', { name: 'Month: March' }).waitFor()
})

test('a day opens before its first item or the time asked for, and then stays where one scrolls', async () => {
  const { calendar, press } = await openCalendar()
  /** The hour at the upper edge. */
  const top = () =>
    calendar.getByText('7 AM').evaluate(hour => {
      let area = hour.parentElement!
      while (!/auto|scroll/.test(getComputedStyle(area).overflowY)) area = area.parentElement!
      return Math.round((area.scrollTop + 10) / 72)
    })
  assert.equal(await top(), 7)
  await press('Open at four')
  assert.equal(await top(), 14)
  await calendar.getByRole('button', { name: /^Morning circle/ }).press('Enter')
  await calendar.getByText(/^Morning circle.* pressed$/).waitFor()
  assert.ok((await top()) < 10)
  await press('Open at four')
  assert.equal(await top(), 14)
})

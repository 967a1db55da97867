import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, spoken, today, weekdayOf, weekOf } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { desk, isOff, openBrowser, openSchool, phone, readTotal, signIn } from './school.mts'

openSchool()

/** The earliest day that can still be changed, a Monday. */
const first = addDays(weekOf(today()).monday, 21)

async function openPage(who: string, path: string, window = desk) {
  const page = await openBrowser(window)
  await signIn(page, who)
  await page.goto(path)
  return page
}

const lunchesOf = (child: string, parent: string) => `/my-child/${idOf(`${child} of ${parent}@oakvane.test`)}/meals`
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const press = (page: Page, name: string | RegExp) => button(page, name).last().click()

/** A day in the calendar that is open, a month further on if need be. */
async function findDay(page: Page, day: string) {
  const calendar = page
    .getByRole('dialog')
    .filter({ has: page.getByRole('grid') })
    .last()
  await calendar.getByRole('gridcell').first().waitFor()
  const cell = calendar.getByRole('gridcell', { name: `${weekdayOf(day)} ${spoken(day)} ${day.slice(0, 4)}` })
  if ((await cell.count()) === 0) await calendar.getByRole('button', { name: 'Next month' }).click()
  return cell
}

async function choose(page: Page, ...days: string[]) {
  for (const day of days) await (await findDay(page, day)).click()
}

/** The body of the next write. */
const nextWrite = async (page: Page) =>
  (await page.waitForRequest(request => /POST|PUT/.test(request.method()))).postDataJSON()

const refuse = (page: Page, address: string) =>
  page.route(address, route => route.fulfill({ status: 422, json: { error: { message: 'The cook is ill.' } } }), {
    times: 1,
  })

/** What the office reads in the log about a child, the latest first. */
async function readLog(page: Page, child: string) {
  await page.goto('/meals')
  await press(page, 'Overview')
  const log = page.getByRole('dialog', { name: 'Overview' })
  const found = page.waitForResponse(response => response.url().includes(`query=${child}`))
  await log.getByRole('searchbox').fill(child)
  await (await found).finished()
  await log.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  return log.getByRole('listitem').allInnerTexts()
}

test('a parent orders lunches for some weeks and more, cancels days, takes one back and stops; the office sees it all', async () => {
  const page = await openPage('parent3', lunchesOf('Corsin Tschudi', 'parent3'), phone)
  await page.getByText('You have not subscribed to the meal for this child').waitFor()
  await page.getByText('Not Registered').waitFor()

  await press(page, 'Subscribe')
  await isOff(button(page, 'Subscribe').last())
  await page.getByRole('radio', { name: /For Specific Weeks/ }).click()
  await press(page, 'Subscribe')
  // Giving up the calendar leaves the sheet and its choice.
  await press(page, 'Cancel')
  await press(page, 'Subscribe')
  await choose(page, addDays(first, 2), addDays(first, 8))
  await refuse(page, '**/meal_subscription_request')
  await press(page, 'OKAY')
  await page.getByText('The cook is ill.').waitFor()
  const ordered = nextWrite(page)
  await press(page, 'OKAY')
  assert.deepEqual((await ordered).subscription_request, {
    child_id: idOf('Corsin Tschudi of parent3@oakvane.test'),
    subscription_type: 'short_term_subscription',
    start_date: first,
    end_date: addDays(first, 13),
  })
  await page.getByText('Subscribed for Specific weeks.').waitFor()
  await page.getByText('Vegetarian').waitFor()

  await press(page, 'Manage Meal')
  await press(page, 'Pick a date')
  await choose(page, addDays(first, 21))
  await press(page, 'OKAY')
  await button(page, 'Pick a date').and(page.locator(':focus')).waitFor()
  const extended = nextWrite(page)
  await press(page, 'Update')
  const { start_date, end_date } = (await extended).subscription_request
  assert.deepEqual([start_date, end_date], [addDays(first, 21), addDays(first, 27)])
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page
    .getByText(/^\w+ \d+ - \w+ \d+, \d+$/)
    .nth(1)
    .waitFor()

  await press(page, 'Adjust Meal')
  await page.getByRole('radio', { name: /For Specific Days/ }).click()
  await press(page, 'Cancel Meal')
  await page.getByRole('combobox', { name: 'Date' }).press('Enter')
  await choose(page, first, addDays(first, 1))
  assert.equal(await (await findDay(page, addDays(first, 14))).isDisabled(), true, 'a week without lunches')
  await press(page, 'OKAY')
  await page.getByTestId('reason').fill('With his grandmother')
  const cancelled = nextWrite(page)
  await press(page, 'Done')
  assert.deepEqual((await cancelled).daily_subscription_cancellation, {
    dates: [first, addDays(first, 1)],
    reason: 'With his grandmother',
  })
  await page.getByText('Meal Cancelled for specific days').waitFor()

  // The first of these days can't be taken back any more. What the school refuses comes back.
  await press(page, 'Edit')
  const back = page.getByRole('button', { name: /^Order lunch again/ })
  assert.equal(await back.count(), 1)
  await back.click()
  await refuse(page, '**/reactivate_daily_subscription')
  await press(page, 'Done')
  await page.getByText('The cook is ill.').last().waitFor()
  await press(page, 'Edit')
  await back.click()
  await press(page, 'Done')
  await button(page, 'Edit').waitFor()
  assert.equal(await page.getByRole('main').getByRole('listitem').count(), 1)

  const office = await openPage('admin', '/meals')
  await office.getByRole('searchbox', { name: 'Search for student' }).fill('Corsin')
  await press(office, 'daily')
  await office.getByRole('menuitemradio', { name: 'Weekly' }).click()
  // A Sunday leads to the week that follows it.
  for (let i = weekdayOf(today()) === 'Sunday' ? 1 : 0; i < 3; i++) await press(office, 'Next week')
  const row = office.getByRole('row').filter({ hasText: 'Corsin Tschudi' })
  await row.getByRole('listitem', { name: 'Tue: Meal' }).waitFor()
  assert.equal(await row.getByRole('listitem', { name: 'Mon', exact: true }).count(), 1)
  const steps = await readLog(office, 'Corsin')
  assert.deepEqual(
    steps.map(step => /^\w+/.exec(step)![0]),
    ['Requested', 'Cancelled', 'Requested', 'Requested'],
  )
  assert.match(steps[1]!, /Ursina Tschudi[\s\S]*With his grandmother/)

  await press(page, 'Adjust Meal')
  await page.getByRole('radio', { name: /Stop Ordering/ }).click()
  await press(page, 'Cancel Meal')
  // The first one hasn't come yet, so there is no last one either.
  await page.getByRole('dialog', { name: 'Meal subscription cancelled!' }).waitFor()
  assert.equal(await page.getByText('Your last meal').count(), 0)
  await press(page, 'Got It')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await button(page, 'Subscribe').waitFor()
  await page.getByText('Not Registered').waitFor()
  assert.match((await readLog(office, 'Corsin'))[0]!, /^Cancelled/)
})

test('a child whose lunches were stopped keeps its diet until the last one, and can order anew', async () => {
  const page = await openPage('parent', lunchesOf('Lena Brunner', 'parent'), phone)
  await press(page, 'Adjust Meal')
  await page.getByRole('radio', { name: /Stop Ordering/ }).click()
  await press(page, 'Cancel Meal')
  await page.getByText(/Your last meal will be on \d/).waitFor()
  await press(page, 'Got It')
  await button(page, 'Subscribe').waitFor()
  await page.getByText('Non-vegetarian').waitFor()
})

test('lunches until further notice need a diet; who only collects a child can read about them', async () => {
  const page = await openPage('parent3', lunchesOf('Timo', 'parent3'), phone)
  await page.getByText('You have not chosen a diet type').waitFor()
  await isOff(button(page, 'Subscribe'))

  await page.goto(lunchesOf('Ladina Tschudi', 'parent3'))
  await press(page, 'Subscribe')
  await page.getByRole('radio', { name: /Long-term/ }).press('Space')
  const ordered = nextWrite(page)
  await press(page, 'Subscribe')
  const { start_date, end_date } = (await ordered).subscription_request
  assert.deepEqual([start_date, end_date], [first, undefined])
  await page.getByText('your long-term meal subscription will take effect').waitFor()
  assert.equal(await button(page, 'Manage Meal').count(), 0)

  const pickup = await openPage('pickup', lunchesOf('Ida Brunner', 'parent'), phone)
  await pickup.getByText('Diet').waitFor()
  for (const name of ['Subscribe', 'Adjust Meal', 'Edit']) assert.equal(await button(pickup, name).count(), 0)
})

test('the office sees who eats what on a day, and its figures agree', async () => {
  const page = await openPage('admin', '/meals')
  const count = async (name: string) =>
    Number(
      /^\d+/.exec(
        await page
          .getByText(new RegExp(`^\\d+ - ${name}$`))
          .first()
          .innerText(),
      )![0],
    )
  const [veg, glutenFree, nonVeg] = [
    await count('Vegetarian'),
    await count('Gluten Free'),
    await count('Non-vegetarian'),
  ]
  assert.equal(await readTotal(page), veg + glutenFree + nonVeg)

  await press(page, 'Filter Diet Type')
  await page.getByRole('checkbox', { name: 'Vegetarian', exact: true }).click()
  await press(page, 'Apply')
  await page.getByText(`of ${veg} Items`).waitFor()
  await press(page, /^Filter Diet Type/)
  await press(page, 'Clear')

  // Whoever looks at a child and returns finds the list as it was.
  await page.getByRole('searchbox', { name: 'Search for student' }).fill('Len')
  await page.getByRole('link', { name: /Lena Brunner/ }).click()
  await page.waitForURL(/\/students\//)
  await page.goBack()
  await page.getByRole('link', { name: /Lena Brunner/ }).waitFor()

  const panel = page.getByRole('dialog', { name: /^Students at Oakvane/ })
  await page.getByRole('button', { name: /- Not Registered/ }).click()
  await panel.getByRole('row').filter({ hasText: 'Yes' }).first().waitFor()
  await panel.getByRole('switch', { name: 'Show subscribed students only' }).click()
  await panel.getByRole('row').filter({ hasText: 'Not Registered' }).first().waitFor()
  assert.equal(await panel.getByText('Yes', { exact: true }).count(), 0)
  await press(page, 'Close')

  const report = page.waitForEvent('download')
  await press(page, 'Report')
  assert.match(await readFile(await (await report).path(), 'utf8'), /Lena Brunner/)
})

test('the office takes days and then all lunches off a child; a teacher only looks', async () => {
  const page = await openPage('admin', '/meals')
  await page.getByRole('searchbox', { name: 'Search for student' }).fill('Flavia')
  const act = async (name: string) => {
    await press(page, 'Actions for Flavia Tschudi')
    await page.getByRole('menuitem', { name }).click()
  }
  await act('Cancel Meal')
  await page.getByRole('combobox', { name: 'Date' }).press('Enter')
  await choose(page, addDays(first, 3), addDays(first, 4))
  await press(page, 'OKAY')
  await press(page, new RegExp(`^${addDays(first, 4)}`))
  const cancelled = nextWrite(page)
  await press(page, 'Done')
  assert.deepEqual((await cancelled).daily_subscription_cancellation, { dates: [addDays(first, 3)] })
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await act('Unsubscribe')
  await refuse(page, '**/cancel_all_subscriptions')
  await press(page, 'Yes, I’m Sure')
  await page.getByText('The cook is ill.').waitFor()
  await press(page, 'Yes, I’m Sure')
  await page.getByText(/Flavia Tschudi's last meal will be on \d/).waitFor()
  await press(page, 'Got It')

  const teacher = await openPage('teacher', '/meals')
  await teacher.getByRole('link').filter({ hasText: 'Brunner' }).first().waitFor()
  assert.equal(await button(teacher, /^Actions for/).count(), 0)
  assert.equal(await button(teacher, 'Report').count(), 0)
})

test('a notice leads to its entry in the log, which is marked for a moment', async () => {
  const page = await openPage('admin', '/')
  await press(page, /^Notifications/)
  // The page itself looks out for it: whoever asks from outside may come too late.
  const seeEntry = (isMarked: boolean) =>
    page.waitForFunction(isMarked => {
      const entries = [...document.querySelectorAll('[role=dialog] [role=listitem]')]
      const entry = entries.find(({ textContent }) => textContent.includes('a visit to the dentist'))
      return entry && (getComputedStyle(entry).backgroundColor !== 'rgba(0, 0, 0, 0)') === isMarked
    }, isMarked)
  const marked = seeEntry(true)
  await page.getByText('Lunches of Flavia Tschudi have been cancelled.').click()
  await marked
  await page.waitForURL(url => url.pathname === '/meals' && !url.search)
  await seeEntry(false)
  const log = page.getByRole('dialog', { name: 'Overview' })
  assert.equal(await log.getByRole('searchbox').inputValue(), 'Flavia Tschudi')
})

test('what can’t be read is no “not registered”, and is asked for again', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent3')
  await page.route('**/active_meal_subscription', route => route.fulfill({ status: 500 }), { times: 1 })
  // The kitchen has no record of the child.
  await page.route('**/meal_concern', route => route.fulfill({ json: { meal_concern: null } }))
  await page.goto(lunchesOf('Ladina Tschudi', 'parent3'))
  await page.getByText('The lunches couldn’t be read.').waitFor()
  await page.getByText('Diet').waitFor()
  await press(page, 'Try Again')
  await page.getByText('The lunches couldn’t be read.').waitFor({ state: 'detached' })

  const office = await openBrowser()
  await signIn(office, 'admin')
  await office.route('**/meal_stats/*', route => route.fulfill({ status: 500 }))
  await office.goto('/meals')
  await office.getByText('- Students (Today)').waitFor()
  await office.getByText('- - Vegetarian').first().waitFor()
})

/*
 * Books, pays, moves and cancels extra days, first as a parent on the phone and then as the office
 * at its desk, and checks that teachers can only look. The days are reckoned from today, so the
 * tests hold on any date. pickDay turns the calendar to the right month and waits until the day is
 * listed, and total then compares the count and the cost. Some answers of the school are held
 * back, lost or replaced by page.route, to see what is left for the parent.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, listDays, today, weekdayOf } from '../sandbox/days.mts'
import { desk, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const dialog = (page: Page) => page.getByRole('dialog').last()
/**
 * Turns 2025-03-07 into 07.03.2025, as the lists show it.
 */
const dotted = (day: string) => day.split('-').reverse().join('.')

/** Wednesdays and Fridays, on which Malin stays at home otherwise. */
const freeDays = listDays(addDays(today(), 1), addDays(today(), 21)).filter(day =>
  ['Wednesday', 'Friday'].includes(weekdayOf(day)),
)
/**
 * Three weeks hold more than three such days, so the cast is sound. They are in order, and first
 * may be a Wednesday or a Friday, which is why wednesday is looked for separately.
 */
const [first, second, third] = freeDays as [string, string, string]
const wednesday = freeDays.find(day => weekdayOf(day) === 'Wednesday')!

const cell = (page: Page, day: string) => {
  // Date counts months from 0, hence the minus one. For 2025-03-07 the cell is called "Friday 7
  // March 2025".
  const [year, month, date] = day.split('-').map(Number) as [number, number, number]
  const name = new Date(year, month - 1, date).toLocaleDateString('en-GB', { month: 'long' })
  return dialog(page).getByRole('gridcell', { name: `${weekdayOf(day)} ${date} ${name} ${year}` })
}

async function pickDay(page: Page, day: string, onPress = () => {}) {
  const grid = dialog(page).getByRole('grid')
  // Reads the month in view from the grid's label: "March 2025" becomes 2025-03. Without UTC,
  // midnight east of Greenwich would fall on the last day of February in toISOString, and the loop
  // would look for the wrong month.
  const monthOf = async () => {
    const [name, year] = (await grid.getAttribute('aria-label'))!.split(' ')
    return new Date(`1 ${name} ${year} UTC`).toISOString().slice(0, 7)
  }
  // Turns one month at a time and reads the label again after each press. Comparing text is
  // enough, as the loop runs only while the months differ: 2025-03 comes before 2025-04-02, so it
  // goes forward.
  for (let shown = await monthOf(); shown !== day.slice(0, 7); shown = await monthOf())
    await dialog(page)
      .getByRole('button', { name: shown < day ? 'Next month' : 'Previous month' })
      .click()
  await cell(page, day).click()
  // Called between the press and the wait, so a test can let the school answer only after the day
  // was pressed.
  onPress()
  await dialog(page)
    .getByRole('listitem')
    .filter({ hasText: dotted(day) })
    .waitFor()
}

const total = (page: Page, days: number, cost: string) =>
  Promise.all([`${days} Day(s)`, cost].map(text => dialog(page).getByText(text, { exact: true }).waitFor()))

async function pay(page: Page) {
  // Waiting for the popup has to begin together with the click. If it began afterwards, the window
  // could already be open and its event missed.
  const [provider] = await Promise.all([page.waitForEvent('popup'), button(page, 'Pay Now').click()])
  await button(provider, 'Pay').click()
  await button(page, 'Done').click()
  await page.getByText('Payment successful.').waitFor()
}

test('a parent books days for the baby and pays, then one for its brother, who comes free of charge', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent4')
  await page.goto('/my-store')
  await page.getByRole('link', { name: 'Extra Day' }).click()
  await button(page, 'Pick A Date').click()
  // Each day costs 160, so three make 480, and 320 are left when the second is removed.
  for (const day of [first, second, third]) await pickDay(page, day)
  // The phone's way back leads out of the dialog first, and not without asking.
  await page.goBack()
  await page.getByText('Close without saving?').waitFor()
  // Going back a second time closes the question and not the dialog, so all three days must still
  // be there.
  await page.goBack()
  await total(page, 3, '480 CHF')
  await button(page, new RegExp(`^Remove ${dotted(second)}`)).click()
  await total(page, 2, '320 CHF')

  const register = button(page, 'Register')
  // Measured before the click, because the sheet for paying then takes the place of the button.
  const { x, y, width, height } = (await register.boundingBox())!
  await register.click()
  await page.getByRole('heading', { name: 'CHF 320' }).waitFor()
  // The second press of a double press lands where the sheet has its Cancel.
  await page.mouse.move(x + width / 2, y + height / 2)
  // A clickCount of 2 makes this the second half of a double press. If it cancelled the payment,
  // pay would find no button to go on with.
  await page.mouse.down({ clickCount: 2 })
  await page.mouse.up({ clickCount: 2 })
  await pay(page)

  await button(page, 'Pick A Date').click()
  await page.getByRole('combobox', { name: 'Select your child' }).press('Enter')
  await page.getByRole('option', { name: 'Jonah Vetsch' }).click()
  await pickDay(page, wednesday)
  // The brother's day costs nothing, so no payment follows, and registering leads straight to the
  // message.
  await total(page, 1, '0 CHF')
  await register.click()
  await page.getByText('Extra day has been availed successfully.').waitFor()
  await dialog(page).waitFor({ state: 'detached' })
  // Going back and forward checks that the closed dialog has left the history in order, with the
  // page still usable.
  await page.goBack()
  await page.goForward()
  await page.getByRole('link', { name: /^View All/ }).click()
  // The second day was removed before registering, so it isn't expected among the bookings.
  for (const [name, day] of [['Malin', first] as const, ['Malin', third] as const, ['Jonah', wednesday] as const])
    await page.getByRole('article', { name: `${name} Vetsch, ${dotted(day)}` }).waitFor()
})

test('when the school’s answer to a booking gets lost, the parent finds what is to be paid', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent4')
  // Whoever is quick presses a day before the school has told whose it could be.
  const { promise: isPressed, resolve: answer } = Promise.withResolvers<void>()
  await page.route('**/my_children*', route => isPressed.then(() => route.continue()))
  await page.goto('/my-store/my-extra-day')
  await button(page, 'Pick A Date').click()
  await pickDay(page, first, answer)
  const loseAnswer = { times: 1 }
  await page.route(
    /\/extra_days$/,
    async route => {
      // The request does reach the school and the booking is kept, but the page sees a broken
      // connection. Aborting without fetching would leave nothing to be paid.
      await route.fetch()
      await route.abort()
    },
    loseAnswer,
  )
  await button(page, 'Register').click()
  await page
    .getByRole('article', { name: 'Extra Day, 160.00 CHF' })
    .getByRole('button', { name: /^Pay Now/i })
    .click()
  await pay(page)
})

test('a parent moves a day and gives it up; what the school refuses stays as it was picked, and today stays', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent4')
  await page.goto('/my-store/my-extra-day/my-extra-day-requests')
  // Without a day it fits every request of the child, and with one just that day's.
  const actions = (day?: string) => button(page, new RegExp(`^Actions for Malin.*${day ? dotted(day) : ''}`))
  await actions(today()).waitFor()
  await isOff(actions(today()))

  await actions().last().click()
  await button(page, 'Edit Request').click()
  await total(page, 1, '160 CHF')
  // Picking another day replaces the first when a request is edited. The total stays at 1 day and
  // 160 CHF instead of growing to 2.
  await pickDay(page, first)
  await total(page, 1, '160 CHF')
  const refusal = { status: 422, json: { error: { message: 'The room is full on that day.' } } }
  // Fits addresses with an id at their end, so it catches the change of one request, and once
  // only. The next Update reaches the school.
  await page.route(/\/extra_days\/\w+$/, route => route.fulfill(refusal), { times: 1 })
  await button(page, 'Update').click()
  await dialog(page).getByText('The room is full on that day.').waitFor()
  // Begun before the click, so that the request can't slip by. Pressing Update without picking
  // again shows that the refused day was kept.
  const sent = page.waitForRequest(request => request.method() === 'PUT')
  await button(page, 'Update').click()
  // The change sends these four fields and nothing else, and the comparison of the lists includes
  // their order.
  assert.deepEqual(Object.keys((await sent).postDataJSON()), ['state', 'date', 'start_time', 'end_time'])

  await actions(first).click()
  await button(page, 'Cancel Request').click()
  await page.getByText('It has been paid for.').waitFor()
  await button(page, /^yes, i/i).click()
  // count doesn't wait, so the cancelled day has to be gone first. The one that is left is
  // today's, which can't be changed.
  await actions(first).waitFor({ state: 'detached' })
  assert.equal(await actions().count(), 1)
})

async function openStore(who: string) {
  const page = await openBrowser(desk)
  await signIn(page, who)
  await page.goto('/store?item=extra_day')
  // The row shows that the list has loaded. Without it, counting buttons that should be missing
  // would also succeed on an empty page.
  await page.getByRole('row', { name: /Malin Vetsch/ }).waitFor()
  return page
}

/** Of the children in Malin's group. */
async function showMonthOf(page: Page, day: string) {
  await button(page, 'daily').click()
  await page.getByRole('menuitemradio', { name: 'Monthly' }).click()
  // One press is enough: the first free day is at most 5 days ahead, and so at most one month
  // away.
  if (day.slice(0, 7) > today().slice(0, 7)) await button(page, 'Next month').click()
  await button(page, 'Filter Group').click()
  await page.getByRole('checkbox', { name: 'Willow' }).click()
  await button(page, 'Apply').click()
}

test('the office books a day for a family that phones, moves it, cancels it, and finds it by month, group and state', async () => {
  const page = await openStore('admin')
  await button(page, 'Avail Extra Day').click()
  const goOn = dialog(page).getByRole('button', { name: 'Pick A Date' })
  // Going on without a child has to be refused, and the dialog stays at its first step.
  await goOn.click()
  await page.getByText('This field is required').waitFor()
  // The search finds the child with the surname first, and Enter takes the match without the
  // mouse.
  await dialog(page).getByRole('searchbox').fill('vetsch malin')
  await button(page, 'Malin Vetsch').waitFor()
  await page.keyboard.press('Enter')
  await button(page, 'Remove Malin Vetsch').waitFor()
  await goOn.click()
  // The focus has to move to the second step, or whoever works by keyboard would be left on a
  // button that is gone.
  await page.getByRole('form', { name: 'Pick a date' }).and(page.locator(':focus')).waitFor()
  await pickDay(page, first)
  await total(page, 1, '160 CHF')
  // Whoever goes back chooses the days anew.
  await dialog(page).getByTestId('backBtn').click()
  await goOn.click()
  await total(page, 0, '0 CHF')
  await isOff(button(page, 'Register'))
  await pickDay(page, first)
  await button(page, 'Register').click()
  await dialog(page).waitFor({ state: 'detached' })

  await showMonthOf(page, first)
  // The label has the day as an ordinal and ends with the year. For 2025-03-07 the number is 7,
  // without its zero, and the two letters after it stand for st, nd, rd or th.
  const act = (action: string, day: string) =>
    button(page, new RegExp(`^${action} Malin Vetsch, ${Number(day.slice(-2))}\\w\\w .*${day.slice(0, 4)}$`))
  await act('Edit', first).click()
  await total(page, 1, '160 CHF')
  // The child of an existing request is fixed, so there is no step to go back to.
  assert.equal(await dialog(page).getByTestId('backBtn').count(), 0)
  await pickDay(page, second)
  await button(page, 'Update').click()
  await dialog(page).waitFor({ state: 'detached' })
  await act('Edit', first).waitFor({ state: 'detached' })

  // The second day can fall into the month after the first, and then the list has to be turned
  // once more to show it.
  if (second.slice(0, 7) > first.slice(0, 7)) await button(page, 'Next month').click()
  await act('Cancel', second).click()
  await button(page, /^yes, i/i).click()
  await act('Cancel', second).waitFor({ state: 'detached' })
  await button(page, 'Cancelled').click()
  // A cancelled day stays in a list of its own, where its Edit is still in view but can't be used.
  await act('Edit', second).waitFor()
  await isOff(act('Edit', second))
})

test('teachers see who comes on an extra day, and can change nothing', async () => {
  const page = await openStore('teacher')
  assert.equal(await button(page, 'Avail Extra Day').count(), 0)
  // Both counts are taken after openStore has seen the child's row, so the buttons are missing
  // from a list that is filled.
  assert.equal(await button(page, /^(Edit|Cancel) /).count(), 0)
})

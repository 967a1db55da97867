/*
 * Drives the office's list of bills: its tabs, search, periods and pages, the change of a bill's
 * state, reconciling, invoices, and who may see it. Most tests begin with openBilling, which signs
 * in as admin and waits for the first ten bills. A change takes two steps, ask to pick it from a
 * bill's menu and confirm to agree in the dialog. Where the point is what the page asks of the
 * server, a test listens to its requests or answers them itself, and sets this up before the click
 * that causes them.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { openBrowser, openSchool, readTotal, signIn } from './school.mts'

openSchool()

async function openBilling() {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.getByRole('link', { name: 'Billing' }).click()
  await page.getByText('1-10 of').waitFor()
  return page
}

const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click()
const search = (page: Page, text: string) => page.getByRole('searchbox').fill(text)
/**
 * A string name matches any part of the label, so an empty bill stands for whichever comes first
 * and "Lena" for any of hers.
 */
const actionsFor = (page: Page, bill: string) => page.getByRole('button', { name: `Actions for ${bill}` })

/**
 * The menu's button bears the present choice as its label, so a caller names what is chosen now
 * and then what should be. It is matched exactly, since a short label such as "All" could be part
 * of another.
 */
async function choose(page: Page, menu: string, choice: string) {
  await page.getByRole('button', { name: menu, exact: true }).click()
  await page.getByRole('menuitemradio', { name: choice }).click()
}

/**
 * Stops at the menu item. A change of state then needs confirm, while "View Invoice" acts at once.
 */
const ask = async (page: Page, bill: string, change: string) => {
  await actionsFor(page, bill).first().click()
  await page.getByRole('menuitem', { name: change }).click()
}
const confirm = (page: Page, change: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: change }).click()

test('the office finds the bills that it means, and every new question begins at the first page', async () => {
  const page = await openBilling()
  // Keeps the filter and page of each request for bills, in order. Listening starts after the
  // first load, which is therefore not in it.
  const asked: Record<string, unknown>[] = []
  page.on('request', request => {
    const { pathname, searchParams } = new URL(request.url())
    if (pathname.endsWith('/bills')) {
      asked.push({ ...JSON.parse(searchParams.get('filter')!), page: searchParams.get('page') })
    }
  })
  // Leaves the list on its second page, so that the next question has a page to fall back from.
  const turnPage = async () => {
    await page.getByRole('button', { name: 'Next page' }).click()
    await page.getByText(/^11-/).waitFor()
  }

  await turnPage()
  await choose(page, 'All', 'Wait List')
  await page.getByRole('row', { name: /^PARENT/ }).waitFor()
  await page.getByRole('row', { name: /Mara Brunner.*CHF 300.00/ }).waitFor()
  await choose(page, 'Wait List', 'All')
  await turnPage()
  await openTab(page, 'Amount Paid')
  await page.getByText(/^1-10 of/).waitFor()
  await turnPage()
  await search(page, 'lena')
  await page.getByRole('row', { name: /Lena Brunner.*CHF 1725.00.*\(Credit card\)/ }).waitFor()
  await page.getByRole('row', { name: /Ida Brunner/ }).waitFor({ state: 'detached' })

  await choose(page, 'Yearly', 'Monthly')
  const [year, month] = today().split('-').map(Number) as [number, number]
  // month counts from 1 but Date.UTC from 0, so month - 2 is the month before. January works as
  // well: for 2026-01, Date.UTC(2026, -1) is 1 December 2025, which gives "2025-12".
  const lastMonth = new Date(Date.UTC(year, month - 2)).toISOString().slice(0, 7)
  const moved = page.waitForRequest(request => request.url().includes(`${lastMonth}-`))
  await page.getByRole('button', { name: 'Previous month' }).click()
  await moved
  // The start date depends on the day of the run and is left out; the wait above has already found
  // its month in the address.
  const { billing_start_date: _, ...last } = asked.at(-1)!
  assert.deepEqual(last, { period: 'monthly', tag: [], stage: null, state: 'paid', page: '1' })
  // A tab asks for nothing before it is opened.
  assert.deepEqual([...new Set(asked.map(({ state }) => state))], ['overdue', 'paid'])
})

test('when the year turns, the office is led to what the old one has left unpaid', async () => {
  const year = Number(today().slice(0, 4))
  const page = await openBrowser()
  // Installed before the app loads, so that its dates and timers follow this clock from the start.
  await page.clock.install({ time: new Date(`${year}-12-31T23:58`) })
  await signIn(page, 'admin')
  await page.goto('/billing')
  const overdue = await readTotal(page)
  // Five minutes on from 23:58 it is 00:03 on 1 January, with the page still open. The new year's
  // list is empty, and a button offers as many bills as were overdue before.
  await page.clock.fastForward('05:00')
  const more = (count: number) => page.getByRole('button', { name: `${count} more in ${year}` })
  await more(overdue).waitFor()
  await page.getByText('This list is empty').waitFor()

  await search(page, 'mara')
  // Moves the page's clock half a second further, which fires the timers that fall due in it.
  await page.clock.runFor(500)
  await more(1).click()
  await page.getByRole('row', { name: /Mara Brunner.*CHF 300.00/ }).waitFor()
  assert.equal(await page.getByRole('button', { name: / more in / }).count(), 0)
  // What is settled stays with its year.
  await page.getByRole('button', { name: 'Today' }).click()
  await more(1).waitFor()
  await openTab(page, 'Amount Paid')
  await page.getByText('This list is empty').waitFor()
  assert.equal(await page.getByRole('button', { name: / more in / }).count(), 0)
})

test('a bill goes through all its states, and a refused change can be tried again', async () => {
  const page = await openBilling()
  const bill = 'Moritz Brunner, CHF 90.10'
  const all = await readTotal(page)
  await search(page, 'brunner')
  // Until the unfiltered total has gone, readTotal could still read the old number.
  await page.getByText(`of ${all} Items`).waitFor({ state: 'detached' })
  // Counts along with the list: becomesShorter lowers it at each call, so it must be called once
  // for each change that succeeds.
  let left = await readTotal(page)
  /** The list is there again, one bill shorter. */
  const becomesShorter = () => page.getByText(`of ${--left} Items`).waitFor()

  await ask(page, bill, 'Mark as Paid')
  const refusal = { status: 422, json: { error: 'The books are closed.' } }
  // Refuses one request for a single bill and lets the next through to the server. The dialog has
  // to stay open meanwhile, as the second confirm comes without a new ask.
  await page.route(/\/bills\/\w+$/, route => route.fulfill(refusal), { times: 1 })
  await confirm(page, 'Mark as Paid')
  await page.getByRole('alert').filter({ hasText: 'The books are closed.' }).waitFor()
  const menus = page.getByRole('button', { name: /^Actions for/ })
  // The bill's position among the menus, noted before it goes: afterwards the same index belongs
  // to its successor.
  const place = (await menus.evaluateAll(menus => menus.map(menu => menu.ariaLabel!))).findIndex(name =>
    name.includes(bill),
  )
  await confirm(page, 'Mark as Paid')
  await becomesShorter()
  assert.equal(await actionsFor(page, bill).count(), 0)
  // Whoever works by keyboard goes on with the bill that took its place.
  assert.ok(await menus.nth(place).evaluate(menu => menu === document.activeElement))

  // When the only bill of the last page has gone, the page before it shows.
  while (left > 11) {
    // Repeats until 11 bills are left, which is one full page of ten and a single bill on the
    // second.
    await ask(page, '', 'Mark as Paid')
    await confirm(page, 'Mark as Paid')
    await becomesShorter()
  }
  await page.getByRole('button', { name: 'Next page' }).click()
  await page.getByText('11-11 of 11').waitFor()
  // Takes the first menu once loading is over, so that it belongs to the second page.
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  await ask(page, '', 'Mark as Paid')
  await confirm(page, 'Mark as Paid')
  await becomesShorter()
  await actionsFor(page, 'Lena').first().waitFor()

  // Each round looks for the bill where the one before must have put it: paid, then pending, then
  // cancelled, and in the end pending again. The order of the rows is therefore part of the test.
  for (const [tab, change] of [
    ['Amount Paid', 'Mark as Unpaid'],
    ['Pending', 'Mark as Cancelled'],
    ['Cancelled', 'Mark as Pending'],
  ] as const) {
    await openTab(page, tab)
    await ask(page, bill, change)
    await confirm(page, change)
    await actionsFor(page, bill).waitFor({ state: 'detached' })
  }
  await openTab(page, 'Pending')
  await actionsFor(page, bill).waitFor()
})

test('payments that have arrived at the bank are found at the press of a button', async () => {
  const page = await openBilling()
  await openTab(page, 'Pending')
  await actionsFor(page, 'Ida Brunner, CHF 1040.00').waitFor()
  let reconciled = 0
  page.on('request', request => {
    if (request.url().includes('/reconcile')) reconciled++
  })
  // Two clicks in quick succession must lead to one request, which the counter confirms at the
  // end.
  await page.getByRole('button', { name: 'Reconcile' }).dblclick()
  await actionsFor(page, 'Ida Brunner, CHF 1040.00').waitFor({ state: 'detached' })
  await openTab(page, 'Amount Paid')
  await search(page, 'ida')
  await page.getByRole('row', { name: /Ida Brunner.*CHF 1040.00.*\(Bank transfer\)/ }).waitFor()
  assert.equal(reconciled, 1)
})

test('an invoice opens in a tab of its own', async () => {
  const page = await openBilling()
  const asked = page.waitForRequest('**/create_download')
  const opened = page.waitForEvent('popup')
  await ask(page, 'Ida Brunner, CHF 145.00', 'View Invoice')
  // The address is taken out and compared by its ending alone; the other fields must match
  // exactly.
  const { url, ...request } = (await asked).postDataJSON()
  assert.deepEqual(request, { bexio_invoice_id: '102', blob: 'INV-102', name: 'INV-102', disposition: 'inline' })
  assert.match(url, /INV-102$/)
  await opened
})

test('bills that can’t be read are offered again, and who may not see them learns nothing', async () => {
  const page = await openBilling()
  await page.route('**/bills?*', route => route.abort())
  await openTab(page, 'Cancelled')
  await page.getByRole('heading', { name: 'Oops!' }).waitFor()
  // A failed read must not pass for an empty list.
  assert.equal(await page.getByText('This list is empty').count(), 0)
  await page.unrouteAll()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await actionsFor(page, 'Ida Brunner, CHF 45.00').waitFor()

  const teacher = await openBrowser()
  await signIn(teacher, 'teacher')
  // Once this link shows, the menu has been drawn, and the missing "Billing" link means something.
  await teacher.getByRole('link', { name: 'Attendance' }).waitFor()
  assert.equal(await teacher.getByRole('link', { name: 'Billing' }).count(), 0)
  let isAsked = false
  teacher.on('request', request => {
    // Once true it stays true, so a single request at any time would be noticed.
    isAsked ||= request.url().includes('/bills')
  })
  await teacher.goto('/billing')
  await teacher.getByText('You are not authorized').first().waitFor()
  assert.equal(isAsked, false)
})

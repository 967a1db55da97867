/*
 * Follows a parent through their own bills: the charges behind an amount, payment in the
 * provider's window, the total owed, links to one state, and invoices. Tests open the page through
 * openBills or, where the clock or an answer has to be set first, step by step. Payment crosses
 * two windows: the popup is awaited before the press that opens it, paid there, and the result is
 * read back in the first window. Several tests make the reading of bills fail, to see that a
 * failure neither removes bills nor passes for having none.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { desk, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

/**
 * Waits for the heading alone, so the bills themselves may still be loading when this returns.
 */
async function openBills(name = 'parent', { search = '', window = phone } = {}) {
  const page = await openBrowser(window)
  await signIn(page, name)
  await page.goto(`/my-bills${search}`)
  await page.getByRole('heading', { name: 'My Bills' }).waitFor()
  return page
}

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click()
const bill = (page: Page, name: string) => page.getByRole('article', { name })
const show = (page: Page, state: string) => page.getByRole('checkbox', { name: state }).click()

test('a parent sees how a bill came about, pays it, is thanked once and finds it among the paid ones', async () => {
  const page = await openBills()
  await show(page, 'Amount Unpaid')
  const lunches = bill(page, 'Meal Subscription, 122.50 CHF')
  await lunches.getByRole('button', { name: /^Charges/ }).click()
  const charges = page.getByRole('dialog', { name: 'Charges' })
  // The charges must add up to the bill: 110.00 and 12.50 make 122.50.
  for (const text of ['110.00 CHF', 'Birthday cake', '12.50 CHF', '122.50 CHF']) await charges.getByText(text).waitFor()
  await page.keyboard.press('Escape')

  await lunches.getByRole('button', { name: 'PAY NOW' }).click()
  await page.getByText('CHF 122.50').waitFor()
  const opened = page.waitForEvent('popup')
  // A regular expression heeds case, a plain string doesn't. This one matches the dialog's "Pay
  // Now" and passes over the "PAY NOW" on the bills.
  await press(page, /^Pay Now$/)
  const provider = await opened
  await provider.getByText('CHF 122.50').waitFor()
  await press(provider, 'Pay')
  await page.getByText('Payment Successful!').waitFor()
  // What has been paid is no longer offered, even if the list can't be read anew.
  await page.route('**/bills?*', route => route.abort())
  await press(page, 'Done')
  await page.getByText('Payment successful. Thank you').waitFor()
  await lunches.waitFor({ state: 'detached' })
  // Another unpaid bill is still there, so the paid one was taken out by itself and the list not
  // emptied by the failed read.
  await page.getByText('1040.00 CHF', { exact: true }).first().waitFor()
  await page.unrouteAll()

  // The thanks don't stand over the next payment, and who turns away from that one gets none.
  await press(page, /^PAY NOW/)
  await press(page, 'Cancel')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  assert.equal(await page.getByText('Payment successful. Thank you').count(), 0)

  await show(page, 'Amount Paid')
  await lunches.waitFor()
  // Paid bills offer no payment. The wait above makes sure that the list has changed before the
  // buttons are counted.
  assert.equal(await page.getByRole('button', { name: /^PAY NOW/ }).count(), 0)
})

test('the total is that of all overdue bills, and a failed refetch takes none of them away', async () => {
  const page = await openBills('parent', { window: desk })
  await page.getByText('5940.10 CHF').waitFor()
  assert.equal(await page.getByRole('article').count(), 12)
  const place = bill(page, 'Wait List')
  // This bill shows neither a child nor a period, and its labels for them must be gone, too,
  // instead of standing there without a value.
  assert.deepEqual([await place.getByText('Child:').count(), await place.getByText('Billing Period:').count()], [0, 0])

  // Listens before the focus event sets off the refetch, and accepts a failed answer only.
  const failed = page.waitForResponse(response => response.url().includes('/bills?') && !response.ok())
  await page.route('**/bills?*', route => route.fulfill({ status: 500 }))
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  // Waits for the end of the failed answer, so that the twelve bills are counted after the failure
  // and not before it.
  await (await failed).finished()
  await page.unrouteAll()
  assert.equal(await page.getByRole('article').count(), 12)
})

test('at New Year a family still sees what it owes, and finds what it pays then among the paid bills', async () => {
  const page = await openBrowser(desk)
  // Fixes the page's date at one minute past midnight of the coming year, before the app is first
  // loaded; its timers go on running.
  await page.clock.setFixedTime(`${Number(today().slice(0, 4)) + 1}-01-01T00:01`)
  await signIn(page, 'parent')
  await page.goto('/my-bills')
  await page.getByText('5940.10 CHF').waitFor()
  await bill(page, 'Wait List').getByRole('button', { name: 'PAY NOW' }).click()
  const opened = page.waitForEvent('popup')
  await press(page, /^Pay Now$/)
  await press(await opened, 'Pay')
  await press(page, 'Done')
  // The paid bill comes to 300.00, so 5940.10 falls to 5640.10.
  await page.getByText('5640.10 CHF').waitFor()
  await bill(page, 'Wait List').waitFor({ state: 'detached' })
  await show(page, 'Amount Paid')
  await bill(page, 'Wait List').waitFor()
})

test('only a parent without bills is told that there are none', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent2')
  // Fails the first read alone, so that "Try Again" gets the true answer.
  await page.route('**/bills?*', route => route.fulfill({ status: 500 }), { times: 1 })
  await page.goto('/my-bills')
  await page.getByText('Oops!').waitFor()
  assert.equal(await page.getByText('There are no bills').count(), 0)
  await press(page, 'Try Again')
  await page.getByText('There are no bills').waitFor()

  // Who is late with nothing may still have something to pay.
  const punctual = await openBrowser(phone)
  // Answers just the question for overdue bills with an empty list. Those for other states still
  // reach the server, which is how the page knows of an open amount.
  await punctual.route(/bills\?.*overdue/, route => route.fulfill({ json: { bills: [], meta: { total: 0 } } }))
  await signIn(punctual, 'parent')
  await punctual.goto('/my-bills')
  await punctual.getByText('You have an open amount to pay!').waitFor()
  await punctual.getByText('Nothing is overdue').waitFor()
})

test('a link leads to the bills of its state; one that names none to the overdue ones', async () => {
  const page = await openBills('parent', { search: '?activeBillChip=paid' })
  await page.getByRole('checkbox', { name: 'Amount Paid', checked: true }).waitFor()
  await page.getByRole('heading', { name: 'AMOUNT PAID' }).waitFor()
  // The state is taken over from the address, and then the address loses it.
  await page.waitForURL(url => !url.search)
  // A state that doesn't exist is treated like none at all.
  await page.goto('/my-bills?activeBillChip=lost')
  await page.getByRole('heading', { name: 'OVERDUE AMOUNT' }).waitFor()
})

test('an invoice is saved under its number, a lost one is told, and none can be asked for where there is none', async () => {
  const page = await openBills()
  const invoiceOf = (name: string) => bill(page, name).getByRole('button', { name: /^Download Invoice/ })
  const saved = page.waitForEvent('download')
  await invoiceOf('Camp, 90.10 CHF').click()
  assert.match((await saved).suggestedFilename(), /^\d{4}2026117\.pdf$/)

  await invoiceOf('Meal, 50.00 CHF').click()
  await page.getByText('There is no such file.').waitFor()

  // Picks the bills by the dash shown in place of an invoice number, so no particular bill is
  // needed.
  const without = page.getByRole('article').filter({ has: page.getByText('Invoice ID:-') })
  await isOff(without.getByRole('button', { name: /^Download Invoice/ }))
})

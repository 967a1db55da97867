/*
 * Pays bills in real browsers, with the provider's page in a popup, and checks what the paying
 * page says when answers fail, the line drops or somebody pays elsewhere. A signed-in parent first
 * fetches the references of overdue and paid bills into a shared record, from which most tests
 * build their payment links. Answers are broken by routes that must be in place before the page
 * sends the request they concern.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { today } from '../sandbox/days.mts'
import { askSchool, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

/** The references of a family's bills, by state. */
const bills: Record<string, string[]> = {}

// The tests read these lists through non-null assertions. Were one empty, `pop` would give
// undefined and the link would ask for a bill with the id "undefined".
openSchool(async () => {
  const page = await openBrowser()
  await signIn(page, 'parent')
  for (const state of ['overdue', 'paid']) {
    const filter = JSON.stringify({ state, stage: null, period: 'yearly', billing_start_date: today(), tag: [] })
    const answer = await askSchool(page, `/bills?page=1&per_page=50&filter=${encodeURIComponent(filter)}`)
    bills[state] = answer.bills.map(({ ref_id }: { ref_id: string }) => ref_id)
  }
  await page.context().close()
})

/**
 * The amount counts hundredths: 15050 is shown as CHF 150.50. It stands in the link itself and is
 * the same for whichever bill is named.
 */
const link = (id: string) => `/pay?amount=15050&scope=Bill&id=${id}`
/**
 * Without `exact`, "Pay" would match "Pay Now" as well, since names are otherwise compared as
 * parts.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Presses what opens the provider's page, in a tab of its own. */
async function openProvider(page: Page) {
  // The wait starts before the click, because a popup that opens during the click would be missed.
  // The promise is handed on only when the page shows that it is waiting, so callers can press
  // Cancel at once.
  const opened = page.waitForEvent('popup')
  await button(page, 'Pay Now').click()
  await page.getByText('Waiting for payment').waitFor()
  return opened
}

test('whoever holds a payment link can try again after a failure, and a lost connection hides no success', async () => {
  const page = await openBrowser(phone)
  const broken = { status: 503, json: {} }
  // Each of these two routes breaks one request and then steps aside. The first Retry therefore
  // gets past the status question and meets the broken checkout, and the second Retry gets past
  // that.
  await page.route('**/payment_status?*', route => route.fulfill(broken), { times: 1 })
  await page.route('**/postfinance/checkout', route => route.fulfill(broken), { times: 1 })
  await page.goto(link(bills.overdue!.pop()!))
  // Nobody pays before it is known that nobody has.
  await page.getByRole('heading', { name: 'We can’t see right now' }).waitFor()
  // `count` answers at once without waiting, so it is asked only when the heading shows that the
  // page has settled.
  assert.equal(await button(page, 'Pay Now').count(), 0)
  await button(page, 'Retry').click()
  await page.getByRole('heading', { name: 'CHF 150.50', exact: true }).waitFor()
  await page.getByRole('alert').filter({ hasText: 'Server Under Maintenance' }).waitFor()
  await button(page, 'Retry').click()
  // From here on only the stream can tell how it ends.
  await page.route('**/payment_status?*', route => route.abort())

  const refused = await openProvider(page)
  await button(refused, 'Fail').click()
  await refused.getByRole('heading', { name: 'Payment Failed.' }).waitFor()
  await page.getByText('Payment Failed.').waitFor()
  await button(page, 'Retry').click()

  // Listening for the stream's answer begins before the page can ask for it. It is awaited before
  // `hang_up`, which would otherwise find no open stream to cut.
  const isListening = page.waitForResponse('**/payment_intent_state?*')
  const provider = await openProvider(page)
  await isListening
  await page.request.post('/sandbox/hang_up')
  await button(provider, 'Pay').click()
  await provider.getByRole('heading', { name: 'Payment Successful!' }).waitFor()
  await page.getByText('Payment Successful!').waitFor()
  assert.equal(await button(page, 'Done').count(), 0)
})

test('who stops waiting can still pay, and who returns from the provider later finds it paid', async () => {
  const page = await openBrowser()
  const id = bills.overdue!.pop()!
  await page.goto(link(id))
  // The first provider page is given up unpaid and stays open. The second must have another
  // address, which shows that pressing Pay Now again starts a checkout of its own.
  const left = await openProvider(page)
  await button(page, 'Cancel').click()
  const provider = await openProvider(page)
  assert.notEqual(provider.url(), left.url())
  await button(page, 'Cancel').click()
  await button(page, 'Pay Now').waitFor()

  await button(provider, 'Pay').click()
  await provider.getByRole('heading', { name: 'Payment Successful!' }).waitFor()
  // After Cancel the page has stopped waiting, so the payment is noticed when the window gets the
  // focus. The event is dispatched by hand to play the payer's return.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await page.getByText('Payment Successful!').waitFor()
})

test('a payment that ends while the line is down is told when it returns', async () => {
  const page = await openBrowser(phone)
  // The answer to the first request gets lost, and the app asks once more by itself.
  await page.route(
    '**/postfinance/checkout',
    async route => {
      // `fetch` lets the request reach the server and `abort` throws the answer away, so the
      // checkout exists while the page sees only a broken connection.
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )
  await page.goto(link(bills.overdue!.pop()!))
  await page.getByText('The school’s answer is missing.').waitFor()
  const provider = await openProvider(page)
  const address = provider.url()
  // The popup shares the page's context and goes offline with it. The payment is therefore made at
  // the same address from another browser.
  const elsewhere = await openBrowser()
  // The school's word about the end goes to those who listen when it comes, and to nobody later.
  await page.route('**/payment_intent_state?*', route =>
    route.fulfill({ contentType: 'text/event-stream', body: ':\n\n' }),
  )
  await page.context().setOffline(true)
  await page.request.post('/sandbox/hang_up')
  await elsewhere.goto(address)
  await button(elsewhere, 'Pay').click()
  await elsewhere.getByRole('heading', { name: 'Payment Successful!' }).waitFor()
  await page.context().setOffline(false)
  await page.getByText('Payment Successful!').waitFor()
})

test('a bill paid after its payer gave up waiting is offered neither on the sheet nor in any list', async () => {
  const page = await openBrowser(phone)
  const partner = await openBrowser(phone)
  for (const parent of [page, partner]) {
    await signIn(parent, 'parent')
    await parent.goto('/my-bills')
    await parent.getByRole('article').first().waitFor()
  }
  // The bill is picked from what the list shows, and its number then finds the same card in both
  // browsers.
  const number = /INV-\d+/.exec(await page.getByRole('article').first().innerText())![0]
  const billOn = (page: Page) => page.getByRole('article').filter({ hasText: number })
  const openSheet = (page: Page) =>
    billOn(page)
      .getByRole('button', { name: /^pay now/i })
      .click()
  await openSheet(page)
  const provider = await openProvider(page)
  await button(page, 'Cancel').click()
  await button(provider, 'Pay').click()
  await provider.getByRole('heading', { name: 'Payment Successful!' }).waitFor()

  // All that the browser tells when the provider's page stood in a window beside this one.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  // The partner's list was loaded before the payment and still offers the bill. Opening the sheet
  // there shows that the sheet asks anew instead of believing the list.
  await openSheet(partner)
  for (const parent of [page, partner]) {
    await parent.getByText('This has been paid already.').waitFor()
    await isOff(button(parent, 'Pay Now'))
    await parent.keyboard.press('Escape')
    await billOn(parent).waitFor({ state: 'detached' })
  }
  // Asked last, when both lists have dropped the bill, because a count doesn't wait for a message
  // still to come.
  assert.equal(await page.getByText('Payment successful.').count(), 0)
})

test('a link asks for no money that has been paid, and a damaged one leads to the front door', async () => {
  const page = await openBrowser()
  const checkouts: string[] = []
  // The listener is set before the first visit, so it collects the checkouts of the paid link and
  // of the damaged ones alike.
  page.on('request', request => request.url().includes('/checkout') && checkouts.push(request.url()))
  await page.goto(link(bills.paid![0]!))
  await page.getByText('Payment Successful!').waitFor()

  const id = bills.overdue!.pop()!
  // An empty amount, one that is no number, and a missing id. An amount of 0 is not damaged:
  // further down it opens the page as CHF 0.
  for (const query of [`amount=&scope=Bill&id=${id}`, `amount=abc&scope=Bill&id=${id}`, 'amount=100&scope=Bill']) {
    await page.goto(`/pay?${query}`)
    await page.waitForURL('**/sign-in')
  }
  assert.deepEqual(checkouts, [])

  // One press is enough to leave.
  await page.goto(`/pay?amount=0&scope=Bill&id=${id}`)
  await page.getByText('CHF 0', { exact: true }).waitFor()
  await button(page, 'Cancel').click()
  await page.waitForURL('**/sign-in')
})

test('the page after a payment calls only "fulfilled" a success', async () => {
  const page = await openBrowser()
  // A near miss such as "FULFILL" and a missing status both count as failure, so only the exact
  // word may announce a success.
  for (const [query, outcome] of [
    ['?status=fulfilled', 'Payment Successful!'],
    ['?status=FULFILL', 'Payment Failed.'],
    ['', 'Payment Failed.'],
  ]) {
    await page.goto(`/payment-complete${query}`)
    await page.getByRole('heading', { name: outcome }).waitFor()
  }
})

/*
 * Follows families and the office through paying, registering further children and correcting
 * those already paid for, often with two windows or a payment made elsewhere. Pages are driven in
 * the browser, while `payElsewhere` and direct API calls change the lead behind their back.
 * `readLeads` then tells what the office sees, which is the final word in most tests. The sums
 * follow from 300 francs per unpaid child. Since one test ends with Nadia's lead paid and the next
 * expects it unpaid, each has to start from the seeded state.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { field, pickDay, press, seen, yes } from './faults/describe.mts'
import { askAsNobody, newToken, openBrowser, openLine, openSchool, phone, signIn } from './school.mts'

openSchool()

const nadia = idOf('lead of Nadia Schmid')
const ofFamily = `/onboarding/form?leadId=${nadia}`
const button = (page: Page, name: string) => seen(page.getByRole('button', { name, exact: true }))
const card = (page: Page, name: string) => seen(page.getByRole('radio', { name, exact: true }))
/**
 * Matches the beginning alone, because the rest of the link's name changes with the state of the
 * section.
 */
const children = (page: Page) => page.getByRole('link', { name: /^Child’s Information/ })

/**
 * Needs the list of children to be open and comes back to it: the wait for the new Edit button
 * shows that the child has been saved in the form. Nothing has been sent to the school by then.
 */
async function register(page: Page, name: string) {
  await press(page, 'Register')
  await field(page, 'First Name').fill(name)
  await field(page, 'Last Name').fill('Schmid')
  await page.getByRole('combobox', { name: 'Date of birth' }).press('Enter')
  // The keys go to whatever has the focus, so the calendar has to be drawn first. By the usual
  // convention of calendar grids PageUp goes back one month, and 30 presses make a birth date
  // about two and a half years ago.
  await page.getByRole('dialog').getByRole('gridcell').first().waitFor()
  for (let i = 0; i < 30; i++) await page.keyboard.press('PageUp')
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
  await card(page, 'Boy').click()
  await pickDay(page, 'Date', 1)
  await press(page, 'Continue')
  await card(page, 'No').waitFor()
  await press(page, 'Continue')
  await card(page, '4 Mornings').click()
  await press(page, 'Save')
  await button(page, `Edit ${name} Schmid`).waitFor()
}

/**
 * Starts where Pay Now sends the form and ends where `openBank` can begin. The boxes are clicked,
 * not set, so they must be unticked on arrival.
 */
async function openReview(page: Page) {
  await press(page, 'Pay Now')
  await press(page, 'Continue')
  for (const i of [0, 1, 2]) await seen(page.getByRole('checkbox').nth(i)).click()
  await press(page, 'Continue')
}

/** The window in which a family pays. */
async function openBank(page: Page, sum: string) {
  // The first press shows the sum, the second opens the window of the bank. What comes back is
  // that window's Pay button, so the caller chooses when to pay, or leaves the sum open.
  await press(page, 'Pay Now')
  await page.getByRole('heading', { name: sum }).waitFor()
  // Listening starts before the press, since a window that opened sooner would go unnoticed.
  const bank = page.waitForEvent('popup')
  await press(page, 'Pay Now')
  return (await bank).getByRole('button', { name: 'Pay' })
}

/** What the office has of the family: whether it has paid, and for whom. */
async function readLeads() {
  const office = await openLine('admin')
  const { leads } = await office('GET /leads?query=schmid')
  // Makes one line per lead, such as "paid,Elin Schmid,Tara Schmid". Sorting the lines makes the
  // order of the office's list irrelevant, while the children keep their order within a lead.
  return (leads as { students: { name: string }[]; lead_submission_payment: string }[])
    .map(lead => [lead.lead_submission_payment, ...lead.students.map(({ name }) => name)].join())
    .sort()
}

/** Somebody else of the family pays, for the first two if nothing else is said. */
async function payElsewhere(id = nadia) {
  // Plays the bank without any window, so pages that are open hear nothing of the payment. The
  // outcome is appended with "&", which relies on the checkout address having a query already.
  const { payment_intent } = await askAsNobody('POST /postfinance/checkout', { id, scope: 'Lead' })
  await fetch(`${payment_intent.redirects.checkout_url}&outcome=pay`, { method: 'POST' })
}

/**
 * Expects the list of children to be open already.
 */
async function rename(page: Page, child: string, name: string) {
  await button(page, `Edit ${child}`).click()
  await field(page, 'First Name').fill(name)
  await press(page, 'Continue')
  await card(page, 'No').waitFor()
}

const paid = ['paid,Elin Schmid,Tara Schmid', 'paid,Nils Schmid']

test('a family loads the page anew while it pays, and registers its next child by the link of its mail', async () => {
  const page = await openBrowser(phone)
  await page.goto(ofFamily)
  await openReview(page)
  const bank = await openBank(page, 'CHF 600')
  // The reload throws away what the page remembered of the running payment, while the bank's
  // window stays open.
  await page.reload()
  await bank.click()
  await bank.waitFor({ state: 'detached' })
  // Whoever comes back from the bank looks at the page again.
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await button(page, 'Already Paid').waitFor()

  await page.goto(ofFamily)
  await children(page).click()
  await register(page, 'Nils')
  await press(page, 'Next')
  await page.getByRole('link', { name: 'Parental Information, Edit' }).waitFor()
  await openReview(page)
  // Elin and Tara are paid, so only Nils is charged: 300 and not 900.
  await (await openBank(page, 'CHF 300')).click()
  await press(page, 'Done')
  await page.waitForURL('**/onboarding')
  assert.deepEqual(await readLeads(), paid)
})

test('a child whose registration reached the school without an answer is registered once', async () => {
  const page = await openBrowser(phone)
  await page.goto(ofFamily)
  await children(page).click()
  await register(page, 'Nils')
  await press(page, 'Next')
  // Lets reading through, but for a write the request reaches the school and its answer is
  // withheld. The browser sees a failure although the lead has been stored.
  await page.route('**/leads/*', async route => {
    if (route.request().method() === 'GET') return route.continue()
    await route.fetch()
    await route.abort()
  })
  await press(page, 'Pay Now')
  await page.getByText('nothing is taken twice').waitFor()
  await page.unroute('**/leads/*')
  await openReview(page)
  // Three children at 300 make 900. Had the repeated sending added Nils a second time, the sum
  // would be 1200.
  await openBank(page, 'CHF 900')
  assert.deepEqual(await readLeads(), ['unpaid,Elin Schmid,Tara Schmid,Nils Schmid'])
})

test('a parent with an account does, too', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent2')
  await page.getByRole('heading', { name: 'My Child' }).waitFor()
  const list = `/my-profile/${idOf('parent2@oakvane.test')}/children`
  await page.goto(`${list}?leadId=${nadia}`)
  const bank = await openBank(page, 'CHF 600')
  await page.reload()
  await button(page, 'Pay Now').waitFor()
  await bank.click()
  await bank.waitFor({ state: 'detached' })
  // The page still offers to pay, as it hasn't heard of the payment; pressing the button must
  // reveal that instead of charging again.
  await press(page, 'Pay Now')
  await page.getByText('This has been paid already.').waitFor()
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()
  await button(page, 'Already Paid').waitFor()

  await register(page, 'Nils')
  assert.equal(await page.getByRole('button', { name: /^Edit/ }).count(), 3)
  await (await openBank(page, 'CHF 300')).click()
  await press(page, 'Done')
  await page.waitForURL('**/my-child')
  assert.deepEqual(await readLeads(), paid)
})

test('corrections go to what is paid, and a child that isn’t part of it goes on in a registration of its own', async () => {
  const page = await openBrowser(phone)
  await page.goto(ofFamily)
  await children(page).click()
  await register(page, 'Nils')
  // Nils exists only in the browser at this point, so the payment covers Elin and Tara and leaves
  // him out.
  await payElsewhere()
  await rename(page, 'Elin Schmid', 'Elina')
  await page.goto(ofFamily)
  // A page of the same context shares its storage, so this is a second window on the same device.
  // It is loaded before the first one splits the registration.
  const second = await page.context().newPage()
  await second.goto(ofFamily)
  await button(second, 'Pay Now').waitFor()
  await press(page, 'Pay Now')
  await page.getByText('a registration of its own').waitFor()
  await page.waitForURL('**/review?*')
  // It still stands in the other window, too.
  await openReview(second)
  await openBank(second, 'CHF 300')
  assert.deepEqual(await readLeads(), ['paid,Elina Schmid,Tara Schmid', 'unpaid,Nils Schmid'])

  // The link of the mail leads to both.
  await page.goto(ofFamily)
  await press(page, 'Go On with It')
  await page.getByText('Nils Schmid', { exact: true }).waitFor()
  await page.goto(ofFamily)
  // The link leads to a choice once there are two registrations: the previous step went on with
  // Nils, this one opens the paid one.
  await press(page, 'Open the Other One')
  await page.getByText('Elina Schmid, Tara Schmid').waitFor()
})

test('a window that lists a child whose place is paid by now sends the next one without it', async () => {
  await payElsewhere()
  const page = await openBrowser(phone)
  await page.goto(ofFamily)
  await children(page).click()
  await register(page, 'Nils')
  // This window is filled while Nils is still unsent, so it goes on listing him after his place
  // has been paid.
  const second = await page.context().newPage()
  await second.goto(ofFamily)
  await button(second, 'Pay Now').waitFor()
  await press(page, 'Next')
  await press(page, 'Pay Now')
  await page.waitForURL('**/review?*')
  // The split gave Nils a lead of his own, and its id is found in the address of the review page.
  await payElsewhere(new URL(page.url()).searchParams.get('leadId')!)

  await children(second).click()
  await register(second, 'Ole')
  await press(second, 'Next')
  await press(second, 'Pay Now')
  await second.getByText('Nils Schmid is on the waiting list already.').waitFor()
  await children(second).click()
  await press(second, 'Delete Nils Schmid')
  await press(second, yes)
  await button(second, 'Delete Nils Schmid').waitFor({ state: 'detached' })
  await press(second, 'Next')
  await press(second, 'Pay Now')
  await second.waitForURL('**/review?*')
  // Deleting Nils in the outdated window took him out of that form only; his paid registration is
  // still there.
  assert.deepEqual(await readLeads(), [...paid, 'unpaid,Ole Schmid'])
})

test('a family agrees to the sum that the bank takes, whomever the office adds or takes out meanwhile', async () => {
  const [visitor, parent] = [await openBrowser(phone), await openBrowser()]
  await signIn(parent, 'parent2')
  await parent.getByRole('heading', { name: 'My Child' }).waitFor()
  await parent.goto(`/my-profile/${idOf('parent2@oakvane.test')}/children?leadId=${nadia}`)
  await visitor.goto(`/onboarding/form/review/payment?leadId=${nadia}`)
  const { lead } = await askAsNobody(`GET /leads/${nadia}`)
  const [elin, tara] = lead.applicants_attributes
  // Copies Tara but overrides her `_id` after the spread and sets another `creation_id`, so that
  // the school takes Uma for a new child and not for a change of Tara.
  const uma = {
    ...tara,
    _id: undefined,
    creation_id: 'uma',
    basic_profile: { ...tara.basic_profile, first_name: 'Uma' },
  }
  for (const page of [visitor, parent]) await page.getByText('2 children: 600 CHF').waitFor()
  for (const [applicants_attributes, fee, sum] of [
    [[elin, tara, uma], '3 children: 900 CHF', 'CHF 900'],
    [[elin], '300 CHF for your child', 'CHF 300'],
  ] as const) {
    // A fresh token is fetched for each change. The lead is sent as first read, with just the
    // children replaced, so the second round takes out both Tara and Uma.
    const recaptcha_token = await newToken('submitLeadForm')
    await askAsNobody(`PUT /leads/${nadia}`, { lead: { ...lead, applicants_attributes, recaptcha_token } })
    for (const page of [visitor, parent]) {
      // The page still shows the former fee, so the first press may only announce the new one. The
      // second press accepts it, and the bank must name the same sum. Cancel puts the page back
      // for the next round.
      await press(page, 'Pay Now')
      await page.getByText('Please look at the new fee.').waitFor()
      await page.getByText(fee).waitFor()
      await press(page, 'Pay Now')
      await page.getByRole('heading', { name: sum }).waitFor()
      await press(page, 'Cancel')
    }
  }
})

test('a child that is only begun holds up no correction of its siblings, whose places stay as they are', async () => {
  await payElsewhere()
  const page = await openBrowser(phone)
  await page.goto(ofFamily)
  await children(page).click()
  await press(page, 'Register')
  await field(page, 'First Name').fill('Ni')
  await page.goBack()
  await page.getByText('Third Child').waitFor()
  // Of three entries just the begun one can be deleted, since the other two are paid.
  assert.equal(await page.getByRole('button', { name: /^Delete/ }).count(), 1)
  await press(page, 'Next')
  await button(page, 'Already Paid').waitFor()
  await page.getByText('The new child isn’t registered yet.').waitFor()

  await children(page).click()
  await rename(page, 'Elin Schmid', 'Elina')
  await page.goto(ofFamily)
  await press(page, 'Update')
  await page.getByText('Updated successfully').waitFor()
  await button(page, 'Already Paid').waitFor()
  // The update carried Elina's name without the unfinished child, which the next lines find again
  // in the form.
  assert.deepEqual(await readLeads(), ['paid,Elina Schmid,Tara Schmid'])
  await children(page).click()
  await press(page, 'Edit Third Child')
  assert.equal(await field(page, 'First Name').inputValue(), 'Ni')
})

test('the office adds a child to places that are paid, and has two registrations', async () => {
  await payElsewhere()
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.goto(`/leads/form/children?leadId=${nadia}`)
  await register(page, 'Nils')
  await press(page, 'Next')
  // The office saves a single form, yet the paid lead stays as it was and Nils gets an unpaid one.
  await press(page, 'Update Lead')
  await page.getByText('a registration of its own').waitFor()
  await page.waitForURL('**/leads')
  assert.deepEqual(await readLeads(), ['paid,Elin Schmid,Tara Schmid', 'unpaid,Nils Schmid'])
})

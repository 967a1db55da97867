import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, isOff, openBrowser, openLine, openSchool, phone, signIn } from './school.mts'

openSchool()

const campId = (name: string) => idOf(`${idOf(`camp ${name}`)}, by reference`)
const readCamp = async (page: Page, name: string) => (await askSchool(page, `/camps/${campId(name)}`)).camp

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const inDialog = (page: Page, name: string) =>
  page.getByRole('dialog').last().getByRole('button', { name, exact: true })
const write = (page: Page, field: string, text: string) =>
  page.getByRole('textbox', { name: field, exact: true }).fill(text)
async function pick(page: Page, field: string, option: string) {
  await page.getByRole('combobox', { name: field }).filter({ visible: true }).press('Enter')
  await page.getByRole('option', { name: option, exact: true }).click()
}

/** The camps for Malin, on her family's phone. */
async function openFamily() {
  const page = await openBrowser(phone)
  await signIn(page, 'parent4')
  await page.goto('/my-store')
  await page.getByRole('link', { name: 'Camps' }).click()
  await pick(page, 'Select your child', 'Malin Vetsch')
  return page
}
const stateOf = (page: Page, state: string, camp: string) =>
  page.getByRole('link', { name: `${state}: ${camp}`, exact: true })

async function openOffice(who = 'admin', query = '?item=camp') {
  const page = await openBrowser(desk)
  await signIn(page, who)
  await page.goto(`/store${query}`)
  await button(page, 'Camp').or(button(page, 'Voucher')).first().waitFor()
  return page
}

/** What somebody sees who comes back to the app. */
const comeBack = (page: Page) => page.evaluate(() => window.dispatchEvent(new Event('focus')))

async function payOnTheSheet(page: Page) {
  const opened = page.waitForEvent('popup')
  await inDialog(page, 'Pay Now').click()
  await button(await opened, 'Pay').click()
  await inDialog(page, 'Done').click()
}

test('a parent registers a child late, with lunch, and pays at once; or leaves the payment for later', async () => {
  const page = await openFamily()
  await stateOf(page, 'Register', 'Robot Workshop').click()
  await page.getByText('You are late to registration').waitFor()
  await page.getByRole('checkbox').click()
  await isOff(button(page, 'Register'))
  await pick(page, 'Catered Lunch', 'Vegetarian')
  await button(page, 'Register').click()
  await page.getByText('290 CHF').waitFor()
  await button(page, 'PAY NOW').dblclick()
  await payOnTheSheet(page)
  await page.getByText('Payment successful.').waitFor()
  await stateOf(page, 'Registered', 'Robot Workshop').waitFor()

  await stateOf(page, 'Register', 'Lake Days').click()
  await button(page, 'Register').click()
  await button(page, 'PAY NOW').click()
  await page.getByText('Malin is registered. You can also pay later').waitFor()
  await page.keyboard.press('Escape')
  await stateOf(page, 'Pending', 'Lake Days').click()
  await page.getByRole('link', { name: 'payment', exact: true }).click()
  const payNow = page.getByRole('article', { name: /^Camp, 200/ }).getByRole('button', { name: /^pay now/i })
  await payNow.waitFor()
  // Whoever comes by themselves begins with what is late, and is led on from there.
  await page.goto('/my-bills')
  await button(page, 'View All').click()
  await payNow.click()
  await payOnTheSheet(page)
  await page.getByRole('link', { name: 'Store' }).click()
  await page.getByRole('link', { name: 'Camps' }).click()
  await pick(page, 'Select your child', 'Malin Vetsch')
  await stateOf(page, 'Registered', 'Lake Days').waitFor()
})

test('a place that somebody else books or cancels meanwhile shows alike all over the page, with the bill’s sum alone', async () => {
  const page = await openFamily()
  await stateOf(page, 'Register', 'Robot Workshop').click()
  const lateNotice = page.getByText('You are late to registration')
  await lateNotice.waitFor()
  const office = await openLine('admin')
  const child_id = new URL(page.url()).searchParams.get('childId')
  const participation = { child_id, ordering_meal: true, meal_type: 'veg', late_registered: true, admin_fine: false }
  const book = () => office(`PUT /camps/${campId('Robot Workshop')}/register_for_camp`, { participation })

  const { id } = await book()
  await comeBack(page)
  await page.getByText('Your child is registered for this camp.').waitFor()
  await lateNotice.waitFor({ state: 'detached' })
  await office(`PUT /camps/${id}/cancel_participation`)
  await comeBack(page)
  await lateNotice.waitFor()

  await button(page, 'Register').click()
  await page.getByText('Total cost').waitFor()
  await book()
  await comeBack(page)
  await page.getByText('Total cost').waitFor({ state: 'detached' })
  assert.equal(await button(page, 'PAY NOW').count(), 0)
  await page.getByRole('link', { name: 'payment', exact: true }).filter({ visible: true }).click()
  await page
    .getByRole('article', { name: /^Camp, / })
    .first()
    .waitFor()
})

test('a place is booked for the days and the sum on its page alone, and once more when the office has cancelled it', async () => {
  const page = await openFamily()
  const office = await openLine('admin')
  const camp = await readCamp(page, 'Lake Days')
  const change = (changes: object) => office(`PUT /camps/${camp.ref_id}`, { camp: { ...camp, ...changes } })
  const { sum, told } = {
    sum: (text: string) => page.getByText(text, { exact: true }).last().waitFor(),
    told: page.getByText('The camp has changed meanwhile.'),
  }
  // The late fee begins at midnight.
  await page.clock.setFixedTime(`${addDays(today(), -1)}T23:59`)
  await stateOf(page, 'Register', 'Lake Days').click()
  await page.getByText('Register before').waitFor()
  await button(page, 'Register').click()
  await sum('150 CHF')
  const childId = new URL(page.url()).searchParams.get('childId')
  // Whatever it still reads would show the new sum by itself.
  await page.reload({ waitUntil: 'networkidle' })
  await sum('150 CHF')
  await page.clock.setFixedTime(`${today()}T00:01`)
  await button(page, 'PAY NOW').click()
  await told.waitFor()
  await sum('200 CHF')
  await button(page, 'Close').click()
  await change({ cost: 180 })
  await button(page, 'PAY NOW').click()
  await told.waitFor()
  await sum('230 CHF')
  await button(page, 'Close').click()
  // Another day costs the same.
  await change({ cost: 180, dates: [...camp.dates, addDays(today(), 9)] })
  await button(page, 'PAY NOW').click()
  await told.waitFor()
  const place = () => askSchool(page, `/camps/participation_details?camp_id=${camp.ref_id}&child_id=${childId}`)
  assert.equal((await place()).participation_details.registered, false)

  await button(page, 'PAY NOW').click()
  await page.getByRole('heading', { name: 'CHF 230' }).waitFor()
  await page.getByText('Malin is registered.').waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('combobox', { name: 'Select your child' }).waitFor()
  const cancel = async () =>
    office(`PUT /camps/${(await place()).participation_details.participation_id}/cancel_participation`)
  const isCancelled = page.getByText('The school has cancelled Malin’s place in this camp.')
  await change({ cost: 400 })
  await cancel()
  await pick(page, 'Select your child', 'Malin Vetsch')
  await stateOf(page, 'Register', 'Lake Days').click()
  await button(page, 'Register').click()
  await isCancelled.waitFor()
  await sum('450 CHF')
  await button(page, 'PAY NOW').click()
  await page.getByRole('heading', { name: 'CHF 450' }).waitFor()
  await page.getByText('Malin is registered.').waitFor()
  await page.keyboard.press('Escape')

  // Once more, while the page with its button is in view.
  await page.getByRole('combobox', { name: 'Select your child' }).waitFor()
  await page.goBack()
  await isCancelled.waitFor({ state: 'detached' })
  await page.waitForLoadState('networkidle')
  await cancel()
  await button(page, 'PAY NOW').click()
  await page.getByText('The registration has changed meanwhile.').waitFor()
  await isCancelled.waitFor()
  await button(page, 'PAY NOW').click()
  await page.getByText('Malin is registered.').waitFor()
})

test('nobody pays for what is free, and a camp that is full or about to begin says so', async () => {
  const page = await openFamily()
  await page.getByText('No slots available.').waitFor()
  await stateOf(page, 'Register', 'Garden Day').click()
  await button(page, 'Register').click()
  await button(page, 'PAY NOW').click()
  // The page below says so, too, for as long as it is on its way out.
  const registered = page.getByText('You child is already registered for this camp.')
  await registered.last().waitFor()
  await isOff(button(page, 'PAY NOW'))
  const office = await openLine('admin')
  const params = new URL(page.url()).searchParams
  const query = new URLSearchParams({ camp_id: params.get('campId')!, child_id: params.get('childId')! })
  const { participation_details } = await askSchool(page, `/camps/participation_details?${query}`)
  await office(`PUT /camps/${participation_details.participation_id}/cancel_participation`)
  await comeBack(page)
  await page.getByText('The school has cancelled Malin’s place').waitFor()
  await button(page, 'PAY NOW').click()
  await registered.last().waitFor()
  for (const [state, camp, notice] of [
    ['Register', 'Museum Days', 'No slots available, please contact admin.'],
    ['Closed', 'Climbing Days', 'Registration not allowed. Please contact the admin.'],
  ] as const) {
    await page.goto('/my-store/my-camp')
    await pick(page, 'Select your child', 'Malin Vetsch')
    await stateOf(page, state, camp).click()
    await page.getByText(notice).waitFor()
    assert.equal(await button(page, 'Register').count(), 0)
  }
})

test('the office plans a camp, finds it by its group, and changes it without losing what is over', async () => {
  const page = await openOffice()
  await button(page, 'Add Camp').click()
  await write(page, 'Camp or Activity Name', 'Ice Camp')
  await write(page, 'Description', 'Skates and cocoa.')
  await write(page, 'Cost', '12.50')
  await write(page, 'Seat Availability', '12')
  await inDialog(page, 'Add').last().click()
  await page.getByText('Please provide a number').waitFor()
  await write(page, 'Cost', '90')
  await page.getByRole('combobox', { name: 'Camp Dates' }).press('Enter')
  await page.getByRole('dialog', { name: 'Camp Dates' }).getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await inDialog(page, 'OKAY').click()
  await page.getByRole('dialog').getByRole('checkbox', { name: 'Yew' }).click()
  await inDialog(page, 'Add').last().click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await page.getByRole('checkbox', { name: 'Yew' }).click()
  await button(page, 'Circus Week').waitFor({ state: 'detached' })
  await button(page, 'Actions for Ice Camp').click()
  await page.getByRole('menuitem', { name: 'Delete Camp' }).click()
  await button(page, /^yes, i/i).click()
  await button(page, 'Ice Camp').waitFor({ state: 'detached' })
  await page.getByRole('checkbox', { name: 'All' }).click()

  const before = (await readCamp(page, 'Farm Week')).dates as string[]
  await button(page, 'Actions for Farm Week').click()
  await page.getByRole('menuitem', { name: 'Edit Camp' }).click()
  await page
    .getByRole('button', { name: /^Remove \d/ })
    .nth(1)
    .click()
  await page.getByRole('combobox', { name: 'Camp Dates' }).press('Enter')
  await page.getByRole('dialog', { name: 'Camp Dates' }).getByRole('gridcell').first().waitFor()
  await inDialog(page, 'OKAY').click()
  await inDialog(page, 'Update').click()
  await page.getByText('Camp has been updated successfully').waitFor()
  const after = (await readCamp(page, 'Farm Week')).dates as string[]
  assert.deepEqual(
    after,
    before.filter(day => day !== addDays(today(), 1)),
  )
})

test('the office reads by group who comes, and a cancelled seat is free at once', async () => {
  const page = await openOffice()
  await button(page, 'Next page').click()
  await button(page, 'Museum Days').click()
  await page.getByRole('dialog').getByText('No slots available.').waitFor()
  await page.getByRole('tab', { name: 'Registered Students' }).click()
  await button(page, /^Cancel /)
    .first()
    .click()
  await page.getByText('It has been paid for.').waitFor()
  await button(page, /^yes, i/i).click()
  await page.getByText('1-1 of 1 Items').waitFor()
  await page.getByRole('tab', { name: 'Details' }).click()
  await page.getByText('Only 1 Slots left.').waitFor()
  await page.keyboard.press('Escape')

  await page.goto('/store?item=camp')
  await button(page, 'Forest Camp').press('Enter')
  await page.getByRole('tab', { name: 'Registered Students' }).click()
  await page.getByText('1-10 of 12 Items').waitFor()
  await button(page, /^Filter/).click()
  await page.getByRole('dialog').last().getByRole('checkbox', { name: 'Willow' }).click()
  await button(page, 'Apply').click()
  await page.getByText('1-2 of 2 Items').waitFor()
  await button(page, 'Parent Details: Zoé Dubois').click()
  await page.getByText(/dubois@/).waitFor()
})

test('a guest and its new parent are registered; after a refusal in between, a second press finishes it', async () => {
  const page = await openOffice()
  await button(page, 'Register').click()
  await page.getByRole('menuitem', { name: 'New Child' }).click()
  assert.equal(await page.getByRole('dialog').getByRole('button', { name: 'Register' }).count(), 0)
  await pick(page, 'Camp', 'Robot Workshop')
  await write(page, 'Name', 'Timo Lang')
  await page.getByRole('combobox', { name: 'Date of birth' }).press('Enter')
  await page.getByRole('dialog', { name: 'Date of birth' }).getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await inDialog(page, 'OKAY').click()
  for (const [field, text] of Object.entries({
    'First Name': 'Rahel',
    'Last Name': 'Lang',
    'Phone Number': '79 123 45 67',
    Street: 'Seeweg',
    'Street No': '4',
    'Zip Code': '8002',
    City: 'Zürich',
    Email: 'admin@oakvane.test',
  }))
    await write(page, field, text)
  await pick(page, 'Sex', 'Female')
  await page.getByRole('combobox', { name: 'Country' }).press('Enter')
  await page.keyboard.type('switz')
  await page.getByRole('option', { name: 'Switzerland' }).click()
  await page.getByText('This email is already taken').waitFor()
  await write(page, 'Email', 'rahel.lang@example.test')
  await page.getByTestId('adminFine').click()
  await page.getByRole('dialog').getByText('260 CHF').waitFor()

  const refusal = { status: 422, json: { error: { message: 'Not now.' } } }
  await page.route('**/register_for_camp', route => route.fulfill(refusal), { times: 1 })
  await inDialog(page, 'Register').click()
  await page.getByText('Not now.').waitFor()
  await inDialog(page, 'Register').click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  // The next one has the same parent, who is known by now.
  await button(page, 'Register').click()
  await page.getByRole('menuitem', { name: 'New Child' }).click()
  await page.getByRole('radio', { name: 'Guest Parent' }).click()
  await pick(page, 'Guest Parent', 'Rahel Lang')
})

test('the store shows what somebody may do, and follows a notice while it is open', async () => {
  const teacher = await openOffice('teacher')
  assert.equal(await button(teacher, 'Camp').count(), 0)
  const reader = await openOffice('urs.baumann')
  await button(reader, 'Forest Camp').waitFor()
  assert.equal(await button(reader, 'Actions for Forest Camp').count(), 0)

  const page = await openOffice()
  await page.getByTestId('notificationIcon').click()
  await page.getByText('Zoé Dubois’s extra day has been cancelled.').first().click()
  await page.locator('[aria-current=true]').filter({ hasText: 'Extra Day' }).waitFor()
})

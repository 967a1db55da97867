import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { monthStart, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).click()
const day = (page: Page, name: string) => page.getByRole('checkbox', { name })

/** Opens the plan of a child on the phone of its family. */
async function openPlan(child: string, parent = 'parent3', browser?: Page) {
  const page = browser ?? (await openBrowser(phone))
  if (!browser) await signIn(page, parent)
  const id = idOf(`${child} of ${parent}@oakvane.test`)
  await page.goto(`/my-child/${id}/attendance?tab=schedule&subTab=plan`)
  await page.getByRole('radio', { name: 'Current Plan' }).waitFor()
  return page
}

test('a parent puts another plan together, follows its price, asks for it, changes it and takes it back', async () => {
  const page = await openPlan('Lena Brunner', 'parent')
  await press(page, 'View Schedule')
  await page.getByText('Primary Plan').waitFor()
  assert.equal(await page.getByRole('tabpanel').getByRole('listitem').count(), 4)
  await press(page, 'My Plan')

  await press(page, 'Adjust Enrollment')
  const slide = page.getByRole('dialog', { name: 'Adjust Schedule' })
  const total = (amount: string) => slide.getByText(amount, { exact: true }).waitFor()
  await choose(page, /^5 Mornings/)
  await total('920 CHF')
  await press(page, 'Add Afternoons and Extended Care')
  await choose(page, /^1 - 4 Afternoons/)
  await day(page, 'Tuesday').click()
  await day(page, 'Monday').click()
  await total('1340 CHF')
  await page.getByRole('tab', { name: 'Extended Care' }).click()
  await choose(page, /^4 Mornings/)
  await day(page, 'Monday').click()
  await total('1375 CHF')
  // A press on the open card gives it back.
  await choose(page, /^4 Mornings/)
  await total('1340 CHF')
  await choose(page, 'Wed & Fri Extended Care')
  await choose(page, /^Extended Care 12/)
  await day(page, 'Friday').click()
  await press(page, 'Save')
  await total('1385 CHF')
  assert.deepEqual(await slide.getByRole('listitem').allInnerTexts(), [
    'Monday\n8:00am - 5:00pm',
    'Tuesday\n8:00am - 5:00pm',
    'Wednesday\n8:00am - 12:00pm',
    'Thursday\n8:00am - 12:00pm',
    'Friday\n8:00am - 3:00pm',
  ])

  // Neither a refusal nor a second press does any harm.
  let sent = 0
  await page.route('**/plan_change', route => {
    sent += 1
    return sent === 1 ? route.fulfill({ status: 422, json: { error: { message: 'Not today.' } } }) : route.continue()
  })
  await press(page, 'Request')
  await page.getByRole('alert').getByText('Not today.').waitFor()
  await total('1385 CHF')
  await page.getByRole('button', { name: 'Request', exact: true }).dblclick()
  await page.getByText('Plan change request has been submitted').waitFor()
  await slide.waitFor({ state: 'detached' })
  assert.equal(sent, 2)

  await choose(page, 'Requested Plan')
  await page.getByText('5 Mornings', { exact: true }).waitFor()
  await press(page, 'Edit Requested Plan')
  await choose(page, /^4 Mornings/)
  await press(page, 'Tue')
  await press(page, 'Request')
  await page.getByText('Plan change request has been updated').waitFor()
  await page.getByText('Tue, Wed, Thu, Fri').waitFor()

  await press(page, 'Cancel Change Request')
  await press(page, /^yes/i)
  await page.getByText('Plan change request has been cancelled').waitFor()
  await page.getByRole('radio', { name: 'Requested Plan' }).waitFor({ state: 'detached' })
  assert.equal(await page.getByRole('button', { name: 'Adjust Enrollment' }).isDisabled(), false)
})

test('each child’s page offers what its plan allows', async () => {
  const page = await openPlan('Corsin Tschudi')
  // His birthday brings the next stage, which begins with an empty plan that outlives a look at the page behind.
  await page.getByText('Corsin has a birthday within 2 months').waitFor()
  await press(page, 'Adjust Enrollment')
  const request = page.getByRole('button', { name: 'Request', exact: true })
  await page.getByRole('radio', { name: /^5 Mornings/ }).waitFor()
  assert.equal(await request.isDisabled(), true)
  await choose(page, /^5 Mornings/)
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click()
  await press(page, 'Adjust Enrollment')
  const [sent] = await Promise.all([page.waitForRequest('**/plan_change'), request.click()])
  const { transition, stage, mornings } = sent.postDataJSON()
  assert.deepEqual([transition, stage, mornings.selected_days.length], [true, 'primary', 5])
  await page.getByText('Plan change request has been submitted').waitFor()

  await openPlan('Curdin Tschudi', 'parent3', page)
  const adjust = page.getByRole('button', { name: 'Adjust Enrollment' })
  await adjust.waitFor()
  assert.equal(await adjust.isDisabled(), true)
  await openPlan('Timo', 'parent3', page)
  await page.getByText('There is no care plan yet').waitFor()
  assert.equal(await adjust.count(), 0)
})

test('the office approves one wish and rejects another, and both families see it', async () => {
  const parent = await openPlan('Flavia Tschudi')
  await choose(parent, 'Requested Plan')
  const office = await openBrowser(desk)
  await signIn(office, 'admin')
  await office.goto(`/attendance/schedule-requests?child_name=Flavia+Tschudi&effect_from=${monthStart(today())}`)
  const cards = office.getByRole('main').getByRole('list').getByRole('listitem')
  const flavia = cards.filter({ hasText: 'Flavia Tschudi' })
  await flavia.getByText('2 Afternoons (Mon, Tue, Thu)').waitFor()
  assert.deepEqual(await flavia.getByRole('img', { name: /, removed$/ }).allInnerTexts(), ['Wed', 'Tue'])
  await flavia.getByRole('button', { name: /^Approve/ }).click()
  await press(office, 'Approve')
  await flavia.getByText('Approved').waitFor()
  assert.equal(await flavia.getByRole('button').count(), 0)

  await openPlan('Flavia Tschudi', 'parent3', parent)
  await parent.getByText('Mon, Tue, Thu, Fri').waitFor()
  assert.equal(await parent.getByRole('radio', { name: 'Requested Plan' }).count(), 0)

  await office.getByPlaceholder('Search for student').fill('Ladina')
  await office.getByText('This list is empty').waitFor()
  await press(office, 'Next month')
  await press(office, 'Next month')
  await office.getByRole('button', { name: 'Reject the change for Ladina Tschudi' }).click()
  await press(office, 'Reject')
  await office.getByText('Rejected').waitFor()
  await openPlan('Ladina Tschudi', 'parent3', parent)
  await parent.getByRole('button', { name: 'Adjust Enrollment' }).waitFor()
  assert.equal(await parent.getByRole('radio', { name: 'Requested Plan' }).count(), 0)
})

test('teachers read the wishes without prices and buttons', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  await page.goto('/attendance/schedule-requests')
  await page.getByText('1-9 of').waitFor()
  assert.equal((await page.getByText('Pending').count()) > 0, true)
  assert.equal(await page.getByText('CHF').count(), 0)
  assert.equal(await page.getByRole('button', { name: /^(Approve|Reject)/ }).count(), 0)
})

test('a plan can be put together by keyboard alone', async () => {
  const page = await openPlan('Jana Keller', 'parent2')
  const { keyboard } = page
  await page.getByRole('button', { name: 'Adjust Enrollment' }).press('Enter')
  await page.getByRole('radio', { name: /Mornings/, checked: true }).press('ArrowDown')
  await page.getByRole('button', { name: 'Add Afternoons and Extended Care' }).press('Enter')
  await page.getByRole('tab', { name: 'Afternoons' }).waitFor()
  const isAt = (name: RegExp) =>
    page.evaluate(pattern => new RegExp(pattern).test(document.activeElement?.textContent ?? ''), name.source)
  for (let i = 0; i < 12 && !(await isAt(/^1 - 4 Afternoons/)); i++) await keyboard.press('Tab')
  await keyboard.press('Space')
  await keyboard.press('Tab')
  await keyboard.press('Space')
  assert.equal(await day(page, 'Monday').isChecked(), true)
  await keyboard.press('Escape')
  assert.equal(await isAt(/Adjust Enrollment/), true)
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { desk, isOff, mailsTo, openBrowser, openSchool, signIn } from './school.mts'

openSchool()

async function openBoard(who: string, query = '') {
  const page = await openBrowser(desk)
  await signIn(page, who)
  await page.getByRole('heading', { level: 1 }).waitFor()
  await page.goto(`/leads?view=leads&query=${query}`)
  return page
}
const row = (page: Page, name: string) => page.getByRole('row', { name: new RegExp(name) })
const dialog = (page: Page) => page.getByRole('dialog')

async function narrow(page: Page, column: string, choice: string) {
  await page.getByRole('button', { name: `Filter ${column}` }).click()
  await page.getByRole('menuitemradio', { name: choice, exact: true }).click()
}

test('the office narrows the board by stage and state, and of two children sees the one who meets both', async () => {
  const page = await openBoard('admin')
  await page.getByRole('button', { name: 'Next' }).click()
  await row(page, 'Brandt').waitFor()
  await narrow(page, 'Students', 'Nido')
  // It begins at the first page again.
  await page.getByText(/^1-\d+ of/).waitFor()
  await narrow(page, 'Status', 'Waitlisted')
  const family = row(page, 'Helena Brandt')
  await family
    .filter({ hasText: 'Ella' })
    .filter({ hasNotText: 'Anton' })
    .filter({ hasText: 'Moritz Brandt' })
    .waitFor()
  await row(page, 'Hasler').waitFor({ state: 'detached' })
  await narrow(page, 'Students', 'All')
  await narrow(page, 'Status', 'All')
  await page.getByRole('button', { name: /^Sort by Created Date/ }).click()
  await page.getByRole('row').nth(1).filter({ hasText: 'Conti' }).waitFor()
})

test('a family goes to the archive and back, where nobody is offered a place', async () => {
  const page = await openBoard('admin', 'Widmer')
  const act = async (action: string) => {
    await page.getByRole('button', { name: 'Actions for Tanja Widmer' }).click()
    await page.getByRole('menuitem', { name: action }).click()
    await page.getByText('This list is empty').waitFor()
  }
  await act('Archive')
  await page.getByText('Moved to the archive').waitFor()
  await page.getByRole('button', { name: 'Archived' }).click()
  await row(page, 'Widmer').waitFor()
  await isOff(page.getByTestId('statusMenuTrigger'))
  await act('Unarchive')
  await page.getByRole('button', { name: 'Archived' }).click()
  await row(page, 'Widmer').waitFor()
})

test('by keyboard: the details with the note of the visit, and a place from another day on', async () => {
  const page = await openBoard('admin', 'Hofer')
  await page.getByRole('button', { name: /^Lea Hofer/ }).press('Enter')
  await dialog(page).getByText('The elder one would like to start in summer.').waitFor()
  await dialog(page).getByRole('button', { name: 'Waitlisted: Jara Hofer' }).press('Enter')
  await page.getByRole('menuitemradio', { name: 'Awaiting Signature' }).press('Enter')

  const question = dialog(page).filter({ hasText: 'Are you sure' })
  await question.getByText('Jara Hofer (Toddler, 2 years').waitFor()
  await question.getByRole('combobox', { name: 'Start Date' }).press('Enter')
  await page.getByRole('gridcell', { selected: true }).press('ArrowRight')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'OKAY' }).press('Enter')
  const isAsked = page.waitForRequest(request => request.url().endsWith('/update_state'))
  await question.getByRole('button', { name: 'Request' }).press('Enter')
  assert.deepEqual((await isAsked).postDataJSON(), { state: 'processing', start_date: addDays(today(), 31) })
  await question.waitFor({ state: 'detached' })
  await row(page, 'Jara Hofer.*Awaiting Signature').waitFor()
  assert.match((await mailsTo('lea.hofer@example.test')).at(-1)!, /contract/)
})

test('a teacher who may only look opens the details, and sees no discount', async () => {
  const page = await openBoard('teacher', 'Pinto')
  await row(page, 'Alderwyn Staff').waitFor()
  assert.equal(await page.getByText('50% off').count(), 0)
  assert.equal(await page.getByTestId('actionBtn').count(), 0)
  assert.equal(await page.getByTestId('newLeadBtn').count(), 0)
  // What can't be changed is a part of the row.
  await page.getByText('Waitlisted').click({ force: true })
  await dialog(page).getByText('No notes available.').waitFor()
})

const openSection = (page: Page, title: string) => dialog(page).getByRole('button', { name: title }).click()

async function choosePerson(page: Page, field: string, name: string) {
  await dialog(page).getByRole('searchbox', { name: field }).fill(name.split(' ')[0]!)
  await dialog(page).getByRole('button', { name, exact: true }).click()
  await dialog(page)
    .getByRole('button', { name: `Remove ${name}` })
    .waitFor()
}

test('many are invited in one go, and after a failure only the rest', async () => {
  const page = await openBoard('admin')
  await page.getByTestId('newLeadBtn').click()
  await choosePerson(page, 'Search for Parents', 'Mara Brunner')
  await choosePerson(page, 'Search for Parents', 'Ursina Tschudi')
  await openSection(page, 'Employee')
  await choosePerson(page, 'Search for Admins', 'Livia Frei')
  await openSection(page, 'Teachers')
  await choosePerson(page, 'Search for Teachers', 'Grace Whitfield')
  await openSection(page, 'New Parents')
  const address = dialog(page).getByRole('textbox', { name: 'Email Address' })
  await address.fill('first@example.test')
  await address.press('Enter')
  await dialog(page).getByRole('button', { name: 'Remove first@example.test' }).waitFor()

  const sent: string[] = []
  page.on('request', request => {
    const [, path] = request.url().split('/api/v1')
    if (path?.startsWith('/leads') && request.method() !== 'GET') sent.push(`${request.method()} ${path}`)
  })
  const proceed = dialog(page).getByRole('button', { name: 'Proceed' })

  // A faulty address is found before anybody gets anything, wherever somebody looks at the moment.
  await address.fill('parent@oakvane.test')
  await openSection(page, 'Existing Parents')
  await proceed.click()
  await dialog(page).getByText('This email is already taken').waitFor()
  assert.deepEqual(sent, [])

  await address.fill('second@example.test')
  let count = 0
  await page.route('**/api/v1/leads', route => {
    count += 1
    return count === 2 ? route.fulfill({ status: 422, json: { error: { message: 'Not now.' } } }) : route.continue()
  })
  const invitation = page.waitForRequest(request => request.url().endsWith('/send_new_lead_email'))
  await proceed.click()
  await page.getByText('Not now.').waitFor()
  const { new_lead_users } = (await invitation).postDataJSON().lead
  assert.deepEqual(new_lead_users.slice(2), ['first@example.test', 'second@example.test'])
  await dialog(page).getByRole('button', { name: 'Existing Parents (1)' }).waitFor()
  await dialog(page).getByRole('button', { name: 'New Parents', exact: true }).waitFor()

  sent.length = 0
  await proceed.click()
  await dialog(page).waitFor({ state: 'detached' })
  assert.deepEqual(sent, ['POST /leads'])
  for (const family of ['Mara Brunner', 'Ursina Tschudi']) await row(page, family).first().waitFor()
  assert.equal((await mailsTo('grace.whitfield@oakvane.test')).length, 1)
})

test('without the records of a family no lead is made, but the others are invited', async () => {
  const page = await openBoard('admin')
  await page.getByTestId('newLeadBtn').click()
  await choosePerson(page, 'Search for Parents', 'Mara Brunner')
  await openSection(page, 'Employee')
  await choosePerson(page, 'Search for Admins', 'Livia Frei')
  await page.route('**/family_tree', route => route.fulfill({ status: 500, json: {} }))
  await dialog(page).getByRole('button', { name: 'Proceed' }).click()
  await page.getByText('Failed to submit registration form').waitFor()
  await page.getByText('Lead email has been sent.').waitFor()
  await dialog(page).getByRole('button', { name: 'Employee', exact: true }).waitFor()
  await dialog(page).getByRole('button', { name: 'Existing Parents (1)' }).waitFor()
})

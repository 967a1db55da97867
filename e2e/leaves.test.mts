import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import {
  askSchool,
  fillSignIn,
  filterOf,
  goTo,
  isOff,
  openBrowser,
  openLine,
  openSchool,
  phone,
  signElsewhere,
  signIn,
} from './school.mts'

openSchool()

const sideways = { viewport: { width: 844, height: 390 } }

const attendanceOf = (child: string) => `/my-child/${idOf(`${child} Brunner of parent@oakvane.test`)}/attendance`

async function openAttendance(child: string, search = '', name = 'parent', window = phone) {
  const page = await openBrowser(window)
  await signIn(page, name)
  await page.goto(attendanceOf(child) + search)
  await page.getByRole('heading', { name: `${child} Brunner, Attendance` }).waitFor()
  return page
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const leaves = (page: Page) => page.getByRole('tabpanel').getByRole('listitem')
/** "4 March 2024", as the bar above a list has it. */
const longDate = (day: string) =>
  new Date(`${day}T12:00`).toLocaleDateString('en-GB', { day: 'numeric', month: 'long', year: 'numeric' })

/** Chooses a day that lies so many days after the one on which the calendar opens. */
async function choose(page: Page, field: 'Start date' | 'Last Date', daysOn: number) {
  await page.getByRole('combobox', { name: field, exact: true }).press('Enter')
  await page.getByRole('dialog', { name: field }).getByRole('gridcell').first().waitFor()
  for (let i = 0; i < daysOn; i++) await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
}

async function attach(page: Page, ...names: string[]) {
  await page.getByText('Choose file').click()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Browse')
  const buffer = Buffer.from('%PDF-1.4')
  await (await chooser).setFiles(names.map(name => ({ name, mimeType: 'application/pdf', buffer })))
}

const nextWrite = async (page: Page, method: string) => {
  const request = await page.waitForRequest(request => request.method() === method && !/check_meal/.test(request.url()))
  return request.postDataJSON()?.leave
}

test('a parent reports a leave, is told what it means for lunch, changes it and withdraws it', async () => {
  const page = await openAttendance('Lena', '?tab=leaveManagement')
  await page.getByText('This list is empty').waitFor()
  await press(page, 'Report a leave')
  await press(page, 'Sick Leave')
  const confirm = page.getByRole('button', { name: 'Confirm' })

  await choose(page, 'Last Date', 3)
  await page.getByText('Please add start date first.').waitFor()
  await choose(page, 'Start date', 2)
  await choose(page, 'Last Date', 1)
  await page.getByText('The end date cannot be earlier than the start date.').waitFor()
  assert.equal(await page.getByText('This field is required').count(), 0)
  await isOff(confirm)

  // The answer for the sick leave comes when a holiday has long been chosen, and counts no more.
  const checks = '**/check_meal_subscription'
  let answerLate = () => {}
  const isLate = new Promise<void>(done => {
    answerLate = done
  })
  await page.route(checks, route => isLate.then(() => route.fallback()), { times: 1 })
  await choose(page, 'Last Date', 4)
  await page.getByRole('combobox', { name: 'Leave Type' }).press('Enter')
  await page.getByRole('option', { name: 'Holiday' }).click()
  await page.getByText('Lena’s lunches on these days are cancelled').waitFor()
  const late = page.waitForResponse(checks)
  answerLate()
  await (await late).finished()

  await page.getByTestId('reason').fill('At the sea')
  await attach(page, 'tickets.pdf', 'letter.pdf')
  await page.getByText('letter.pdf').waitFor()
  await page.getByText('Lena’s lunches on these days are cancelled').waitFor()

  // A stray press beside the dialog loses nothing.
  await page.keyboard.press('Escape')
  await press(page, 'Report a leave')
  await press(page, 'Sick Leave')
  await page.getByText('letter.pdf').waitFor()
  assert.equal(await page.getByTestId('reason').inputValue(), 'At the sea')

  // A refusal leaves everything as it was typed.
  const refusal = { status: 422, json: { error: { message: 'The office is closed.' } } }
  await page.route('**/leaves', route => route.fulfill(refusal), { times: 1 })
  await confirm.click()
  await page.getByRole('dialog').getByRole('alert').getByText('The office is closed.').waitFor()
  const created = nextWrite(page, 'POST')
  await confirm.click()
  const { attachment, child_id, ...leave } = await created
  const [start_date, end_date] = [addDays(today(), 2), addDays(today(), 4)]
  assert.deepEqual(leave, { type: 'holiday', start_date, end_date, reason: 'At the sea' })
  assert.equal(attachment.length, 2)

  // The list goes to where the new leave is.
  await page.getByRole('button', { name: longDate(start_date) }).waitFor()
  await leaves(page).getByText('At the sea').waitFor()
  await leaves(page).getByText('tickets.pdf').waitFor()

  await page.getByRole('button', { name: /^Edit Holiday/ }).click()
  await press(page, 'Remove tickets.pdf')
  await press(page, 'Remove letter.pdf')
  await choose(page, 'Start date', 3)
  await page.getByText('The start date cannot be later than the end date.').waitFor()
  await choose(page, 'Start date', 3)
  await page.getByText('Lena’s lunches on these days are cancelled').waitFor()
  const changed = nextWrite(page, 'PUT')
  await confirm.click()
  const edited = await changed
  assert.deepEqual(
    [edited.start_date, edited.end_date, edited.reason, edited.attachment, edited.child_id],
    [addDays(today(), 3), end_date, 'At the sea', [], child_id],
  )
  await page.getByRole('button', { name: longDate(edited.start_date) }).waitFor()

  await page.getByRole('button', { name: /^Delete Holiday/ }).click()
  await press(page, 'Yes, I’m Sure')
  await page.getByText('This list is empty').waitFor()
})

test('a leave in two parts is changed as a whole, and what was typed outlives a refusal and the reload after it', async () => {
  const page = await openAttendance('Lena', '?tab=leaveManagement', 'parent', sideways)
  await press(page, 'Weekly')
  for (let i = 0; i < 3; i++) await press(page, 'Next week')
  await leaves(page)
    .getByRole('button', { name: /^Edit Holiday/ })
    .first()
    .click()
  await page.getByTestId('reason').fill('Two weeks in the mountains')

  await page.route(/\/leaves\/\w+$/, route =>
    route.request().method() === 'PUT' ? route.fulfill({ status: 422, json: {} }) : route.fallback(),
  )
  const reloaded = page.waitForResponse(response => /\/leaves\/\w+$/.test(response.url()) && response.ok())
  await press(page, 'Confirm')
  await page.getByText('Failed to update leave').waitFor()
  // What the dialog says of it and the notice of the window lie apart.
  const places = `[...document.querySelectorAll('[role=alert]')].map(alert => alert.getBoundingClientRect())`
  await page.waitForFunction(`(([a, b]) => b && (a.top >= b.bottom || b.top >= a.bottom))(${places})`)
  await (await reloaded).finished()
  await page.unrouteAll()

  const changed = nextWrite(page, 'PUT')
  await press(page, 'Confirm')
  const { start_date, end_date, range_details, reason } = await changed
  const range = { start_date: addDays(today(), 21), end_date: addDays(today(), 27) }
  assert.deepEqual({ start_date, end_date }, range)
  assert.deepEqual(range_details, range)
  assert.equal(reason, 'Two weeks in the mountains')
  await leaves(page).getByText('Two weeks in the mountains').waitFor()
})

test('two parents of a child share a phone, and neither finds the half-filled leave of the other', async () => {
  const page = await openAttendance('Lena', '?tab=leaveManagement')
  const note = page.getByRole('textbox', { name: 'Note' })
  const begin = async () => {
    await press(page, 'Report a leave')
    await press(page, 'Sick Leave')
    await note.waitFor()
  }
  const beginFromHome = async () => {
    await page.waitForURL('**/my-child')
    await goTo(page, `${attendanceOf('Lena')}?tab=leaveManagement`)
    await begin()
  }
  await begin()
  await note.fill('A secret of Mara')
  await askSchool(page, '/users/sign_out', undefined, 'DELETE')
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await press(page, 'Sign In')
  await fillSignIn(page, 'partner@oakvane.test')
  await beginFromHome()
  assert.equal(await note.inputValue(), '')

  await note.fill('A secret of her partner')
  const second = await page.context().newPage()
  await signIn(second, 'parent')
  await page.getByText('Somebody else has signed in to this browser').waitFor()
  await beginFromHome()
  assert.equal(await note.inputValue(), '')
})

test('a leave that has begun stays as it is, and who only collects a child reports none', async () => {
  const page = await openAttendance('Moritz', '?tab=leaveManagement')
  await leaves(page).getByText('With his godfather in the mountains').waitFor()
  for (const name of [/^Edit/, /^Delete/]) await isOff(page.getByRole('button', { name }))

  const pickup = await openAttendance('Ida', '?tab=leaveManagement', 'pickup')
  await leaves(pickup).getByText('An ear infection').waitFor()
  assert.equal(await pickup.getByRole('button', { name: 'Report a leave' }).count(), 0)
})

test('a leave names whoever entered it, also after a change by others', async () => {
  const [office, parent] = [await openLine('admin'), await openLine('parent')]
  const child_id = attendanceOf('Lena').split('/')[2]!
  const leave = { type: 'holiday', start_date: addDays(today(), 40), end_date: addDays(today(), 41), child_id }
  await office('POST /leaves', { leave })
  const filter = filterOf({ period: 'daily', start_date: leave.start_date })
  const read = async () => (await parent(`GET /leaves/${child_id}/child_leaves?${filter}`)).leaves[0]
  const { ref_id } = await read()
  await parent(`PUT /leaves/${ref_id}`, { leave: { ...leave, reason: 'At the sea' } })
  const { reason, applied_by } = await read()
  assert.deepEqual([reason, applied_by.name], ['At the sea', 'Livia Frei'])
})

test('a family reads a day, its log and the week around it, also from a link', async () => {
  const earlier = addDays(today(), -7)
  const page = await openAttendance('Lena', `?date=${earlier}`)
  await page.getByRole('button', { name: longDate(earlier) }).waitFor()
  await page.waitForURL(url => !url.search)

  // Somebody brings Lena, collects her and brings her back.
  const childId = attendanceOf('Lena').split('/')[2]!
  for (const action of ['sign_in', 'sign_out', 'sign_in'] as const) await signElsewhere(page, childId, action)
  await page.route('**/child_attendance*', route => route.fulfill({ status: 500 }), { times: 1 })
  await press(page, 'Today')
  await page.getByText('Oops!').waitFor()
  await press(page, 'Try Again')
  const [date, month] = longDate(today()).split(' ') as [string, string]
  await page.getByRole('heading', { name: new RegExp(` ${date}\\w\\w ${month.slice(0, 3)}`) }).waitFor()
  const day = page.getByRole('listitem')
  // She is in, so nobody has collected her: what came before stands in the log.
  assert.equal(await day.getByText('Mara Brunner (Mother)').count(), 1)
  await page.getByRole('button', { name: /^Attendance Record/ }).click()
  await page.getByRole('dialog').getByText('Signed out by Mara Brunner').waitFor()
  assert.equal(await page.getByRole('dialog').getByText('Signed in by Mara Brunner').count(), 2)
  await press(page, 'Close')

  const asked = page.waitForRequest(/child_attendance/)
  await press(page, 'Weekly')
  const filter = new URL((await asked).url()).searchParams.get('filter')!
  assert.deepEqual(JSON.parse(filter), { period: 'weekly', date: today() })
  await day.nth(1).waitFor()
})

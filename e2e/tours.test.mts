import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, openBrowser, openSchool, readTotal, signIn } from './school.mts'

openSchool()

async function open(who: string, at: string) {
  const page = await openBrowser(desk)
  await signIn(page, who)
  await page.getByRole('heading', { level: 1 }).waitFor()
  await page.goto(at)
  return page
}
const openTours = (who: string) => open(who, '/leads?view=tours')
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const row = (page: Page, name: string) => page.getByRole('row', { name: new RegExp(name) })
const yes = /^yes, i/i

async function chooseState(page: Page, state: string) {
  await page.getByTestId('statusMenuTrigger').click()
  await page.getByRole('menuitemradio', { name: state }).click()
}

test('hours are published for several days at once; what is refused waits for the next press', async () => {
  const page = await openTours('admin')
  await button(page, 'Set Availability').click()
  const dialog = page.getByRole('dialog', { name: 'Setting the tour dates' })
  const hour = (name: RegExp) => dialog.getByRole('button', { name })
  const pickTime = async (digits: string) => {
    await dialog.getByRole('combobox', { name: 'Time' }).press('Enter')
    const clock = page.getByRole('dialog', { name: 'Time' })
    await clock.waitFor()
    await page.keyboard.type(digits)
    await page.keyboard.press('Enter')
    await clock.waitFor({ state: 'detached' })
  }
  await button(page, 'Next month').click()
  for (const day of ['12', '13', '14']) await dialog.getByTestId(day).click()
  await pickTime('1700')
  assert.equal(await hour(/^Remove 05:00 PM/).count(), 3)
  // The last one has come into view, below those that the days have already.
  const isInView = (element: Element) => {
    const { x, y, width, height } = element.getBoundingClientRect()
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
  }
  await page.waitForFunction(isInView, (await hour(/^Remove 05:00 PM, 14th/).elementHandle())!)
  await page.keyboard.press('Escape')
  await page.getByText('Close without saving?').waitFor()
  await button(page, /^no, go back/i).click()
  // Another month would take them, too.
  await button(page, 'Previous month').click()
  await page.getByText('Show another month without saving?').waitFor()
  await button(page, /^no, go back/i).click()
  await pickTime('1659')
  assert.equal(await page.getByText('overlaps with an existing slot').count(), 3)
  await pickTime('1800')
  await hour(/^Remove 06:00 PM, 13th/).click()
  // Its day is no longer chosen, and it is saved all the same.
  await dialog.getByTestId('14').click()
  assert.equal(await hour(/^Remove 0[56]:00 PM/).count(), 5)

  const sent: string[] = []
  let isRefusing = true
  await page.route('**/slots', route => {
    const request = route.request()
    if (request.method() !== 'POST') return route.fallback()
    const { start_time } = request.postDataJSON().slot
    sent.push(start_time.slice(8, 13))
    if (!isRefusing || start_time.slice(8, 13) !== '13T17') return route.fallback()
    return route.fulfill({ status: 422, json: { error: { message: 'Not on this day.' } } })
  })
  await button(page, 'Save').click()
  await page.getByText('Not on this day.').waitFor()
  await page.waitForFunction(() => !document.querySelector('form [aria-busy=true]'))
  assert.deepEqual(sent, ['12T17', '13T17', '14T17', '12T18', '14T18'])
  assert.equal(await page.getByText('successfully updated').count(), 0)
  isRefusing = false
  await button(page, 'Save').click()
  await dialog.waitFor({ state: 'detached' })
  assert.deepEqual(sent.slice(5), ['13T17'])
  assert.equal(await page.getByText('successfully updated').count(), 1)
})

test('a free hour goes with one press and takes no other along, and one in which a family comes stays', async () => {
  const page = await openTours('admin')
  const { tours } = await askSchool(page, '/tours?query=Odermatt')
  const day = new Date(tours[0].start_time)
  await button(page, 'Set Availability').click()
  const dialog = page.getByRole('dialog', { name: 'Setting the tour dates' })
  if (day.getMonth() !== new Date().getMonth()) await button(page, 'Next month').click()
  await dialog.getByTestId(String(day.getDate())).click()
  const remove = dialog.getByRole('button', { name: /^Remove/ })
  await remove.first().waitFor()
  await dialog.getByText('09:00 AM').waitFor()
  assert.match((await remove.first().getAttribute('aria-label'))!, /10:00 AM/)
  await remove.first().dblclick()
  await page.getByText('successfully updated').waitFor()
  await dialog.getByTestId(String(day.getDate())).dblclick()
  await dialog.getByText('10:00 AM').waitFor({ state: 'detached' })
  assert.match((await remove.first().getAttribute('aria-label'))!, /02:00 PM/)
})

test('the list is narrowed and turned round from its first page; a visit gets a teacher and is deleted', async () => {
  const page = await openTours('admin')
  const all = await readTotal(page)
  await button(page, 'Next page').click()
  await row(page, 'Odermatt').waitFor()
  await button(page, 'Sort by Tour Date, earliest first').click()
  await page.getByText(`1-10 of ${all}`).waitFor()
  await page.getByRole('row').nth(1).getByText('Sibylle Odermatt').waitFor()
  await button(page, 'Filter Status').click()
  await page.getByRole('menuitemradio', { name: 'Rescheduled' }).click()
  await page.getByText('1-2 of 2').waitFor()

  const act = async (action: string) => {
    await button(page, /^Actions for Yara Benz/).click()
    await page.getByRole('menuitem', { name: action }).click()
  }
  await act('Assign Teacher')
  const dialog = page.getByRole('dialog', { name: 'Assigning teacher to the tour' })
  await dialog.getByRole('button', { name: 'Name' }).click()
  await page.getByText(/^\d+ more\. Search for them by name\.$/).waitFor()
  await page.keyboard.type('Frei')
  await page.getByRole('option', { name: 'Livia Frei' }).click()
  await dialog.getByRole('button', { name: 'Assign' }).click()
  await row(page, 'Yara Benz.*Livia Frei').waitFor()
  await act('Delete')
  await page.getByText('delete this Tour requested by Yara Benz!').waitFor()
  await button(page, yes).click()
  await page.getByText('1-1 of 1').waitFor()

  const teacher = await openTours('teacher')
  await row(teacher, 'Mirjam Egger').waitFor()
  assert.equal(await button(teacher, /^Actions for Mirjam Egger/).count(), 0)
  assert.equal(await button(teacher, 'Set Availability').count(), 0)
  await button(teacher, 'Past Tours').click()
  await button(teacher, /^Note on the visit of Lea Hofer/).click()
  await teacher.getByText('Two siblings.').waitFor()
})

test('a notice leads to a visit in the calendar, twice in a row, where it is moved and then rejected', async () => {
  const page = await open('superadmin', '/calendar')
  const panel = page.getByRole('dialog', { name: 'Tour Request', exact: true })
  const followNotice = async () => {
    await button(page, /notifications/i).click()
    await button(page, /Yara Benz has moved/).click()
    await panel.getByText('yara.benz@example.test').waitFor()
  }
  await followNotice()
  await button(page, 'Close').click()
  await button(page, 'Today').click()
  await followNotice()
  const before = await panel.getByText(/^\w+day /).innerText()
  await chooseState(page, 'Rescheduled')
  const dialog = page.getByRole('dialog', { name: 'Reschedule Tour Request' })
  await dialog.getByRole('button', { name: 'Next month' }).click()
  await dialog.locator('[role=gridcell]:not([aria-disabled=true])[aria-label]').nth(8).click()
  await dialog.getByRole('radio').first().click()
  await dialog.getByRole('button', { name: 'Propose' }).click()
  await dialog.waitFor({ state: 'detached' })
  await panel.getByText(before).waitFor({ state: 'detached' })
  await panel.getByText('Reschedule', { exact: true }).waitFor()

  await chooseState(page, 'Rejected')
  await button(page, yes).click()
  await panel.waitFor({ state: 'detached' })
})

test('the calendar strikes out a visit that was cancelled', async () => {
  const page = await open('admin', `/calendar?tourId=${idOf('tour of Luca Ferrari')}`)
  await button(page, 'Close').click()
  const title = page.getByText('Tour request from Luca Ferrari', { exact: true })
  assert.equal(await title.evaluate(element => getComputedStyle(element).textDecorationLine), 'line-through')
})

test('the calendar shows visits whatever is searched for', async () => {
  const page = await open('teacher', '/calendar')
  const visit = button(page, /^Tour request from Nora Sutter, .*16:00 - 17:00, Requested/)
  await visit.waitFor()
  await page.getByRole('searchbox').fill('Singing')
  await button(page, /^Puppet Theatre, /).waitFor({ state: 'detached' })
  await visit.click()
  await page.getByRole('dialog', { name: 'Tour Request' }).getByText('Noa Steiner').waitFor()
})

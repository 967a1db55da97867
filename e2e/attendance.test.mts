import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { daysBetween, today } from '../sandbox/days.mts'
import { schoolDay } from '../sandbox/seeds/tours.mts'
import { askSchool, openBrowser, openSchool, readTotal, signIn } from './school.mts'

openSchool()

async function openDashboard(person: string) {
  const page = await openBrowser()
  await signIn(page, person)
  await page.getByRole('link', { name: 'Attendance' }).click()
  await rowOf(page, 'Lena Brunner').waitFor()
  return page
}

const rowOf = (page: Page, name: string) => page.getByRole('row').filter({ hasText: name })

/** What one column says, once the list that was asked for is there. */
async function readColumn(page: Page, column: number) {
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  const rows = page.getByRole('row').filter({ has: page.getByRole('cell') })
  return rows.evaluateAll((rows, column) => rows.map(row => row.children[column]!.textContent), column)
}

/** Ticks a choice of a filter and applies it. */
async function choose(page: Page, filter: string, choice: string) {
  await page.getByRole('button', { name: filter }).click()
  await page.getByRole('dialog').getByRole('checkbox', { name: choice }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Apply' }).click()
}

test('staff find the children they mean', async () => {
  const page = await openDashboard('teacher')
  await page.getByRole('button', { name: 'Next page' }).click()
  await page.getByText(/^11-20 of/).waitFor()

  await choose(page, 'Filter Age Group', 'Toddler')
  await page.getByText(/^1-10 of/).waitFor()
  assert.deepEqual([...new Set(await readColumn(page, 2))], ['Toddler'])

  await page.getByRole('button', { name: 'All Group' }).click()
  await page.getByRole('dialog').getByRole('checkbox', { name: 'Hazel' }).click()
  // Every room of the school can be chosen; one more choice stands for all.
  const { meta } = await askSchool(page, '/groups/rooms')
  assert.equal(await page.getByRole('dialog').getByRole('checkbox').count(), meta.total + 1)
  await page.keyboard.press('Escape')
  const rooms = await readColumn(page, 1)
  assert.ok(rooms.length > 0 && rooms.every(room => room.includes('Hazel')), rooms.join())

  await choose(page, 'Filter Attendance Data', 'Mornings')
  await page.getByRole('searchbox').fill('nobody')
  await page.getByText('This list is empty').waitFor()
  await page.getByRole('searchbox').fill('ida')
  await rowOf(page, 'Ida Brunner').waitFor()
  assert.equal((await readColumn(page, 0)).length, 1)
})

test('a child is signed in and out by hand, and every other window shows it by itself', async () => {
  const other = await openDashboard('admin')
  await other.getByRole('link', { name: 'My School' }).click()
  await other.getByRole('heading', { level: 1, name: 'Students' }).waitFor()
  const page = await openDashboard('teacher')

  // The clock above and the box below it each answer up to the edge at which they meet.
  await page.getByRole('checkbox', { name: 'Sign in Lena Brunner' }).click({ position: { x: 10, y: 1 } })
  await page.route('**/sign_in', route => route.fulfill({ status: 422, json: { error: 'Not today' } }))
  await page.getByRole('dialog').getByRole('button', { name: 'Sign In' }).click()
  await page.getByRole('alert').filter({ hasText: 'Not today' }).waitFor()
  await page.unroute('**/sign_in')
  await page.getByRole('dialog').getByRole('button', { name: 'Sign In' }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  // Who comes back finds what happened meanwhile, and hears of what follows.
  await other.goBack()
  for (const window of [page, other]) {
    await window.getByRole('checkbox', { name: 'Sign in Lena Brunner', checked: true, disabled: true }).waitFor()
    await rowOf(window, 'Lena Brunner').getByText('Noa Steiner School Personnel').waitFor()
  }

  // By keyboard, too. The press that opens the question doesn't answer it, however long it lasts.
  const signOut = page.getByRole('checkbox', { name: 'Sign out Lena Brunner' })
  const question = page.getByRole('dialog', { name: 'Student Sign-Out' })
  await signOut.press('Space')
  await question.getByRole('button', { name: 'Cancel' }).press('Enter')
  await question.waitFor({ state: 'detached' })
  await page.keyboard.down('Space')
  await question.waitFor()
  await page.keyboard.down('Space')
  await page.keyboard.up('Space')
  assert.equal(await question.getByRole('button', { name: 'Sign Out' }).isEnabled(), true)
  await page.keyboard.press('Enter')
  await other.getByRole('checkbox', { name: 'Sign out Lena Brunner', checked: true, disabled: true }).waitFor()

  await page
    .getByRole('button', { name: 'Sign-ins and sign-outs of Lena Brunner' })
    .click({ position: { x: 10, y: 15 } })
  await page.getByRole('dialog').getByText('Signed out by Noa Steiner').waitFor()
  await page.keyboard.press('Escape')

  // Nor does a page of the list that was out of view lag behind.
  await other.getByRole('button', { name: 'Next page' }).click()
  await other.getByText(/^11-20 of/).waitFor()
  await page.getByRole('checkbox', { name: 'Sign in Lena Brunner' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Sign In' }).click()
  await page.getByRole('checkbox', { name: 'Sign in Lena Brunner', checked: true }).waitFor()
  await other.getByRole('button', { name: 'Previous page' }).click()
  await other.getByRole('checkbox', { name: 'Sign in Lena Brunner', checked: true }).waitFor()
})

test('whoever is faster than the network signs nobody by mistake', async () => {
  const page = await openDashboard('teacher')
  const dialog = page.getByRole('dialog')
  /** Keeps the answers to some requests back until they are let go. */
  const hold = async (requests: string) => {
    const { promise, resolve } = Promise.withResolvers<void>()
    await page.route(requests, route => promise.then(() => route.continue()))
    return resolve
  }

  const answerSignIn = await hold('**/sign_in')
  await page.getByRole('checkbox', { name: 'Sign in Jana Keller' }).click()
  await dialog.getByRole('button', { name: 'Sign In' }).click()
  await page.keyboard.press('Escape')
  await page.getByRole('checkbox', { name: 'Sign in Ida Brunner' }).click()
  answerSignIn()
  await page.getByText('Child signed in successfully').waitFor()
  await dialog.getByText('Ida Brunner').waitFor()
  await page.keyboard.press('Escape')

  // Until another day is there, the children of the last one are only looked at.
  const answerList = await hold('**/attendance?*')
  await page.getByRole('button', { name: 'Previous day' }).click()
  await page.locator('[aria-busy=true]').waitFor()
  await page.getByRole('checkbox', { name: 'Sign in Ida Brunner' }).click({ force: true })
  assert.equal(await dialog.count(), 0)
  answerList()
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
})

test('any day and week is at hand, and those that have come as a file', async () => {
  const page = await openDashboard('admin')
  await page.getByRole('button', { name: 'daily' }).click()
  await page.getByRole('menuitemradio', { name: 'Weekly' }).click()
  await page.getByRole('button', { name: 'Previous week' }).click()
  await page.getByRole('button', { name: 'Monday, Jana Keller' }).click()
  await page.getByRole('dialog').getByText('Jana Keller').waitFor()
  await page.keyboard.press('Escape')

  const exportReport = async () => {
    await page.getByRole('button', { name: 'More about attendance' }).click()
    await page.getByRole('menuitem', { name: 'Report' }).click()
  }
  const download = page.waitForEvent('download')
  await exportReport()
  assert.match(await readFile(await (await download).path(), 'utf8'), /Jana Keller/)

  // Of what is to come the school only knows who is expected.
  for (const _ of ['this week', 'the next one']) await page.getByRole('button', { name: 'Next week' }).click()
  await page.getByRole('button', { name: 'Monday, Jana Keller' }).waitFor()
  // "Students absent for 4-10 Jan 2027 (57)"
  await page.getByText(/^Students absent for \d+( \w+)?( \d+)?-\d+|^Students absent for \d+ \w+ - \d+/).waitFor()
  assert.equal(await page.getByRole('button', { name: /^Filter|^All Group/ }).count(), 0)
  await exportReport()
  await page.getByRole('alert').filter({ hasText: 'There is no data to export' }).waitFor()
  await page.getByRole('button', { name: 'Today' }).click()
  await page.getByRole('button', { name: 'All Group' }).waitFor()
})

test('what narrows a day doesn’t count where nobody can see it, and holds again on the way back', async () => {
  const page = await openDashboard('teacher')
  const search = page.getByRole('searchbox')
  const showPeriod = async (shown: string, next: string) => {
    await page.getByRole('button', { name: shown, exact: true }).click()
    await page.getByRole('menuitemradio', { name: next }).click()
  }
  const everybody = await readTotal(page)
  await choose(page, 'Filter Extended Care', 'Early Birds')
  await page.getByText(`of ${everybody} Items`).waitFor({ state: 'detached' })
  const early = await readTotal(page)
  await showPeriod('daily', 'Weekly')
  await page.getByText(`of ${early} Items`).waitFor({ state: 'detached' })
  // In a week there may be others as well, who don't come today.
  assert.ok((await readTotal(page)) >= everybody)

  await search.fill('ida')
  await rowOf(page, 'Lena Brunner').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'Next week' }).click()
  await rowOf(page, 'Lena Brunner').waitFor()
  assert.equal(await search.inputValue(), '')
  await page
    .getByText(`Students absent for`)
    .getByText(`(${await readTotal(page)})`)
    .waitFor()
  await page.getByRole('button', { name: 'Today' }).click()
  await rowOf(page, 'Lena Brunner').waitFor({ state: 'detached' })
  assert.equal(await search.inputValue(), 'ida')
  await search.fill('')
  await showPeriod('weekly', 'Daily')
  await page.getByText(`of ${early} Items`).waitFor()
})

test('who signed a child in is repeated in a tip only where the line has no room for it', async () => {
  const page = await openDashboard('teacher')
  const signer = page.getByText('(Mother)').first()
  const tip = page.getByRole('tooltip')
  await signer.hover()
  assert.equal(await tip.count(), 0)
  await page.mouse.move(0, 0)
  await signer.evaluate(line => {
    line.style.width = '60px'
  })
  await signer.hover()
  await tip.getByText('(Mother)').waitFor()
})

test('a list that can’t be read is offered again, and one that is there stays', async () => {
  const page = await openDashboard('teacher')
  await page.route('**/attendance?*', route => route.abort())
  // The figures are read after the list.
  const figures = page.waitForResponse(/signed_in_stats/)
  await page.evaluate(() =>
    fetch('/sandbox/broadcast', { method: 'POST', body: '{"channel":"AttendanceChannel","message":{}}' }),
  )
  await figures
  assert.ok(await rowOf(page, 'Lena Brunner').isVisible())

  await page.route('**/stats/*', route => route.abort())
  await page.getByRole('button', { name: 'Previous day' }).click()
  await page.getByRole('heading', { name: 'Oops!' }).waitFor()
  await page.getByText(/^Students signed in for .* \(-\)/).waitFor()
  await page.unrouteAll()
  await page.getByRole('button', { name: 'Try Again' }).click()
  await page.getByRole('table', { name: 'Attendance' }).waitFor()
  await page.getByText(/^Students signed in for .* \(\d+\)/).waitFor()
})

test('who has looked at a child or at the leaves goes on with the list where they left it', async () => {
  const page = await openDashboard('admin')
  const search = page.getByRole('searchbox')
  const back = page.getByRole('button', { name: 'Back', exact: true })
  const days = page.getByRole('button', { name: /^\d+ \w+ \d{4}$/ })
  const pages = page.getByText(/^\d+-\d+ of \d+/)
  /** What tells where somebody is in a list: its day, search and page, and how far down a child stands. */
  const readPlace = async (child: Locator) => {
    const { y } = (await child.boundingBox())!
    return [await days.textContent(), await search.inputValue(), await pages.textContent(), Math.round(y)]
  }

  for (let i = daysBetween(schoolDay(-1), today()); i > 0; i--)
    await page.getByRole('button', { name: 'Previous day' }).click()
  const found = page.waitForResponse(/attendance\?.*query=a&/)
  await search.fill('a')
  await found
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  await page.getByRole('button', { name: 'Next page' }).click()
  await page.getByText(/^11-20 of/).waitFor()
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  const address = await page.getByRole('row').getByRole('link').last().getAttribute('href')
  const child = page.locator(`a[href="${address}"]`)
  await child.scrollIntoViewIfNeeded()
  const place = await readPlace(child)

  await child.click()
  await page.getByRole('tab', { name: 'General' }).waitFor()
  await page.goBack()
  await child.waitFor()
  assert.deepEqual(await readPlace(child), place)

  // By keyboard the way goes on from the child, too.
  await child.press('Enter')
  await back.press('Enter')
  await child.waitFor()
  assert.deepEqual(await readPlace(child), place)
  assert.ok(await child.evaluate(link => link === document.activeElement))

  await page.getByRole('button', { name: 'More about attendance' }).click()
  await page.getByRole('menuitem', { name: 'Leave submission' }).click()
  await page.getByRole('radio', { name: 'Table' }).click()
  await page.getByRole('button', { name: 'Next day' }).click()
  const tomorrow = await days.textContent()
  await page.getByTestId('profileMenu').click()
  await page.getByTestId('myProfile').click()
  await page.waitForURL(/\/uam\//)
  await back.click()
  await page.getByRole('radio', { name: 'Table', checked: true }).waitFor()
  assert.equal(await days.textContent(), tomorrow)
  await back.click()
  await child.waitFor()
  assert.deepEqual((await readPlace(child)).slice(0, 3), place.slice(0, 3))

  // A new visit begins with today, also where the list lies open below.
  await child.click()
  await page.getByRole('link', { name: 'Attendance' }).click()
  await rowOf(page, 'Lena Brunner').waitFor()
  assert.equal(await search.inputValue(), '')
  await page.getByRole('button', { name: 'Today', disabled: true }).waitFor()
})

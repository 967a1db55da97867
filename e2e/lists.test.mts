import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { desk, isOff, openBrowser, openSchool, openSection, phone, signIn } from './school.mts'

openSchool()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const focused = (page: Page) => page.evaluate(() => document.activeElement?.textContent)

test('a menu is played by keyboard, and what it offers is done once it has closed', async () => {
  const page = await openSection('menus')
  await button(page, 'Actions for Mia').press('Enter')
  assert.equal(await focused(page), 'Edit')
  await page.keyboard.press('r')
  assert.equal(await focused(page), 'Remove')
  await page.keyboard.press('Enter')
  await page.getByText('Chosen: LABEL_REMOVE').waitFor()
  assert.equal(await page.getByRole('menu').count(), 0)
  assert.ok(await button(page, 'Actions for Mia').evaluate(button => button === document.activeElement))

  assert.equal(await button(page, 'Not to be seen').count(), 0)
  // Without actions the dots stay for the eye, and are nothing that Tab would come by.
  assert.equal(await button(page, 'Actions for Jonas').count(), 0)
  await button(page, 'Actions for Mia').press('Tab')
  assert.equal(await focused(page), 'Weekly')

  await button(page, 'Weekly').press('Enter')
  assert.equal(await focused(page), 'Weekly', 'a choice begins at what holds now')
  await page.keyboard.press('ArrowUp')
  await page.keyboard.press('Enter')
  await button(page, 'Daily').waitFor()
})

test('the arrows lead through tiles as they stand', async () => {
  const page = await openSection('menus')
  await button(page, '5 places').press('Enter')
  const way = { ArrowRight: 'Attendance', ArrowDown: 'Event Type', ArrowLeft: 'Groups', ArrowUp: 'Leave Management' }
  for (const [key, tile] of Object.entries(way)) {
    await page.keyboard.press(key)
    assert.equal(await focused(page), tile)
  }
})

test('a dropdown opens as wide as its field and shows what was chosen', async () => {
  for (const window of [desk, phone]) {
    const page = await openSection('menus', window)
    const field = page.getByRole('combobox', { name: 'Select your child' })
    const list = page.getByRole('listbox', { name: 'Select your child' })
    await field.press('ArrowDown')
    assert.equal(await page.getByRole('option', { selected: true }).innerText(), 'Mia Berger')
    const frame = await field.locator('xpath=../..').boundingBox()
    const opened = await list.locator('> *').first().boundingBox()
    assert.deepEqual([opened?.x, opened?.width], [frame?.x, frame?.width])
    await page.keyboard.type('pa')
    await page.keyboard.press('Enter')
    assert.equal(await field.inputValue(), 'Paul Berger')

    await page.getByRole('combobox', { name: 'Group' }).first().press('Enter')
    await page.getByText('This list is empty').waitFor()
    await page.keyboard.press('Escape')
    assert.equal(await page.getByRole('listbox').count(), 0)
  }
})

test('a copied number is on the clipboard, and the icon says so', async () => {
  const page = await openSection('menus', {
    ...desk,
    permissions: ['clipboard-read', 'clipboard-write'],
  })
  const icon = button(page, 'Copy +41791234567')
  await icon.hover()
  await page.getByRole('tooltip', { name: 'Copy' }).waitFor()
  await icon.click()
  await page.getByRole('tooltip').getByText('Copied').waitFor()
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), '+41791234567')
})

test('the staff page through a table and filter it', async () => {
  const page = await openSection('lists')
  const table = page.getByRole('table', { name: 'Children by page' })
  await isOff(button(page, 'Previous page'))
  await button(page, 'Next page').click()
  await page.getByText('6-10 of 57 Items').waitFor()
  await table.getByText('Paul Imhof').waitFor()

  const filter = table.getByRole('button', { name: /^Filter Age Group/ })
  await filter.click()
  await page.getByRole('checkbox', { name: 'Nido' }).click()
  await button(page, 'Close').click()
  await page.getByText('6-10 of 57 Items').waitFor()
  await filter.click()
  assert.ok(await page.getByRole('checkbox', { name: 'Nido' }).isChecked(), 'what was ticked waits for Apply')
  await button(page, 'Apply').click()
  await page.getByText('1-5 of 15 Items').waitFor()

  await filter.click()
  await page.getByRole('checkbox', { name: 'Nido' }).click()
  await page.getByRole('checkbox', { name: 'Unborn' }).click()
  await button(page, 'Apply').click()
  await page.getByText('This list is empty').first().waitFor()
  await page.getByText('0-0 of 0 Items').waitFor()
  assert.deepEqual(
    [await button(page, 'Previous page').isEnabled(), await button(page, 'Next page').isEnabled()],
    [false, false],
  )
  await filter.click()
  await page.getByRole('dialog').getByRole('button', { name: 'Clear' }).click()
  await page.getByText('1-5 of 57 Items').waitFor()
})

test('on a tablet a wide table shows whose row it is, and all that the keyboard reaches', async () => {
  const page = await openBrowser({ viewport: { width: 768, height: 1024 } })
  await signIn(page, 'admin')
  await page.goto('/leads')
  await page.getByTestId('tourRequests').click()
  const row = page
    .getByRole('row')
    .filter({ has: page.getByRole('rowheader') })
    .first()
  const name = row.getByRole('rowheader')
  const controls = row.locator('a, button')
  await controls.last().focus()
  for (let i = await controls.count(); i > 0; i--) {
    const [reached, named] = await Promise.all([page.locator(':focus').boundingBox(), name.boundingBox()])
    assert.ok(named!.x >= 0 && named!.x + named!.width <= 768)
    const isInName = await name.locator(':focus').count()
    assert.ok(isInName || reached!.x >= named!.x + named!.width || reached!.x + reached!.width <= named!.x)
    await page.keyboard.press('Shift+Tab')
  }

  // As do those who press faster than the browser draws.
  const status = page.getByRole('columnheader').getByRole('button').last()
  await status.press('Shift+Tab')
  await Promise.all([page.keyboard.press('Tab'), page.keyboard.press('Tab')])
  await page.evaluate(() => new Promise(done => setTimeout(done, 300)))
  const [reached, named] = await Promise.all([page.locator(':focus').boundingBox(), name.boundingBox()])
  assert.ok(reached!.x >= named!.x + named!.width)
})

test('500 children scroll without a gap, and a refetch that changes one of them draws one row', async () => {
  const page = await openSection('lists')
  const table = page.getByRole('table', { name: 'All children' })
  const rows = table.getByRole('row')
  await rows.nth(500).waitFor({ state: 'attached', timeout: 60_000 })

  await table.scrollIntoViewIfNeeded()
  const { x, y, height } = (await table.boundingBox())!
  await page.mouse.move(x + 100, y + height / 2)
  const frames = page.evaluate(
    ([x, ...heights]) =>
      new Promise<{ gaps: number; seen: number }>(done => {
        const seen = new Set<Element>()
        let gaps = 0
        const last = [...document.querySelectorAll('[aria-label="All children"] [role=row]')].at(-1)!
        const look = () => {
          const found = heights.map(y => document.elementFromPoint(x!, y)?.closest('[role=row]'))
          for (const row of found) row ? seen.add(row) : gaps++
          if (seen.has(last)) done({ gaps, seen: seen.size })
          else requestAnimationFrame(look)
        }
        look()
      }),
    [x + 100, y + 60, y + height / 2, y + height - 20],
  )
  for (let i = 0; i < 60; i++) await page.mouse.wheel(0, 700)
  const { gaps, seen } = await frames
  assert.ok(seen > 20, `${seen} rows passed by`)
  assert.equal(gaps, 0)

  await button(page, 'Change one row').click()
  await table.getByRole('cell', { name: '2×' }).waitFor({ state: 'attached' })
  assert.equal(await table.getByRole('cell', { name: '2×' }).count(), 1)
  assert.equal(await table.getByRole('cell', { name: '1×' }).count(), 499)
})

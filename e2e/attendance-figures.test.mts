import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openBrowser, openSchool, readTotal, signIn } from './school.mts'

openSchool()

async function openAsStaff(path: string) {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.goto(path)
  return page
}

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })

test('each figure of the day leads to the children behind it', async () => {
  const page = await openAsStaff('/attendance')
  const panel = page.getByRole('dialog', { name: /Students/ })
  const rows = panel.getByRole('table').getByRole('row')
  /** The panel's title and its pages speak of as many children as the figure. */
  const shows = async (title: string, count: number) => {
    await panel.getByRole('heading', { name: `${title} (${count})` }).waitFor()
    await panel.getByText(`of ${count} Items`).waitFor()
  }
  const countIn = async (text: RegExp) => Number(/\d+/.exec(await page.getByText(text).first().innerText())![0])

  /** Chooses in the filter of a column, or clears it. */
  const filter = async (column: string, value?: string) => {
    await panel.getByRole('button', { name: `Filter ${column}` }).click()
    const popover = page.getByRole('dialog', { name: `Filter ${column}` })
    if (value) await popover.getByRole('checkbox', { name: value }).click()
    await popover.getByRole('button', { name: value ? 'Apply' : 'Clear' }).click()
  }

  const present = await countIn(/^Students signed in for today \(\d/)
  let counted = 0
  for (const part of ['nido', 'toddler', 'primary', 'elementary', 'extended']) {
    const count = await countIn(new RegExp(`^\\d+ ${part}$`))
    if (part !== 'extended') counted += count
    await page.getByRole('button', { name: `${count} ${part}`, exact: true }).click()
    await shows(part === 'extended' ? 'Extended Care: Students signed in today' : 'Students signed in today', count)
    if (part === 'toddler') {
      assert.equal(await rows.filter({ hasText: 'Toddler' }).count(), Math.min(count, 10))
      await filter('Age Group')
      await shows('Students signed in today', present)
    }
    await page.keyboard.press('Escape')
  }
  assert.equal(counted, present)

  const [holiday, sick, missing] = [
    await countIn(/^\d+ - Holiday/),
    await countIn(/^\d+ - Sick Leave/),
    await countIn(/^\d+ - Didn’t sign in/),
  ]
  assert.equal(await countIn(/^Students absent today \(\d/), holiday + sick + missing)
  await button(page, /- Didn’t sign in/).click()
  await shows('Students absent today', holiday + sick)
  await filter('Leave Type', 'Holiday')
  await shows('Students absent today', holiday)
  await rows.filter({ hasText: 'Moritz Brunner' }).filter({ hasText: 'Holiday' }).waitFor()
  await panel.getByRole('switch', { name: "Show students who didn't sign in" }).click()
  await shows('Students absent today', missing)
  await page.keyboard.press('Escape')

  const incoming = await countIn(/^\d+ Incoming/)
  const everybody = await countIn(/^\d+ Students at Oakvane/)
  await button(page, /Incoming/).click()
  await shows('Students at Oakvane', everybody)
  await panel.getByRole('button', { name: 'Next page' }).click()
  await panel.getByText(`11-20 of ${everybody} Items`).waitFor()
  await panel.getByRole('switch', { name: 'Show incoming students only' }).click()
  await shows('Students at Oakvane', incoming)
  await rows.filter({ hasText: 'Nils Brunner' }).waitFor()

  await page.keyboard.press('Escape')
  await button(page, 'Previous day').click()
  await page.getByText(/^Students signed in for \d.* \(\d+\)/).waitFor()
  const before = await countIn(/^\d+ nido/)
  await button(page, /^\d+ nido$/).click()
  await panel.getByText(`of ${before} Items`).waitFor()
})

test('the staff find a leave among those of a day or a longer time, and read what came with it', async () => {
  const page = await openAsStaff('/attendance/leaves')
  const cards = page.getByRole('listitem')
  const all = await readTotal(page)
  assert.equal(await cards.count(), 9)
  await button(page, 'Next page').click()
  await page.getByText(`10-18 of ${all} Items`).waitFor()

  await page.getByRole('searchbox').fill('brunner')
  await page.getByText(`of ${all} Items`).waitFor({ state: 'detached' })
  await cards.filter({ hasText: 'Moritz Brunner' }).filter({ hasText: '3 Days' }).waitFor()
  await cards.filter({ hasText: 'Ida Brunner' }).filter({ hasText: '1 Day' }).click()
  const panel = page.getByRole('dialog', { name: 'Leave Details' })
  await panel.getByText('An ear infection').waitFor()
  await panel.getByText('Age Group: Toddler | Class: Hazel').waitFor()
  await panel.getByText('Attachment 2', { exact: true }).waitFor()
  const download = page.waitForEvent('download')
  await panel.getByRole('link', { name: 'Download Doctor’s note.pdf' }).click()
  assert.equal((await download).suggestedFilename(), 'Doctor’s note.pdf')
  await page.keyboard.press('Escape')

  await button(page, 'All Group').click()
  await page.getByRole('checkbox', { name: 'Pine' }).click()
  await cards.filter({ hasText: 'Ida Brunner' }).waitFor({ state: 'detached' })
  await page.getByRole('checkbox', { name: 'Acorn' }).click()
  await button(page, 'Apply').click()
  await button(page, 'daily').click()
  await page.getByRole('menuitemradio', { name: 'Yearly' }).click()
  await button(page, 'Acorn & Pine').waitFor()
  await cards.filter({ hasText: 'Lena Brunner' }).first().waitFor()

  await page.getByRole('radio', { name: 'Cards' }).press('ArrowRight')
  const rows = page.getByRole('table', { name: 'Leave Submissions' }).getByRole('row')
  await rows.filter({ hasText: 'Lena Brunner' }).first().getByRole('cell', { name: 'Primary' }).click()
  await panel.getByText('No attachments').waitFor()
})

test('without the age groups no child is missing from the figures', async () => {
  const page = await openAsStaff('/')
  await page.route('**/stages', route => route.fulfill({ status: 500, json: {} }))
  await page.goto('/attendance')
  await button(page, /^[1-9]\d* toddler$/).waitFor()
  await button(page, /[1-9]\d* Toddler.*Incoming/).waitFor()
})

test('a list that can’t be read says so and is asked for again', async () => {
  const page = await openAsStaff('/')
  const leaves = /\/api\/v1\/leaves\?/
  await page.route(leaves, route => route.fulfill({ status: 500, json: {} }))
  await page.goto('/attendance/leaves')
  await page.getByText('Oops!').waitFor()
  assert.equal(await page.getByText('This list is empty').count(), 0)
  await page.unroute(leaves)
  await button(page, 'Try Again').last().click()
  await page.getByText(/^1-9 of \d+ Items/).waitFor()
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openBrowser, openSchool, openSection, phone } from './school.mts'

openSchool()

const reported = (page: Page, specimen: string, text: string) =>
  page.getByRole('group', { name: specimen }).getByText(`Reported: ${text}`, { exact: true }).first().waitFor()

async function pickCode(page: Page, country: string) {
  await page.getByRole('button', { name: 'Country Code' }).first().press('Enter')
  await page.keyboard.type(country)
  await page.getByRole('option', { name: country }).waitFor()
  await page.keyboard.press('Enter')
}

test('a phone number typed as at home becomes a whole one by picking the country', async () => {
  const page = await openBrowser()
  // The choice of codes takes its time, and whoever types meanwhile loses nothing.
  let release = () => {}
  const isHeld = new Promise<void>(resolve => {
    release = resolve
  })
  await page.route('**/*.js', async route => {
    const script = await route.fetch()
    if ((await script.text()).includes('Country Code')) await isHeld
    await route.fulfill({ response: script })
  })
  await page.goto('/gallery?section=fields')
  const number = page.getByRole('textbox', { name: 'Phone number' })
  await number.focus()
  await page.keyboard.type('0791')
  const code = page.getByRole('button', { name: 'Country Code' }).first()
  assert.equal(await code.isVisible(), false)
  release()
  await code.waitFor()
  await page.keyboard.type('234567')
  await page.keyboard.press('Tab')
  await reported(page, 'LuInput for phone numbers', '0791234567')

  await pickCode(page, 'Switzerland')
  await reported(page, 'LuInput for phone numbers', '+41791234567')
  assert.equal(await number.inputValue(), '791234567')
})

test('a code of four digits stays in its box, and the number goes on after it', async () => {
  const page = await openSection('fields')
  await pickCode(page, 'AmericanSamoa')
  const number = page.getByRole('textbox', { name: 'Phone number' })
  await number.press('6')
  await page.keyboard.type('331234')
  await reported(page, 'LuInput for phone numbers', '+16846331234')
  assert.equal(await number.inputValue(), '6331234')
})

test('a search is reported once, 300 ms after the last letter', async () => {
  const page = await openBrowser()
  await page.clock.install()
  await page.goto('/gallery?section=fields')
  await reported(page, 'LuSearchInput', '“”')
  await page.clock.pauseAt(Date.now() + 3_600_000)
  const field = page.getByRole('searchbox', { name: 'Search for teachers' })
  await field.focus()
  for (const letter of 'Anna') {
    await page.keyboard.type(letter)
    await page.clock.runFor(299)
  }
  await reported(page, 'LuSearchInput', '“”')
  await page.clock.runFor(1)
  await reported(page, 'LuSearchInput', '“” “Anna”')

  await page.getByRole('button', { name: 'Clear' }).click()
  await page.clock.runFor(300)
  await reported(page, 'LuSearchInput', '“” “Anna” “”')
  assert.equal(await field.evaluate(element => element === document.activeElement), true)
})

test('a search is led by the keys alone, on a wide screen and on a narrow one', async () => {
  const page = await openSection('fields')
  const opener = page.getByRole('button', { name: 'Add teachers' })
  await opener.press('Enter')
  await page.keyboard.press('ArrowDown')
  // A letter in the list goes on with the text.
  await page.keyboard.type('bühl')
  await page.getByRole('option', { name: 'Beat Zgraggen' }).waitFor({ state: 'detached' })
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await page.getByRole('button', { name: 'Anna Bühler' }).waitFor()
  assert.equal(await opener.evaluate(element => element === document.activeElement), true)

  await page.setViewportSize(phone.viewport)
  // Until then the button of the wide screen stands there, and its menu would go with it.
  await page.getByTestId('autocompleteInput').first().waitFor({ state: 'detached' })
  await opener.press('Enter')
  const panel = page.getByRole('dialog', { name: 'Add teachers' })
  await panel.getByRole('option', { name: 'Beat Zgraggen' }).waitFor()
  await panel.getByRole('textbox', { name: 'Search...' }).press('ArrowDown')
  await page.keyboard.press('Enter')
  await panel.getByRole('button', { name: 'Beat Zgraggen' }).waitFor()
  await panel.getByRole('button', { name: 'Done' }).press('Enter')
  await panel.waitFor({ state: 'detached' })
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import { openBrowser, openSchool, openSection, phone, signIn } from './school.mts'

openSchool()

test('a form says at each field what is missing, without moving, and is filled by keyboard alone', async () => {
  const page = await openSection('forms')
  const form = page.getByRole('group', { name: 'FormUtils' })
  const save = form.getByRole('button', { name: 'Save' })
  await save.focus()
  const place = await save.boundingBox()
  await save.press('Enter')
  await form.getByText('This field is required').first().waitFor()
  assert.deepEqual(await save.boundingBox(), place)

  // What is read out with a field, whichever control it has.
  const missing = await form.locator('[aria-invalid=true]').evaluateAll(fields =>
    fields.map(field => {
      const error = document.getElementById(field.getAttribute('aria-describedby')!)
      return `${field.getAttribute('aria-label')}: ${error?.textContent}`
    }),
  )
  assert.deepEqual(
    missing,
    ['First Name', 'Date of birth', 'Relationship', 'Mobile Number', 'City', 'Country'].map(
      name => `${name}: This field is required`,
    ),
  )

  const country = form.getByRole('combobox', { name: 'Country' })
  await country.press('Enter')
  await page.keyboard.type('switz')
  await page.getByRole('option', { name: 'Switzerland' }).waitFor()
  await page.keyboard.press('Enter')
  await form.getByText('"country": "Switzerland"').waitFor()
  assert.equal(await country.inputValue(), 'Switzerland')
  assert.equal(await country.getAttribute('aria-invalid'), 'false')
  assert.equal(await country.evaluate(field => field === document.activeElement), true)
})

test('in a card, a dialog and a side panel a form leads through its gaps, keeps what was refused, and is sent once', async () => {
  const page = await openSection('forms')
  const specimen = page.getByRole('group', { name: 'EditorForm' })
  const saved: string[] = []
  for (const place of ['card', 'dialog', 'side panel']) {
    await specimen.getByRole('button', { name: `Add a camp in a ${place}` }).press('Enter')
    const title = page.getByRole('textbox', { name: 'Title of the camp' })
    const form = page.locator('form').filter({ has: title })
    const save = form.getByRole('button', { name: 'Save' })
    const goesOnAt = (name: string) =>
      page.waitForFunction(
        name => (document.activeElement?.ariaLabel ?? document.activeElement?.textContent) === name,
        name,
      )
    // A dialog's button is off until nothing is missing; Enter leads there, too.
    const send = () => (place === 'dialog' ? title.press('Enter') : save.click())

    await goesOnAt('Title of the camp')
    await title.fill(`Camp of the ${place}`)
    await send()
    await goesOnAt('Led by')
    await page.keyboard.press('Enter')
    await page.getByRole('option', { name: 'Noa Frei' }).click()
    await send()
    await goesOnAt('Begins on')
    await page.keyboard.press('Enter')
    // The keyboard begins at today.
    await page.getByRole('gridcell').first().waitFor()
    await page.keyboard.press('Enter')
    await page.getByRole('button', { name: 'OKAY' }).click()
    await send()
    await goesOnAt('Monday')
    await page.keyboard.press('Space')
    await send()
    await goesOnAt('Its costs are covered')
    await page.keyboard.press('Space')
    await page.getByRole('checkbox', { name: 'Play a school that refuses it' }).press('Space')
    await send()
    await form.locator('[aria-busy=true]').waitFor({ state: 'detached' })
    await page.getByRole('alert').filter({ hasText: 'Failed to update' }).last().waitFor()
    assert.equal(await title.inputValue(), `Camp of the ${place}`)

    await page.getByRole('checkbox', { name: 'Play a school that refuses it' }).press('Space')
    await title.press('Enter')
    await title.press('Enter')
    await save.dispatchEvent('click')
    await title.waitFor({ state: 'detached' })
    saved.push(`Camp of the ${place}`)
    await specimen.getByText(`Saved: ${saved.join(', ')}`, { exact: true }).waitFor()
  }
})

test('a chosen language is not offered again until it is taken out', async () => {
  const page = await openSection('forms', phone)
  await page.getByRole('button', { name: 'Search language' }).click()
  const panel = page.getByRole('dialog', { name: 'Search language' })
  await panel.getByRole('option', { name: 'French' }).click()
  await panel.getByRole('option', { name: 'French' }).waitFor({ state: 'detached' })
  await panel.getByRole('button', { name: 'Remove French' }).click()
  await panel.getByRole('option', { name: 'French' }).waitFor()
  assert.equal(await panel.getByRole('option', { name: 'English' }).count(), 0)
})

test('a discount is held as a number', async () => {
  const page = await openSection('forms')
  const field = page.getByRole('group', { name: 'DiscountRadioField' })
  await field.getByRole('radio', { name: '100% off on tuition fees' }).click()
  await field.getByText('"discount_type": 100').waitFor()
  assert.equal(await field.getByRole('radio', { checked: true }).count(), 1)
})

test('children and groups are picked by search and list, and put back by keyboard', async () => {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.waitForURL(/\w\/\w/)
  await page.goto('/gallery?section=forms')
  const pickers = page.getByRole('group', { name: /^GroupsMultiSelect/ })
  const chips = pickers.getByRole('button', { name: /^Remove/ })

  await pickers.getByRole('button', { name: 'Add Child' }).click()
  await page.keyboard.type('mia')
  const mia = page.getByRole('option', { name: /^Mia/ }).first()
  const name = await mia.innerText()
  await mia.click()
  await pickers.getByText(name, { exact: true }).waitFor()
  assert.deepEqual(await chips.evaluateAll(chips => chips.map(chip => chip.ariaLabel)), [
    'Remove Ada, picked last year',
    `Remove ${name}`,
  ])
  await chips.first().press('Enter')
  assert.equal(await page.evaluate(() => document.activeElement?.ariaLabel), `Remove ${name}`)

  const groups = pickers.getByRole('combobox', { name: 'Group Name' })
  await groups.press('Enter')
  const options = page.getByRole('option')
  await options.first().waitFor()
  const count = await options.count()
  const group = await options.first().innerText()
  await options.first().press('Enter')
  await pickers.getByText(new RegExp(`^${group} \\(.*@`)).waitFor()
  await groups.press('Enter')
  await options.first().waitFor()
  assert.equal(await options.count(), count - 1)
})

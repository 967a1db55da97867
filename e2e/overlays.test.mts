import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { desk, isOff, openSchool, openSection, phone, stayOnReload } from './school.mts'

openSchool()

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const layer = (page: Page) => page.locator('[role=dialog], [role=alertdialog]')

const openers = {
  dialogs: [
    'Save slowly',
    'With a way back',
    'Delete Autumn walk',
    'Rename a folder',
    'Open the speed dial',
    'Share a photo',
    'Sheet without a handle',
  ],
  panels: ['Show Mia’s week', 'Show the summer camp', 'Filter the events'],
}

test('whoever has only a keyboard opens each dialog and panel, stays in it and is back where they were', async () => {
  for (const window of [desk, phone]) {
    for (const [section, names] of Object.entries(openers)) {
      const page = await openSection(section, window)
      for (const name of names) {
        await button(page, name).press('Enter')
        await layer(page).waitFor()
        assert.notEqual(
          await layer(page).evaluate(layer => layer.ariaLabel ?? layer.getAttribute('aria-labelledby')),
          null,
        )
        // Over both ends.
        for (const key of [...Array(3).fill('Shift+Tab'), ...Array(3).fill('Tab')]) {
          await page.keyboard.press(key)
          assert.ok(await layer(page).evaluate(layer => layer.contains(document.activeElement)), `${name}: ${key}`)
        }
        await page.keyboard.press('Escape')
        await layer(page).waitFor({ state: 'detached' })
        assert.ok(await button(page, name).evaluate(button => button === document.activeElement), name)
      }
      await page.context().close()
    }
  }
})

test('when a row has gone, the keyboard goes on with the next one, then with the last, then after the list', async () => {
  const page = await openSection('dialogs')
  const goesOnAt = (name: string) =>
    page.waitForFunction(name => document.activeElement?.ariaLabel === name, name, { polling: 50 })
  const confirm = async () => {
    await page.keyboard.press('Enter')
    await layer(page).waitFor()
    await page.getByTestId('confirmBtn').press('Enter')
  }
  await button(page, 'Delete Lantern festival').focus()
  await confirm()
  await page.getByRole('alert').filter({ hasText: 'The festival has guests' }).waitFor()
  await page.locator('[data-testid=confirmBtn]:not([aria-busy=true])').waitFor()
  await page.getByTestId('confirmBtn').press('Enter')
  await goesOnAt('Delete Baking day')
  await confirm()
  await goesOnAt('Delete Autumn walk')
  await confirm()
  await button(page, 'Delete Autumn walk').waitFor({ state: 'detached' })
  await page.keyboard.press('Tab')
  assert.ok(await button(page, 'Not to be dismissed').evaluate(button => button === document.activeElement))
})

test('where the browser can’t tell what is visible, the keyboard stays in a dialog and goes on with the next row, too', async () => {
  const page = await openSection('dialogs')
  await page.evaluate(() => delete (Element.prototype as Partial<Element>).checkVisibility)
  await button(page, 'Save slowly').press('Enter')
  await layer(page).waitFor()
  for (const key of [...Array(6).fill('Tab'), ...Array(6).fill('Shift+Tab')]) {
    await page.keyboard.press(key)
    assert.ok(await layer(page).evaluate(layer => layer.contains(document.activeElement)), key)
  }
  await page.keyboard.press('Escape')
  await button(page, 'Delete Autumn walk').press('Enter')
  await page.getByTestId('confirmBtn').press('Enter')
  await page.waitForFunction(() => document.activeElement?.ariaLabel === 'Delete Lantern festival')
})

test('what has to be answered stays until it is', async () => {
  const page = await openSection('dialogs')
  await button(page, 'Not to be dismissed').press('Enter')
  await layer(page).waitFor()
  await page.keyboard.press('Escape')
  await page.mouse.click(5, 5)
  await isOff(button(page, 'Close'))
  await button(page, 'Update Profile').click()
  await layer(page).waitFor({ state: 'detached' })

  await button(page, 'Tell of a full camp').press('Enter')
  await page.keyboard.press('Escape')
  await button(page, 'Cancel').click()
  await layer(page).waitFor({ state: 'detached' })
})

test('a press beside it closes a panel, but not one in which something is edited', async () => {
  const page = await openSection('panels')
  // The second press of a double press lands beside the panel that the first one has opened.
  await button(page, 'Show Mia’s week').dblclick()
  await layer(page).waitFor()
  await page.keyboard.press('Escape')

  await button(page, 'Show Mia’s week').click()
  await layer(page).getByText('Monday').click()
  assert.equal(await layer(page).count(), 1)
  await page.mouse.click(300, 600)
  await layer(page).waitFor({ state: 'detached' })

  await button(page, 'Show the summer camp').click()
  await page.mouse.click(300, 600)
  await page.getByTestId('SidePanelClose').click()
  await layer(page).waitFor({ state: 'detached' })
})

test('a form is sent by Enter, and once however often one presses', async () => {
  const page = await openSection('dialogs')
  await button(page, 'Save slowly').click()
  const note = page.getByRole('textbox', { name: 'Note' })
  const saved = page.getByText(/^Saved \d+ times$/)
  await isOff(button(page, 'Save'))
  await page.getByRole('textbox', { name: 'Title' }).press('Enter')
  await page.getByText('This field is required').waitFor()

  await note.fill('No nuts')
  for (let i = 0; i < 3; i++) await note.press('Enter')
  await page.getByTestId('SaveBtn').dispatchEvent('click')
  await layer(page).waitFor({ state: 'detached' })
  assert.equal(await saved.innerText(), 'Saved 1 times')

  await button(page, 'Save slowly').click()
  assert.equal(await note.inputValue(), '', 'what was sent is not offered again')
  await note.fill('No milk')
  for (let i = 0; i < 3; i++) await page.getByTestId('SaveBtn').dispatchEvent('click')
  await layer(page).waitFor({ state: 'detached' })
  assert.equal(await saved.innerText(), 'Saved 2 times')
})

test('a failed dialog keeps what was entered until Cancel drops it, and Escape asks', async () => {
  const page = await openSection('dialogs')
  const note = page.getByRole('textbox', { name: 'Note' })
  const save = page.getByTestId('SaveBtn')
  await button(page, 'Save in vain').click()
  await note.fill('No nuts')
  for (const attempt of [1, 2]) {
    await save.click()
    await page
      .getByRole('alert')
      .filter({ hasText: 'The school can’t be reached' })
      .nth(attempt - 1)
      .waitFor()
    assert.equal(await note.inputValue(), 'No nuts')
  }

  const question = page.getByRole('alertdialog', { name: 'Close without saving?' })
  await page.keyboard.press('Escape')
  await question.getByTestId('cancelBtn').click()
  // The mark leaves it for the next opening, and a reload would take it from there.
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click()
  await layer(page).waitFor({ state: 'detached' })
  await stayOnReload(page)
  await button(page, 'Save in vain').click()
  assert.equal(await note.inputValue(), 'No nuts')

  await page.keyboard.press('Escape')
  await question.getByTestId('confirmBtn').click()
  await layer(page).waitFor({ state: 'detached' })
  await button(page, 'Save in vain').click()
  assert.equal(await note.inputValue(), '')
  await note.fill('No eggs')
  await page.getByTestId('CancelBtn').click()
  await layer(page).waitFor({ state: 'detached' })
  await button(page, 'Save in vain').click()
  assert.equal(await note.inputValue(), '')
  assert.equal(await page.getByRole('textbox', { name: 'Title' }).inputValue(), 'Allergies')
})

test('on a phone a notice leaves the head of an open dialog free, and goes back to its place with it', async () => {
  const page = await openSection('dialogs', phone)
  await button(page, 'Save in vain').click()
  await page.getByRole('textbox', { name: 'Note' }).fill('No nuts')
  await page.getByTestId('SaveBtn').click()
  await page.getByRole('alert').filter({ hasText: 'The school can’t be reached' }).waitFor()
  const boxOf = (place: string) => `document.querySelector('${place}').getBoundingClientRect()`
  await page.waitForFunction(`${boxOf('[role=alert]')}.top > ${boxOf('[role=dialog] h2')}.bottom`)
  await page.getByTestId('CancelBtn').click()
  await page.waitForFunction(`${boxOf('[role=alert]')}.top === 80`)
})

test('filters count once they are applied; Reset empties them and leaves what belongs to others', async () => {
  const page = await openSection('panels')
  const applied = async () => JSON.parse(await page.getByRole('status').innerText())
  const show = () => button(page, 'Filter the events').click()
  const excursion = page.getByRole('checkbox', { name: 'Excursion' })

  await show()
  await excursion.click()
  await page.getByTestId('filterClose').click()
  await show()
  assert.ok(await excursion.isChecked(), 'a choice that was not applied is gone')

  await excursion.click()
  await page.getByRole('radio', { name: 'Last 7 Days' }).click()
  await button(page, 'Apply').click()
  assert.deepEqual(await applied(), { event_type_id: ['evening'], created: '7', page: 1 })

  await show()
  await button(page, 'Reset').click()
  assert.deepEqual(await applied(), { event_type_id: [], page: 1 })
  await show()
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0)
})

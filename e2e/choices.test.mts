import assert from 'node:assert/strict'
import { before, describe, test } from 'node:test'
import type { Page } from 'playwright-core'
import { isOff, openSchool, openSection, phone } from './school.mts'

openSchool()

describe('choices', () => {
  let page: Page
  before(async () => {
    page = await openSection('choices', phone)
  })
  const focused = () => page.evaluate(() => document.activeElement?.textContent)
  const chosen = (group: string) =>
    page.getByRole('radiogroup', { name: group }).getByRole('radio', { checked: true }).allTextContents()

  test('radios are one stop for the Tab key, and the arrows choose', async () => {
    const stages = page.getByRole('radiogroup', { name: 'Age group' })
    await stages.getByRole('radio', { name: 'Toddler' }).focus()
    await page.keyboard.press('ArrowDown')
    assert.match(String(await chosen('Age group')), /^Elementary/)
    await page.keyboard.press('ArrowRight')
    assert.match(String(await chosen('Age group')), /^Nido/)
    await page.keyboard.press('Shift+Tab')
    assert.equal(await focused(), 'Yes')
    assert.deepEqual(await chosen('Can your child swim?'), [])
    await page.keyboard.press('Space')
    assert.deepEqual(await chosen('Can your child swim?'), ['Yes'])
  })

  test('a card can be pressed anywhere', async () => {
    await page.getByRole('radio', { name: 'No discount' }).click({ position: { x: 4, y: 4 } })
    assert.deepEqual(await chosen('Discount on tuition fees'), ['No discount'])
  })

  test('once two afternoons are chosen, the others wait until one is given up', async () => {
    const day = (name: string) => page.getByRole('checkbox', { name })
    await day('Friday').press('Space')
    await page.getByText('Chosen: Monday, Friday').waitFor()
    await isOff(day('Tuesday'))
    await day('Monday').click()
    await day('Tuesday').click()
    await page.getByText('Chosen: Friday, Tuesday').waitFor()
    await day('Friday').click()
    await isOff(day('Wednesday'))
  })

  test('a switch and a counter work by keyboard', async () => {
    const replies = page.getByRole('switch', { name: 'Replies from guests' })
    await replies.press('Space')
    assert.equal(await replies.isChecked(), false)
    // The words beside it belong to it.
    await page.getByText('Replies from guests').click()
    assert.equal(await replies.isChecked(), true)

    const less = page.getByRole('button', { name: 'Less vouchers' })
    await isOff(less)
    await page.getByRole('button', { name: 'More vouchers' }).press('Enter')
    assert.equal(await page.getByRole('group', { name: 'vouchers' }).textContent(), '2')
    assert.equal(await less.isDisabled(), false)
  })
})

describe('tabs and sections', () => {
  let page: Page
  before(async () => {
    page = await openSection('tabs', phone)
  })

  test('the arrows lead from tab to tab, and only the open one is there', async () => {
    const tabs = page.getByRole('tablist').first()
    await tabs.getByRole('tab', { name: 'General' }).focus()
    await page.keyboard.press('ArrowLeft')
    await page.getByRole('tabpanel').first().getByText('Nothing to pay').waitFor()
    assert.equal(await page.getByText('Mia Keller, Toddler').count(), 0)
    assert.equal(await tabs.getByRole('tab', { name: 'Billing' }).evaluate(isInView), true)
  })

  test('what is folded away can’t be reached', async () => {
    const title = page.getByRole('button', { name: 'GENERAL INFORMATION', exact: true })
    const details = page.getByText('Mia Keller, born')
    assert.equal(await details.isVisible(), true)
    await title.press('Enter')
    await details.waitFor({ state: 'hidden' })
    assert.equal(await title.getAttribute('aria-expanded'), 'false')
  })

  test('of the options at most one is open, and what stands on a card is a button of its own', async () => {
    const mornings = page.getByRole('radiogroup', { name: 'Mornings' })
    const open = () => mornings.getByRole('radio', { checked: true }).allTextContents()
    await mornings.getByRole('button', { name: 'What it costs' }).click()
    assert.deepEqual(await open(), ['5 Mornings'])
    // The price belongs to the card.
    await mornings.getByText('630 CHF').click()
    assert.deepEqual(await open(), ['3 Mornings'])
    await mornings.getByText('630 CHF').click()
    assert.deepEqual(await open(), [])

    const afternoons = page.getByRole('radiogroup', { name: 'Afternoons' })
    await afternoons.getByRole('radio', { name: '1 Afternoon' }).click()
    await afternoons.getByRole('checkbox', { name: 'Thursday' }).waitFor()
    await page.keyboard.press('ArrowDown')
    assert.equal(await afternoons.getByRole('checkbox').count(), 0)
  })

  test('a push of more than 50 pixels brings the next photo, with the mouse, too', async () => {
    const photo = page.getByText('Snow in the garden')
    await photo.scrollIntoViewIfNeeded()
    const { x, y } = (await photo.boundingBox())!
    async function push(by: number) {
      await page.mouse.move(x + 80, y + 5)
      await page.mouse.down()
      await page.mouse.move(x + 80 + by, y + 5, { steps: 4 })
      await page.mouse.up()
    }
    await push(-50)
    assert.equal(await photo.isVisible(), true)
    await push(-51)
    await page.getByText('Baking bread').waitFor()
    await push(51)
    await photo.waitFor()
  })
})

function isInView(element: Element) {
  const { left, right } = element.getBoundingClientRect()
  return left >= 0 && right <= innerWidth
}

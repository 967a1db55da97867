import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, spoken, today } from '../sandbox/days.mts'
import { idOf } from '../sandbox/seeds/ids.mts'
import { isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

async function open(address: string, name = 'parent') {
  const page = await openBrowser(phone)
  await signIn(page, name)
  await page.goto(address)
  return page
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
const items = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name}, `) })
const cards = (page: Page) => page.getByRole('group').getByRole('link')

test('a family looks through the month, searches and filters it, and moves from today to tomorrow', async () => {
  const page = await open('/my-calendar')
  await items(page, 'Puppet Theatre').waitFor()

  await press(page, 'Monthly')
  await cards(page).filter({ hasText: 'Story Evening' }).waitFor()
  await cards(page).filter({ hasText: 'Watch Me Work' }).getByText('Requested').waitFor()
  assert.ok((await cards(page).count()) > 10)
  await page.getByRole('searchbox').fill('lantern')
  await cards(page).nth(1).waitFor({ state: 'detached' })
  assert.match(await cards(page).innerText(), /Lantern Party\s+4:00pm - 6:30pm/)
  await press(page, 'Clear')

  await press(page, 'Filter Events')
  await page.getByRole('checkbox', { name: 'Holidays' }).click()
  await press(page, 'Apply')
  await cards(page).nth(1).waitFor({ state: 'detached' })
  assert.match(await cards(page).innerText(), /Day of the Founders/)
  await press(page, 'Filter Events')
  await press(page, 'Reset')

  await press(page, 'Daily')
  await items(page, 'Puppet Theatre').waitFor()
  await page.mouse.move(300, 500)
  await page.mouse.down()
  await page.mouse.move(120, 504, { steps: 6 })
  await page.mouse.up()
  await items(page, 'Book Week')
    .and(page.getByRole('button', { name: spoken(addDays(today(), 1)) }))
    .waitFor()
})

test('a parent asks for a visit, and finds it at its time in the calendar', async () => {
  const page = await open('/my-calendar')
  await page.clock.setFixedTime(`${today()}T15:20`)
  await page.getByRole('link', { name: 'Event Request' }).click()
  await page.getByRole('link', { name: 'Participate, Birthday Visit' }).click()

  const description = page.getByRole('textbox', { name: 'Event description' })
  await description.fill('Two cakes')
  await page.goBack()
  await page.getByRole('link', { name: 'Participate, Birthday Visit' }).click()
  assert.equal(await description.inputValue(), 'Two cakes')
  await page.getByRole('combobox', { name: 'Start Date' }).press('Enter')
  await page.getByRole('gridcell').first().waitFor()
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
  await page.getByRole('combobox', { name: 'Select your child' }).press('Enter')
  await page.getByRole('option', { name: 'Lena Brunner' }).click()
  const pickTime = async (field: string, half: string) => {
    await page.getByRole('combobox', { name: field }).press('Enter')
    await page.getByRole('radio', { name: half }).click()
    await press(page, 'OKAY')
  }
  await pickTime('Start Time', 'PM')
  await pickTime('End Time', 'AM')
  await page.getByText('End time cannot be before start time').waitFor()
  await isOff(page.getByRole('button', { name: 'Add', exact: true }))
  await pickTime('End Time', 'PM')
  await press(page, 'Add')

  const request = page.getByRole('button', { name: /^Birthday Visit, .*15:20 - 15:20, Requested$/ })
  await request.waitFor()
  assert.ok(await request.evaluate(item => item.getBoundingClientRect().bottom < innerHeight))

  // In a new tab, too, the address forgets the day once it has been shown.
  await page.goto(`/my-calendar?eventDate=${addDays(today(), 1)}&eventStartTime=10:00`)
  await page.waitForURL(url => !url.search)
})

test('what a parent asked for can be changed until the school has answered', async () => {
  const id = idOf(`${idOf('event 34')}, by reference`)
  const page = await open(`/my-calendar/edit-event?eventId=${id}`, 'parent2')
  const description = page.getByRole('textbox', { name: 'Event description' })
  assert.match(await description.inputValue(), /Jana turns four!/)
  await description.fill('Three cakes')
  const sent = page.waitForRequest(request => request.method() === 'PUT')
  await press(page, 'Update')
  const { event } = (await sent).postDataJSON()
  assert.equal(event.children_ids.length, 1)
  await items(page, 'Birthday Visit').waitFor()

  await page.goto(`/my-calendar/edit-event?eventId=${id}`)
  await description.waitFor()
  assert.equal(await description.inputValue(), 'Three cakes')
})

test('a family with only a toddler is offered what suits it', async () => {
  const page = await open('/my-calendar/participate', 'parent5')
  await page.getByRole('link', { name: 'Participate, Let’s Chat' }).waitFor()
  assert.equal(await page.getByText('Watch Me Work').count(), 0)
})

test('a phone held sideways, or with a page twice as large, scrolls to what is on', async () => {
  const page = await open('/my-calendar')
  for (const [width, height] of [
    [844, 390],
    [195, 422],
  ] as const) {
    await page.setViewportSize({ width, height })
    await press(page, 'Daily')
    await items(page, 'Puppet Theatre').click({ trial: true })
    await press(page, 'Monthly')
    await cards(page).filter({ hasText: 'Story Evening' }).click({ trial: true })
  }
})

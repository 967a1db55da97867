import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, listDays, spoken, today, weekdayOf } from '../sandbox/days.mts'
import { desk, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' })
const dialog = (page: Page) => page.getByRole('dialog').last()
const dotted = (day: string) => day.split('-').reverse().join('.')

/** Malin is there from 08:30 to 16:00 on these. */
const [first, second] = listDays(addDays(today(), 1), addDays(today(), 14)).filter(day =>
  ['Monday', 'Tuesday', 'Thursday'].includes(weekdayOf(day)),
) as [string, string]

async function open(at: string, who = 'parent4', size = phone) {
  const page = await openBrowser(size)
  await signIn(page, who)
  await page.goto(at)
  return page
}
const openVouchers = () => open('/my-store/my-voucher')

/** Chooses a day, none of which lies further ahead than the next month. */
async function chooseDay(page: Page, day: string) {
  const cell = dialog(page).getByRole('gridcell', { name: `${weekdayOf(day)} ${spoken(day)} ${day.slice(0, 4)}` })
  await dialog(page).getByRole('gridcell').first().waitFor()
  if ((await cell.count()) === 0) await dialog(page).getByRole('button', { name: 'Next month' }).click()
  await cell.click()
}

async function addPickup(page: Page, day: string, hoursOn: number) {
  await chooseDay(page, day)
  await button(page, 'Pickup Time').click()
  for (let i = 0; i < hoursOn; i++) await page.getByRole('spinbutton', { name: 'Hour' }).press('ArrowUp')
  await button(page, 'OKAY').click()
}

const slots = (page: Page) => dialog(page).getByRole('listitem')
const hoursLeft = (page: Page, hours: number) =>
  page.getByRole('progressbar', { name: `${hours} Hour(s) Remaining`, exact: true }).waitFor()

test('hours are there once they have been paid, and not for whoever leaves the payment', async () => {
  const page = await openVouchers()
  await hoursLeft(page, 4)
  for (const isPaid of [false, true]) {
    await button(page, 'PURCHASE').click()
    await button(page, 'More Voucher Qty').click()
    await dialog(page).getByText('240 CHF').waitFor()
    await button(page, 'Proceed Payment').click()
    await page.getByRole('heading', { name: 'CHF 240' }).waitFor()
    if (isPaid) {
      const [provider] = await Promise.all([page.waitForEvent('popup'), button(page, 'Pay Now').click()])
      await button(provider, 'Pay').click()
      await button(page, 'Done').click()
      await page.getByText('Payment successful.').waitFor()
    } else {
      await dialog(page).getByRole('button', { name: 'Cancel' }).click()
    }
    await dialog(page).waitFor({ state: 'detached' })
    await hoursLeft(page, isPaid ? 24 : 4)
  }
  assert.equal(await page.getByText('answer is missing').count(), 0)
})

test('a parent books both sides of a day; when the hours don’t suffice, the reason shows and what was picked stays', async () => {
  const page = await openVouchers()
  await button(page, 'REDEEM VOUCHER').click()
  await button(page, 'Pick A Date').click()
  await dialog(page).getByRole('grid').waitFor()
  const mayGo = () => page.evaluate(() => dispatchEvent(new Event('beforeunload', { cancelable: true })))
  assert.equal(await mayGo(), true, 'the child that stands there from the start is no entry')
  await chooseDay(page, first)
  const earlyBird = button(page, 'Add Early Bird')
  // It lies below the calendar, and comes into view once it can be pressed.
  await page.waitForFunction(
    button => {
      const { left, bottom } = (button as HTMLElement).getBoundingClientRect()
      return button!.contains(document.elementFromPoint(left + 8, bottom - 8))
    },
    await earlyBird.elementHandle(),
  )
  await earlyBird.click()
  await addPickup(page, first, 1)
  await addPickup(page, second, 3)
  await page.getByText('The pickup time cannot be after 6:00 PM.').waitFor()
  await addPickup(page, second, 2)
  await slots(page).nth(2).waitFor()
  assert.match((await slots(page).allInnerTexts()).join(), /7:30am - 8:30am.*4:00pm - 5:00pm.*4:00pm - 6:00pm/s)

  await button(page, 'Done').click()
  await dialog(page).waitFor({ state: 'detached' })
  await hoursLeft(page, 0)

  await button(page, 'REDEEM VOUCHER').click()
  await button(page, 'Pick A Date').click()
  await chooseDay(page, second)
  await page.getByText(/^Pickup time is already availed/).waitFor()
  await button(page, 'Add Early Bird').click()
  await button(page, 'Done').click()
  await dialog(page).getByText('Malin has 0 hours left, and this takes 1.').waitFor()
  assert.equal(await slots(page).count(), 1)
})

test('a booking is moved and then given up, and its hours return; nothing can be done about that of today', async () => {
  const page = await open('/my-store/my-voucher/my-extra-hour-requests')
  const actions = (name: string, day = '') => button(page, new RegExp(`^Actions for ${name}.*${dotted(day)}`))
  await actions('Malin', today()).waitFor()
  await isOff(actions('Malin', today()))

  await actions('Jonah').click()
  await button(page, 'Edit Request').click()
  const update = button(page, 'Update')
  await isOff(update)
  await addPickup(page, first, 2)
  const sent = page.waitForRequest(request => request.method() === 'PUT')
  await update.click()
  assert.deepEqual((await sent).postDataJSON(), {
    extra_hour_request: { date: first, start_time: '12:00', end_time: '14:00', flag: 'afternoon' },
  })

  await actions('Jonah', first).click()
  await button(page, 'Cancel Request').click()
  await button(page, /^yes, i/i).click()
  await actions('Jonah').waitFor({ state: 'detached' })
})

const openStore = (who: string, link = '') => open(`/store?item=voucher${link}`, who, desk)

test('the office books an hour for a family that phones, and moves it to another day', async () => {
  const page = await openStore('admin')
  await button(page, 'Avail Extra Care').click()
  await dialog(page).getByRole('searchbox').fill('Malin')
  await button(page, 'Malin Vetsch').click()
  await hoursLeft(page, 4)
  await button(page, 'Pick A Date').click()
  await addPickup(page, first, 1)
  // Whoever only looks at the child again keeps what was picked.
  await dialog(page).getByTestId('backBtn').click()
  await button(page, 'Pick A Date').click()
  await slots(page).waitFor()
  await button(page, 'Register').click()
  await dialog(page).waitFor({ state: 'detached' })

  await button(page, 'daily').click()
  await page.getByRole('menuitemradio', { name: 'Monthly' }).click()
  await page.getByRole('searchbox').fill('Malin')
  const edit = (day: string) => button(page, new RegExp(`^Edit Malin Vetsch, ${Number(day.slice(8))}\\D`))
  if (first.slice(0, 7) > today().slice(0, 7)) await button(page, 'Next month').click()
  await edit(first).click()
  await addPickup(page, second, 2)
  await button(page, 'Update').click()
  await dialog(page).waitFor({ state: 'detached' })
  await edit(first).waitFor({ state: 'detached' })
})

test('what the office writes about a pack is what parents read', async () => {
  const page = await openStore('admin', '&voucher=1')
  await button(page, 'Edit Ten hours').click()
  await page.getByRole('textbox', { name: 'Voucher Name' }).fill('')
  await button(page, 'Update').click()
  await page.getByText('This field is required').waitFor()
  await page.getByRole('textbox', { name: 'Voucher Name' }).fill('Ten golden hours')
  await button(page, 'Update').click()
  await button(page, 'Edit Ten golden hours').waitFor()
  await (await openVouchers()).getByText('Ten golden hours').first().waitFor()
})

test('each of the staff sees and does what they may', async () => {
  const teacher = await openStore('teacher')
  await teacher.getByText('Ten hours').waitFor()
  assert.equal(await teacher.getByRole('radio', { name: /extra care/i }).count(), 0)
  assert.equal(await button(teacher, /^(Edit|Avail) /).count(), 0)
  const urs = await openStore('urs.baumann')
  await button(urs, 'Avail Extra Care').waitFor()
  assert.equal(await urs.getByRole('radio', { name: /extra care/i }).count(), 0)
})

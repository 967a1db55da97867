import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addDays, today } from '../sandbox/days.mts'
import { attach, field, password, pick, pickDay, press, seen } from './faults/describe.mts'
import {
  askAsNobody,
  chooseFile,
  drawPhoto,
  fillSignIn,
  mailsTo,
  newToken,
  openBrowser,
  openLine,
  openSchool,
  phone,
  site,
} from './school.mts'

openSchool()

const section = (page: Page, name: string) => page.getByRole('link', { name })
const card = (page: Page, name: string) => seen(page.getByRole('radio', { name, exact: true }))
const home = { Street: 'Lindenweg', 'Street No': '12', 'Zip Code': '8800', City: 'Thalwil' }

async function fill(page: Page, texts: Record<string, string>) {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text)
}

/** The phone drops the page before it is done. */
async function goOn(page: Page, button = 'Continue') {
  await page.reload()
  await page.getByText('What you typed earlier is still here').waitFor()
  await press(page, button)
}

async function enterParent(page: Page, name: string, relation: string, number: string) {
  await fill(page, { 'First name': name, 'Last name': 'Lang', Email: `${name}@example.test`, 'Phone Number': number })
  await pick(page, 'Relation', relation)
  await pick(page, 'Sex', relation === 'Mother' ? 'Female' : 'Male')
  await goOn(page)
}

async function enterChild(page: Page, name: string, months: number) {
  await press(page, 'Register')
  await fill(page, { 'First Name': name, 'Last Name': 'Lang', ...home })
  await page.getByRole('combobox', { name: 'Date of birth' }).press('Enter')
  await page.getByRole('dialog').getByRole('gridcell').first().waitFor()
  for (let i = 0; i < months; i++) await page.keyboard.press('PageUp')
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
  await card(page, 'Girl').click()
  await pickDay(page, 'Date', 1)
  await pick(page, 'Add Custodian', 'rosa@example.test')
  await goOn(page)
}

async function confirmEmails(page: Page) {
  const mails: { text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  const links = mails.map(({ text }) => text).filter(text => text.includes('/confirm-email'))
  for (const link of links) {
    await page.goto(link)
    await press(page, 'Confirm Email')
    await page.getByText('successfully confirmed').waitFor()
  }
}

/** Closes the app, and opens it anew where families begin. */
async function reopen(page: Page) {
  const next = await page.context().newPage()
  await page.close()
  await next.goto('/onboarding')
  await press(next, 'Go On with It')
  await section(next, 'Registration Form').click()
  return next
}

/** The prices that the school hands out, by the age and the beginning of the line. */
async function readPriceList(page: Page) {
  await section(page, 'Price List').click()
  const links = page.getByRole('link', { name: 'check the price list' })
  await links.first().waitFor()
  const addresses = await links.evaluateAll(links => links.map(link => (link as HTMLAnchorElement).href))
  const text = (await Promise.all(addresses.map(async address => (await fetch(address)).text()))).join()
  await page.goBack()
  return (age: string, line: string) => Number(new RegExp(`${age},.+?${line}.*?CHF (\\d+)`, 's').exec(text)![1])
}

/** What a bill consists of: its total, and what its parts come to. */
async function readBill(page: Page, child: string) {
  const bill = page.getByRole('article').filter({ hasText: child })
  await bill.getByRole('button', { name: /^Charges/ }).click()
  const charges = page.getByRole('dialog', { name: 'Charges' })
  await charges.getByText('Deductions').waitFor()
  const text = await charges.innerText()
  await page.keyboard.press('Escape')
  const sum = (amounts: RegExp) => [...text.matchAll(amounts)].reduce((sum, [, amount]) => sum + Number(amount), 0)
  const total = sum(/TOTAL COST\s+([\d.]+) CHF/gi)
  return { total, month: sum(/([\d.]+) CHF/g) - total, deductions: sum(/([\d.]+) \(CHF\)/g) }
}

test('a family that has never been here registers two children on a phone, pays for their places, and finds child and first bill after signing', async () => {
  let page = await openBrowser(phone)
  await page.goto('/onboarding')
  const priceOf = await readPriceList(page)
  const ida = priceOf('TODDLER', '4 mornings')
  const mia = priceOf('PRIMARY', '4 mornings') + priceOf('PRIMARY', 'A single afternoon')
  const shows = (amount: number) => seen(page.getByText(`${amount} CHF`, { exact: true })).waitFor()
  await section(page, 'Registration Form').click()
  await section(page, 'Parental Information, Add').click()
  await press(page, 'Continue')
  await enterParent(page, 'rosa', 'Mother', '791234567')
  await page.getByRole('button', { name: 'Skip' }).waitFor()
  await enterParent(page, 'max', 'Father', '791234568')
  await fill(page, home)
  await pick(page, 'Email Address', 'max@example.test')
  await page.getByRole('checkbox').click()
  await goOn(page, 'Save')
  await page.getByText('Unconfirmed email').waitFor()
  await confirmEmails(page)
  await page.goBack()
  await page.goBack()
  await press(page, 'Save')

  await section(page, 'Child’s Information, Add').click()
  await enterChild(page, 'Ida', 24)
  await card(page, 'Yes').click()
  await fill(page, { 'Name of health issue': 'Bees' })
  await page.getByRole('checkbox', { name: 'Nuts' }).click()
  await attach(page)
  await page.getByText('Attachment 1').waitFor()
  await goOn(page)
  await card(page, '4 Mornings').click()
  await shows(ida)
  await press(page, 'Save')
  await page.getByText('Second Child').waitFor()

  page = await reopen(page)
  await press(page, 'Apply Staff Benefits')
  await fill(page, { 'Discount Code': 'GRACE-50' })
  await press(page, 'Redeem')
  await section(page, 'Child’s Information, Edit').click()
  await enterChild(page, 'Mia', 50)
  await card(page, 'Yes').click()
  await fill(page, { 'Name of health issue': 'Pollen' })
  await page.getByRole('checkbox', { name: 'Nuts' }).click()
  await goOn(page)
  await card(page, '4 Mornings').click()
  await press(page, 'Add Afternoons and Extended Care')
  await page.getByRole('radio', { name: '1 - 4 Afternoons' }).click()
  await page.getByText('Tuesday').click()
  await press(page, 'Save')
  await shows(mia)
  await press(page, 'Save')
  await page.getByText('Third Child').waitFor()
  await press(page, 'Next')

  await section(page, 'Authorized Pick Ups, Add').click()
  await press(page, 'Register')
  await chooseFile(page, 'Upload a photo', await drawPhoto(page))
  await page.getByRole('button', { name: 'Remove avatar' }).waitFor()
  await fill(page, { 'First Name': 'Elsbeth', 'Last Name': 'Lang', 'Phone Number': '791234569' })
  await fill(page, { Email: 'elsbeth@example.test' })
  await pick(page, 'Relation', 'Extended Family')
  await goOn(page)
  await press(page, 'Next')

  await press(page, 'Pay Now')
  await press(page, /^Children Information/)
  for (const [name, price] of [
    ['Ida', ida],
    ['Mia', mia],
  ] as const) {
    await press(page, new RegExp(`^${name} Lang`))
    await shows(price)
    await shows(price / 2)
  }
  await press(page, 'Go back to listing')
  await press(page, 'Continue')
  for (const i of [0, 1, 2]) await page.getByRole('checkbox').nth(i).click()
  await press(page, 'Continue')
  await press(page, 'Pay Now')
  await page.getByRole('heading', { name: 'CHF 600' }).waitFor()
  const opened = page.waitForEvent('popup')
  await press(page, 'Pay Now')
  await (await opened).getByRole('button', { name: 'Pay' }).click()
  await press(page, 'Done')
  await page.waitForURL('**/onboarding')
  await section(page, 'Registration Form').click()
  await section(page, 'Parental Information, Add').waitFor()

  const mails = async () => [...(await mailsTo('rosa@example.test')), ...(await mailsTo('max@example.test'))]
  assert.match((await mails()).at(-1)!, /^We have received CHF 600/)

  // The office offers both a place, and their family signs. The eldest has what was promised to several siblings.
  const firstBills = { 'Ida Lang': ida / 2 - 300, 'Mia Lang': mia / 2 - mia / 10 - 300 }
  const office = await openLine('admin')
  const [{ _id: leadId, students }] = (await office('GET /leads?query=lang')).leads
  const { lead } = await office(`GET /leads/${leadId}`)
  assert.deepEqual(
    lead.applicants_attributes.map(({ health_profiles }: { health_profiles: { name: string }[] }) =>
      health_profiles.map(({ name }) => name),
    ),
    [['Bees'], ['Pollen']],
  )
  assert.equal(lead.invoice_email, 'max@example.test')
  for (const { _id, name } of students as { _id: string; name: keyof typeof firstBills }[]) {
    await office(`PUT /applicants/${_id}/update_state`, { state: 'processing', start_date: addDays(today(), 40) })
    await page.goto((await mails()).findLast(link => link.includes('/contract?'))!)
    await page.getByText(`The first bill is CHF ${firstBills[name].toFixed(2)}.`).waitFor()
    await press(page, 'Sign')
    await page.getByText('Welcome to the school!').waitFor()
  }

  const invitation = new URL((await mails()).find(link => link.includes('token='))!, site)
  const invitation_token = invitation.searchParams.get('token')
  const user = { password, password_confirmation: password, invitation_token }
  await askAsNobody('PUT /users/invitation', { user, recaptcha_token: await newToken('resetPassword') })
  await page.goto('/sign-in')
  await fillSignIn(page, 'rosa@example.test')
  await page
    .getByRole('link', { name: /Ida Lang/ })
    .first()
    .waitFor()
  await page.goto('/my-bills')
  await page.getByText('Amount Unpaid', { exact: true }).first().click()
  for (const [name, price] of [
    ['Ida Lang', ida],
    ['Mia Lang', mia],
  ] as const) {
    const total = firstBills[name]
    assert.deepEqual(await readBill(page, name), { total, month: price, deductions: price - total }, name)
  }
})

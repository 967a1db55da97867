import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { field, press } from './faults/describe.mts'
import { askSchool, desk, fillSignIn, isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const [nadia, olga, ursina] = ['Nadia Schmid', 'Olga Petrova', 'Ursina Tschudi'].map(name =>
  idOf(`lead of ${name}`),
) as [string, string, string]
const section = (page: Page, name: string) => page.getByRole('link', { name })
const heading = (page: Page) => page.getByRole('heading', { name: 'Registration Form' }).waitFor()
const pay = (page: Page) => page.getByRole('button', { name: 'Pay Now' })

test('a link opens its own lead on any device, is sent once, and a paid one makes room for the next', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form')
  await section(page, 'Parental Information, Add').waitFor()
  await isOff(pay(page))

  await page.route('**/leads/*', route => route.fulfill({ status: 500, json: {} }))
  await page.goto(`/onboarding/form?leadId=${nadia}`)
  await page.getByText('Oops').waitFor()
  await page.unroute('**/leads/*')
  await page.getByRole('button', { name: 'Try Again' }).click()
  await section(page, 'Parental Information, Edit').waitFor()
  await page.goto('/onboarding/form')
  await page.waitForURL(`**/form?leadId=${nadia}`)
  await pay(page).click()
  await page.waitForURL(`**/form/review?leadId=${nadia}`)

  // The school has lost the lead, and the device goes on with its draft.
  // On a page without the app, which would still be storing.
  await page.goto('/favicon.svg')
  await page.evaluate(() => {
    const { visitor } = JSON.parse(localStorage.getItem('persist:root')!)
    localStorage.setItem('persist:root', JSON.stringify({ visitor: { ...visitor, _id: 'gone' } }))
  })
  await page.goto('/onboarding/form')
  await page.waitForURL('**/form?leadId=gone')
  await pay(page).click()
  await page.waitForURL(/review\?leadId=[0-9a-f]{24}/)
  assert.equal(await page.getByText('Failed to update').count(), 0)

  await page.goto(`/onboarding/form?leadId=${olga}`)
  await heading(page)
  await page.goto('/onboarding/form')
  await page.getByText('Your registration form has been submitted successfully').waitFor()
  await section(page, 'Child’s Information, Add').waitFor()
})

test('everybody at a device finds their own form, in every window', async () => {
  const page = await openBrowser(desk)
  await page.goto(`/onboarding/form?leadId=${nadia}`)
  await section(page, 'Child’s Information, Edit').waitFor()
  const second = await page.context().newPage()
  await second.goto('/sign-in')
  await fillSignIn(second, 'admin@oakvane.test')
  await second.getByRole('button', { name: /^Livia Frei/ }).waitFor()
  await second.goto('/leads/form')
  await section(second, 'Child’s Information, Add').waitFor()

  // The first window is the administrator's by now, who may not be the one who sits before it.
  await press(page, 'Go On')
  await section(page, 'Child’s Information, Add').waitFor()
  await page.waitForURL('**/onboarding/form')
  await second.getByRole('button', { name: /^Livia Frei/ }).click()
  await second.getByRole('menuitem', { name: 'Log out' }).click()
  await page.getByRole('heading', { name: 'Somebody else had this page open' }).waitFor()
  await page.reload()
  await press(page, 'Go On')
  await press(page, 'Go On with It')
  await section(page, 'Child’s Information, Edit').waitFor()
})

const begun = (page: Page) => page.getByRole('heading', { name: 'A registration has been begun on this device' })

test('no registration goes by an address alone, nor shows to the next visitor before a question', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form/parents/add')
  await field(page, 'First name').fill('Samira')
  for (const address of ['?init=1', `?leadId=${nadia}`]) {
    await page.goto(`/onboarding/form${address}`)
    await begun(page).waitFor()
    await press(page, 'Go On with It')
    await page.waitForURL('**/onboarding/form')
  }
  await page.goto('/onboarding/form/parents/add')
  assert.equal(await field(page, 'First name').inputValue(), 'Samira')

  // What the school knows of the next family comes in after the answer.
  const next = await page.context().newPage()
  await next.goto(`/onboarding?tour_id=${idOf('tour of Lea Hofer')}`)
  await begun(next).waitFor()
  await press(next, 'Begin Anew')
  await next.waitForURL('**/onboarding')
  await section(next, 'Registration Form').click()
  await section(next, 'Parental Information, Add').click()
  await press(next, 'Continue')
  assert.equal(await field(next, 'First name').inputValue(), 'Lea')
  await next.goto(`/onboarding/form?leadId=${nadia}`)
  await press(next, 'Open the Other One')
  await next.getByText('Elin Schmid, Tara Schmid').waitFor()

  // It opens by its own link, and once more without a question when the page is loaded again.
  const last = await page.context().newPage()
  await last.goto(`/onboarding/form?leadId=${nadia}`)
  await last.getByText('Elin Schmid, Tara Schmid').waitFor()
  await last.goto('/onboarding/form')
  await last.getByText('Elin Schmid, Tara Schmid').waitFor()
})

test('after somebody has signed in, neither Back nor the next visit shows what a visitor has entered', async () => {
  const page = await openBrowser(phone)
  await page.goto(`/onboarding/form?leadId=${nadia}`)
  await section(page, 'Child’s Information, Edit').click()
  await page.getByText('Elin Schmid').waitFor()
  await page.goto('/sign-in')
  await fillSignIn(page, 'parent2@oakvane.test')
  await page.getByRole('link', { name: 'Jana Keller' }).waitFor()
  for (let i = 0; i < 2; i++) {
    await page.goBack()
    await page.waitForURL('**/my-child')
    await page.getByRole('link', { name: 'Jana Keller' }).waitFor()
  }

  await page.goto('/my-profile')
  await page.getByTestId('profileMenu').click()
  await page.getByText('Log out').click()
  await page.getByRole('button', { name: 'Sign In', exact: true }).waitFor()
  await page.goto('/onboarding/form')
  await begun(page).waitFor()
  assert.equal(await page.getByText('Schmid').count(), 0)
  await press(page, 'Go On with It')
  await section(page, 'Child’s Information, Edit').waitFor()

  // In another tab, while this one stays open.
  const second = await page.context().newPage()
  await signIn(second, 'parent2')
  await page.getByRole('heading', { name: 'Somebody else had this page open' }).waitFor()
  await second.getByTestId('profileMenu').click()
  await second.getByText('Log out').click()
  await second.getByRole('button', { name: 'Sign In', exact: true }).waitFor()
  await press(page, 'Go On')
  await begun(page).waitFor()
})

test('what the office has entered for a family goes with “Log out”, after a question; a parent isn’t asked', async () => {
  const page = await openBrowser(desk)
  const logOut = async () => {
    await page.getByTestId('profileMenu').click()
    await page.getByRole('menuitem', { name: 'Log out' }).click()
  }
  const enterChild = async (list: string) => {
    await page.getByTestId('profileMenu').first().waitFor()
    await page.goto(list)
    await press(page, 'Register')
    await field(page, 'First Name').fill('Samira')
  }
  await signIn(page, 'parent2')
  await enterChild(`/my-profile/${idOf('parent2@oakvane.test')}/children`)
  await page.goto('/my-profile')
  await logOut()
  await fillSignIn(page, 'admin@oakvane.test')
  await enterChild('/leads/form/children')
  // A colleague at the same desk, with another family, is asked first.
  const second = await page.context().newPage()
  await second.goto('/leads/form/children')
  await begun(second).waitFor()
  await second.close()
  await logOut()
  await press(page, 'Discard Changes')
  const signInButton = page.getByRole('button', { name: 'Sign In', exact: true })
  await signInButton.waitFor()
  const stored = await page.evaluate(() => localStorage.getItem('persist:root')!)
  assert.equal(stored.split('Samira').length, 2)
  assert.ok(stored.includes(idOf('parent2@oakvane.test')))
})

test('the office enrols a family that the school knows, and corrects a lead; nothing of it stays in the form', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'admin')
  await page.getByRole('heading', { level: 1 }).waitFor()
  const ofGrace = `/leads/form?init=true&userId=${idOf('grace.whitfield@oakvane.test')}`
  await page.goto(`/leads/form?init=true&userId=${idOf('newparent@oakvane.test')}`)
  await section(page, 'Child’s Information, Add').waitFor()
  assert.equal(await section(page, 'Parental Information').count(), 0)
  await isOff(page.getByRole('button', { name: 'Create Lead' }))
  // The way back to this page brings the family into no other form.
  await page.waitForURL('**/leads/form')

  // Its form stays as it is, also for whoever turns to another family and back, or comes by an address that names none.
  await section(page, 'Child’s Information, Add').click()
  await press(page, 'Register')
  await page.goto(ofGrace)
  await press(page, 'Go On with It')
  for (const address of ['', '/leads/form']) {
    if (address) await page.goto(address)
    await section(page, 'Child’s Information, Continue').waitFor()
    assert.equal(await section(page, 'Parental Information').count(), 0)
  }
  await page.goto(ofGrace)
  await press(page, 'Begin Anew')
  await page.getByText('Applied Code: GRACE-50 (50% off on tuition fees)').waitFor()
  await section(page, 'Parental Information, Continue').waitFor()

  await page.goto(`/leads/form?leadId=${nadia}`)
  await page.getByRole('button', { name: 'Apply Staff Benefits' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('textbox', { name: 'Discount Code' }).fill('LIVIA-100')
  await dialog.getByRole('button', { name: 'Redeem' }).click()
  await page.getByText('Applied Code: LIVIA-100').waitFor()
  await page.getByRole('button', { name: 'Update Lead' }).click()
  await page.waitForURL('**/leads')
  assert.equal((await askSchool(page, `/leads/${nadia}`)).lead.discount_type, 100)
  await page.goto('/leads/form')
  await section(page, 'Parental Information, Add').waitFor()

  await page.goto(`/onboarding/form?leadId=${ursina}&existing_user=true`)
  await section(page, 'Child’s Information, Add').waitFor()
  assert.equal(await page.getByRole('link').count(), 1)
  await page.goto('/onboarding/form')
  await section(page, 'Child’s Information, Add').waitFor()
  assert.equal(await page.getByRole('link').count(), 1)
})

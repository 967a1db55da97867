/*
 * Checks the editor of rights in real browser pages, once for a role and once for a single person.
 * openRights signs somebody in and stops at the Quick Actions tab; the tests then open a module by
 * its name, switch boxes and read their state back. What was saved is also checked from elsewhere:
 * on the page of an admin who was signed in before the change, or on the page of the role.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { isOff, openBrowser, openSchool, refuseWrites, signIn } from './school.mts'

openSchool()

/** Opens the rights on the page of a role or a person. */
async function openRights(person: string, address: string) {
  const page = await openBrowser()
  await signIn(page, person)
  await page.goto(address)
  await page.getByRole('tab', { name: 'Quick Actions' }).click()
  await box(page, 'Select All').waitFor()
  return page
}

const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true })
/**
 * The button's name goes on with a number after the module's, so the pattern asks for a digit:
 * "Leads 3" would match, "Leads" alone would not.
 */
const openModule = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(`^${name} \\d`) }).click()
const save = (page: Page) => page.getByRole('button', { name: 'Save' })
/**
 * Read as text because a box has three states here: 'true', 'false', and 'mixed' for a Select All
 * above boxes that differ.
 */
const isOn = (page: Page, name: string) => box(page, name).getAttribute('aria-checked')

test('rights are switched by keyboard in two modules; the first save is refused, the second stores both', async () => {
  // Opened before anything changes, so that the reload at the end shows the new rights reaching
  // somebody who was already signed in.
  const admin = await openBrowser()
  await signIn(admin, 'admin')
  await admin.goto('/billing')
  await admin.getByRole('heading', { level: 1 }).waitFor()

  const page = await openRights('superadmin', '/uam/admins')
  const { keyboard } = page
  assert.equal(await save(page).getAttribute('aria-disabled'), 'true')
  await openModule(page, 'Billing')
  assert.equal(await isOn(page, 'Select All'), 'true')
  await box(page, 'Select All').focus()
  await keyboard.press('Space')
  await openModule(page, 'Leads')
  await box(page, 'Create Lead').focus()
  await keyboard.press('Space')
  assert.equal(await isOn(page, 'Select All'), 'mixed')
  // A look at the list of people loses nothing, nor does one at another area.
  await page.getByRole('tab', { name: 'User Listing' }).click()
  await page.getByRole('tab', { name: 'Quick Actions' }).click()
  await page.getByRole('link', { name: 'Billing' }).click()
  await page.getByRole('heading', { name: 'Billing' }).waitFor()
  await page.getByRole('link', { name: 'UAM' }).click()
  await page.getByRole('link', { name: /^Admin/ }).click()
  await page.getByRole('tab', { name: 'Quick Actions' }).click()
  await page.getByText('What you typed earlier is still here').waitFor()
  await openModule(page, 'Leads')

  await refuseWrites(page, '**/permission_set/*')
  await save(page).focus()
  await keyboard.press('Enter')
  await page.getByText('Not today.').waitFor()
  // The pattern has to be the one given to refuseWrites, or the second save would be refused as
  // well.
  await page.unroute('**/permission_set/*')
  assert.equal(await isOn(page, 'Create Lead'), 'false')
  // No focus is set anew: the key reaches Save only if the refusal left the focus there.
  await keyboard.press('Enter')
  await page.getByText('Permissions were updated successfully').waitFor()
  await page.locator('[data-testid=saveBtn][aria-disabled=true]:not([aria-busy=true])').waitFor()
  // Whoever saves goes on from there, in the same module.
  assert.equal(await page.evaluate(() => document.activeElement?.getAttribute('data-testid')), 'saveBtn')
  assert.equal(await isOn(page, 'Create Lead'), 'false')

  await admin.reload()
  await admin.getByText('You are not authorized').waitFor()
  assert.equal(await admin.getByRole('link', { name: 'Billing' }).count(), 0)
})

test('one person may do more than the role, and only who has the right changes that', async () => {
  const grace = `/uam/teachers/${idOf('grace.whitfield@oakvane.test')}`
  const page = await openRights('admin', grace)
  await openModule(page, 'Groups')
  // Two clicks cancel each other out, so Save is off again; the third leaves a real change to
  // store.
  await box(page, 'Update Group').click()
  await box(page, 'Update Group').click()
  assert.equal(await save(page).getAttribute('aria-disabled'), 'true')
  await box(page, 'Update Group').click()
  await save(page).click()
  await page.getByText('Permissions were updated successfully').waitFor()

  // The right was given to one person, so the role still has to show it as off.
  const role = await openRights('admin', '/uam/teachers')
  await openModule(role, 'Groups')
  assert.equal(await isOn(role, 'Update Group'), 'false')

  const colleagues = await openRights('admin', '/uam/admins')
  await openModule(colleagues, 'Groups')
  assert.equal(await save(colleagues).count(), 0)
  await isOff(box(colleagues, 'Update Group'))
})

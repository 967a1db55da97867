import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, isOff, openBrowser, openSchool, readTotal, refuseWrites, signIn, stayOnReload } from './school.mts'

openSchool()

const pageOf = (group: string) => `/groups/${idOf(`room ${group}, by reference`)}`

async function openAs(person: string, address: string) {
  const page = await openBrowser()
  await signIn(page, person)
  await page.goto(address)
  return page
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
const box = (page: Page, name: string | RegExp) => page.getByRole('dialog').getByRole('checkbox', { name })
const members = (page: Page, title: string) => page.getByRole('list', { name: title }).getByRole('listitem')

/** Looks for the only one of that name. */
async function search(page: Page, what: string, name: string) {
  await page.getByRole('dialog').getByRole('searchbox', { name: what }).fill(name)
  // "Select All" and the one.
  await page.getByRole('dialog').getByRole('checkbox').nth(2).waitFor({ state: 'detached' })
  await box(page, new RegExp(name)).waitFor()
}

/** Closes the picker with what is ticked. */
async function add(page: Page) {
  await page.getByRole('dialog').getByRole('button', { name: 'Add', exact: true }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

type Record = { students: { name: string }[]; teachers: { name: string }[] }

async function readMembers(page: Page, group: string) {
  const { rooms } = await askSchool(page, `/groups/rooms?query=${encodeURIComponent(group)}`)
  const { students, teachers }: Record = (await askSchool(page, `/groups/${rooms[0].ref_id}`)).group
  return [students, teachers].map(people => people.map(({ name }) => name))
}

test('a group is made by keyboard alone, with children of two ages', async () => {
  const page = await openAs('admin', '/groups')
  const count = await readTotal(page)
  const { keyboard } = page
  await page.getByRole('link', { name: 'Add Group' }).focus()
  await keyboard.press('Enter')
  await field(page, 'Group Name').waitFor()
  await keyboard.press('Enter')
  await page.getByText('The phone number is invalid').waitFor()
  assert.equal(await page.getByText('This field is required').count(), 3)
  await keyboard.type('Quince')
  await keyboard.press('Tab')
  await keyboard.type('quince@oakvane.test')
  await field(page, 'Phone Number').focus()
  await keyboard.type('0445550199')
  await keyboard.press('Tab')
  await keyboard.type('9')

  await button(page, 'Add Student').focus()
  await keyboard.press('Enter')
  await box(page, 'Nils Brunner').waitFor()
  // To search isn't to choose.
  await keyboard.type('nils')
  await keyboard.press('Enter')
  await box(page, 'Zoé Dubois').waitFor({ state: 'detached' })
  await keyboard.press('Tab')
  // The cross that empties the search.
  await keyboard.press('Tab')
  await keyboard.press('Space')
  await button(page, 'Toddler').focus()
  await keyboard.press('Enter')
  await page.getByText('No students added yet').waitFor()
  await page.getByRole('searchbox').fill('ida')
  await box(page, 'Ida Brunner').focus()
  await keyboard.press('Space')
  await keyboard.press('Escape')
  await page.getByText('No student assigned at the moment').waitFor()

  // What was ticked and not added is still ticked.
  await keyboard.press('Enter')
  await box(page, 'Ida Brunner')
    .and(page.getByRole('checkbox', { checked: true }))
    .waitFor()
  await page.getByRole('dialog').getByRole('button', { name: 'Add', exact: true }).focus()
  await keyboard.press('Enter')
  await members(page, 'Add Student').nth(1).waitFor()
  await page.getByRole('checkbox', { name: 'Elementary' }).press('Space')
  await page.getByText('None of the assigned students is of this age.').waitFor()
  await button(page, 'Save').focus()
  await keyboard.press('Enter')
  await page.getByText('Group has been created successfully').waitFor()
  await page.getByText(`of ${count + 1} Items`).waitFor()
  assert.deepEqual(await readMembers(page, 'Quince'), [['Nils Brunner', 'Ida Brunner'], []])
})

test('children and staff come and go; a refused save loses nothing, and nobody whom a colleague has added', async () => {
  const page = await openAs('admin', '/groups')
  await button(page, 'Actions for Maple').or(button(page, 'Next page')).first().waitFor()
  await button(page, 'Next page').click()
  await button(page, 'Actions for Maple').click()
  await page.getByRole('menuitem', { name: 'Edit' }).click()
  await members(page, 'Add Student').first().waitFor()
  const [before = []] = await readMembers(page, 'Maple')
  assert.ok(before.includes('Lena Brunner'))

  await button(page, 'Add Student').click()
  await button(page, 'Primary').last().click()
  await search(page, 'Search for student', 'Lena')
  await box(page, /Lena/).click()
  // No tick goes with a reload unasked.
  await stayOnReload(page)
  await search(page, 'Search for student', 'Jana')
  await box(page, 'Select All').click()
  await add(page)
  await button(page, 'Add Staff').click()
  await search(page, 'Search for Staff', 'Yannick')
  await box(page, /Yannick/).click()
  await add(page)
  await field(page, 'Group Name').fill('Red Maple')

  const nils = { child_id: idOf('Nils Brunner of parent@oakvane.test') }
  const { group } = await askSchool(page, pageOf('Maple'))
  await askSchool(page, pageOf('Maple'), { group: { ...group, group_memberships_attributes: [nils] } }, 'PUT')
  await refuseWrites(page, '**/api/v1/groups/*')
  await button(page, 'Save').click()
  await page.getByText('Not today.').waitFor()
  await page.unroute('**/api/v1/groups/*')
  assert.equal(await field(page, 'Group Name').inputValue(), 'Red Maple')
  await button(page, 'Save').click()
  await page.getByText('Group has been updated successfully').waitFor()
  const [students = [], staff = []] = await readMembers(page, 'Red Maple')
  const expected = [...before.filter(name => name !== 'Lena Brunner'), 'Jana Keller', 'Nils Brunner']
  assert.deepEqual(students.toSorted(), expected.toSorted())
  assert.ok(staff.includes('Yannick Favre'))

  // The list is found where it was left, and that of the students knows of the move without a reload.
  await page.getByText(/^11-17 of/).waitFor()
  await page.getByRole('link', { name: 'My School' }).click()
  await button(page, 'Filter Groups').click()
  await box(page, 'Red Maple').click()
  await button(page, 'Apply').click()
  await page.getByText(`of ${students.length} Items`).waitFor()
})

test('a group that can’t be read can’t be saved, and only who may change groups gets there', async () => {
  const page = await openAs('admin', '/favicon.svg')
  await page.route('**/api/v1/groups/*', route => route.fulfill({ status: 500 }))
  await page.goto(pageOf('Maple'))
  await page.getByText('Oops!').waitFor()
  assert.equal(await button(page, 'Save').count(), 0)

  const teachers = await openAs('teacher', '/groups')
  await readTotal(teachers)
  assert.equal(await teachers.getByRole('link', { name: 'Add Group' }).count(), 0)
  await isOff(button(teachers, 'Actions for Acorn'))
  await teachers.goto(pageOf('Maple'))
  await teachers.getByText('You are not authorized').waitFor()
})

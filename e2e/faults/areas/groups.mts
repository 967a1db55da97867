import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { dialogs, personId, press, type Screens, type Writes } from '../describe.mts'

const who = 'superadmin'
const maple = { who, at: `/groups/${idOf('room Maple, by reference')}` }
const teacherRights = { who, at: '/uam/teachers' }

/** Ticks the first child, or the first of the staff, that the picker offers. */
async function addFirst(page: Page, kind: 'Add Student' | 'Add Staff') {
  await press(page, kind)
  await dialogs(page).getByRole('checkbox').nth(1).click()
  await press(page, 'Add')
  await dialogs(page).waitFor({ state: 'detached' })
}

async function addMembers(page: Page) {
  await addFirst(page, 'Add Student')
  await addFirst(page, 'Add Staff')
}

const openRights = (page: Page) => page.getByRole('tab', { name: 'Quick Actions' }).click()

export const writes: Writes = {
  createGroup: {
    who,
    at: '/groups/new',
    open: addMembers,
    fill: {
      'Group Name': 'Quince',
      Email: 'quince@oakvane.test',
      'Phone Number': '445550199',
      'Group Capacity': '9',
    },
    request: 'POST /groups',
    send: 'Save',
  },
  updateGroup: {
    ...maple,
    open: addMembers,
    fill: { 'Group Name': 'Red Maple' },
    meanwhile: { 'Group Capacity': '7' },
    request: 'PUT /groups/*',
    send: 'Save',
  },
  updatePermissions: {
    ...teacherRights,
    async open(page) {
      await openRights(page)
      await page.getByRole('checkbox', { name: 'Change Parent Permissions' }).click()
    },
    request: 'PUT /permission_set/*',
    send: 'Save',
  },
}

export const screens: Screens = {
  group: maple,
  'group, children to choose': { ...maple, open: page => press(page, 'Add Student') },
  'group, staff to choose': { ...maple, open: page => press(page, 'Add Staff') },
  'permissions of a role': { ...teacherRights, open: openRights },
  'permissions of a person': { who, at: `/uam/teachers/${personId('grace.whitfield')}`, open: openRights },
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { roleId } from '../../../sandbox/seeds/people.mts'
import { dialogs, personId, press, type Screens, type Writes } from '../describe.mts'
import { changing } from '../together.mts'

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
    enter: addMembers,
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
    enter: addMembers,
    fill: { 'Group Name': 'Red Maple' },
    meanwhile: { 'Group Capacity': '7' },
    request: 'PUT /groups/*',
    send: 'Save',
  },
  updatePermissions: {
    ...teacherRights,
    open: openRights,
    enter: page => page.getByRole('checkbox', { name: 'Change Parent Permissions' }).click(),
    meanwhile: changing(
      `/permission_set/access_matrices?permissionable_id=${roleId('teacher')}`,
      ({ permission_set }) => {
        permission_set.permissions[0].actions[0].enabled = false
      },
      ({ permission_set: { permission_set_id, permissions, ...set } }) => [
        `PUT /permission_set/${permission_set_id}`,
        {
          permission_set: {
            ...set,
            permissions_attributes: permissions.map(({ actions, ...module }: { actions: object[] }) => ({
              ...module,
              actions_attributes: actions,
            })),
          },
        },
      ],
    ),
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

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { personId, pick, pickFromMenu, press, type Screens, seen, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const listOf = (people: string) => ({ who: 'superadmin', at: `/uam/${people}` })
const teachers = listOf('teachers')

const yannick = personId('yannick.favre')
const elm = idOf('room Elm, by reference')

const lou = { 'First Name': 'Lou', 'Last Name': 'Moser', 'Email Address': 'lou@oakvane.test' }
const invitation = { request: 'POST /users/invitation', send: 'Add' }

/** Picks from a search that opens beside its button. */
async function find(page: Page, button: string, name: string) {
  await press(page, button)
  await seen(page.getByRole('option', { name })).click()
}

const letGo = (farewell: string) => ({
  ...teachers,
  open: (page: Page) => pickFromMenu(page, 'Actions for Grace Whitfield', farewell),
  enter: (page: Page) => find(page, 'Search...', 'Yannick Favre'),
})

export const writes: Writes = {
  'userInvitation: an administrator': {
    ...listOf('admins'),
    open: page => press(page, 'Add admins'),
    fill: lou,
    ...invitation,
  },
  'userInvitation: a parent': {
    ...listOf('parents'),
    open: page => press(page, 'Add Parents'),
    async enter(page) {
      await pick(page, 'Relation', 'Mother')
      await pick(page, 'Sex', 'Female')
      await find(page, 'Add Child', 'Lena Brunner')
    },
    fill: lou,
    ...invitation,
  },
  'userInvitation: by the office, a pickup person': {
    ...listOf('pickups'),
    open: page => press(page, 'Add New Pickup'),
    enter: page => pick(page, 'Relation with the child', 'Nanny/Caregiver'),
    fill: lou,
    ...invitation,
  },
  'userInvitation: a teacher': {
    ...teachers,
    open: page => press(page, 'Add Teachers'),
    fill: {
      'First Name': 'Lou',
      'Last Name': 'Moser',
      'Work Email Address': 'lou@oakvane.test',
      'Phone Number': '791234567',
    },
    ...invitation,
  },
  userReinvitation: {
    ...teachers,
    open: page => pickFromMenu(page, 'Actions for Jon Egli', 'Reinvite'),
    request: 'POST /users/*/re_invite',
    send: yes,
    isRepeatable: true,
  },
  userStateUpdate: {
    ...listOf('admins'),
    request: 'PUT /users/*/state_updater',
    send: page => pickFromMenu(page, 'Actions for Reto Caduff', 'Archive'),
  },
  'userStateUpdate: a teacher': {
    ...letGo('Archive'),
    request: 'PUT /users/*/state_updater',
    send: 'Archive',
  },
  'deleteUser: an administrator': {
    ...listOf('admins'),
    open: page => pickFromMenu(page, 'Actions for Reto Caduff', 'Delete'),
    request: 'DELETE /users/*',
    send: yes,
  },
  deleteTeacher: {
    ...letGo('Delete'),
    request: 'DELETE /teachers/*',
    send: 'Delete',
  },
  changeRoom: {
    ...teachers,
    open: page => press(page, 'Change Group: Yannick Favre'),
    enter: page => find(page, 'Search...', 'Acorn'),
    meanwhile: changing(
      `/teachers/${yannick}/assigned_classes`,
      ({ rooms }) => {
        if (!rooms.some(({ _id }: { _id: string }) => _id === elm)) rooms.push({ _id: elm })
      },
      ({ rooms }) => [
        `PUT /teachers/${yannick}/change_rooms`,
        { user: { group_ids: rooms.map(({ _id }: { _id: string }) => _id) } },
      ],
    ),
    request: 'PUT /teachers/*/change_rooms',
    send: 'Change',
  },
}

export const screens: Screens = {
  'teachers, groups to filter by': { ...teachers, open: page => press(page, 'Filter by Groups') },
  'teachers, other groups': { ...teachers, open: page => press(page, 'Change Group: Yannick Favre') },
  'teachers, farewell': { ...teachers, open: letGo('Archive').open },
}

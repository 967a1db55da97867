import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { pickDay, pickFromMenu, press, type Screens, type Writes } from '../describe.mts'
import { changing } from '../together.mts'

const students = { who: 'admin', at: '/students' }
const lenaId = idOf('Lena Brunner of parent@oakvane.test')
const lena = { who: 'admin', at: `/students/${lenaId}` }
const record = `/children/${lenaId}`
const elm = idOf('room Elm')

const openAttendance = (page: Page) => page.getByRole('tab', { name: 'Attendance' }).click()

export const writes: Writes = {
  changeStudentRoom: {
    ...students,
    open: page => press(page, 'Change Group: Lena Brunner'),
    async enter(page) {
      await press(page, 'Group')
      await page.getByRole('option', { name: 'Beech' }).click()
    },
    meanwhile: changing(
      record,
      ({ child }) => {
        if (!child.rooms.some(({ _id }: { _id: string }) => _id === elm)) child.rooms.push({ _id: elm })
      },
      () => [`PUT ${record}/change_room`, { child: { group_memberships_attributes: [{ group_id: elm }] } }],
    ),
    request: 'PUT /children/*/change_room',
    send: 'Change',
  },
  updateStudentState: {
    ...students,
    open: page => pickFromMenu(page, 'Actions for Lena Brunner', 'Archive'),
    request: 'PUT /children/state_updater',
    send: 'Archive',
  },
  'updateStudentState: on the page of a child': {
    ...lena,
    open: page => pickFromMenu(page, 'Actions for Lena Brunner', 'Terminate'),
    request: 'PUT /children/state_updater',
    send: 'Terminate',
  },
  updateStudentJoinDate: {
    ...students,
    async open(page) {
      await press(page, 'Yet To Join: Nils Brunner')
      await page.getByRole('menuitemradio').click()
    },
    enter: page => pickDay(page, 'Start Date', 2),
    request: 'PUT /children/*/update_start_date',
    send: 'Change',
  },
  'updateStudentProfile: by the office': {
    ...lena,
    open: page => press(page, 'Edit'),
    fill: { 'First Name': 'Lenchen' },
    meanwhile: { 'Last Name': 'Sommer' },
    request: 'PUT /children/*',
    send: 'Save',
  },
  'signInStudent: on the page of a child': {
    ...lena,
    async open(page) {
      await openAttendance(page)
      await page.getByRole('checkbox', { name: 'Sign in Lena Brunner' }).click()
    },
    request: 'POST /students/*/sign_in',
    send: 'Sign In',
  },
  'createLeave: by the office': {
    ...lena,
    async open(page) {
      await openAttendance(page)
      await press(page, 'Add Holiday')
    },
    async enter(page) {
      await pickDay(page, 'Start date', 2)
      await pickDay(page, 'Last Date', 3)
    },
    fill: { 'Note (Optional)': 'At the sea' },
    request: 'POST /leaves',
    send: 'Confirm',
  },
}

export const screens: Screens = {
  students,
  student: lena,
  'student, attendance': { ...lena, open: openAttendance },
}

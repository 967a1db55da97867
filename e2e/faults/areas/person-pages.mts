import type { Page } from 'playwright-core'
import { attach, personId, pick, press, type Screens, type Writes } from '../describe.mts'

const who = 'admin'
const pageOf = (name: string) => `/uam/people/${personId(name)}`
const openBilling = (page: Page) => page.getByRole('switch', { name: 'Billing Address' }).click()

export const writes: Writes = {
  'updateUserProfile: of a parent, by the office': {
    who,
    at: `${pageOf('parent')}?mode=edit`,
    fill: { 'First Name': 'Maria', City: 'Bern' },
    meanwhile: { 'Last Name': 'Sommer', Street: 'Lakeside' },
    request: 'PUT /users/*/update_profile',
    send: 'Save',
  },
  'updateUserProfile: of a teacher, from the second step': {
    who,
    at: `${pageOf('grace.whitfield')}?mode=edit`,
    open: page => press(page, 'Next'),
    fill: { 'Work Percentage': '60', 'Monthly salary CHF': '5100' },
    request: 'PUT /users/*/update_profile',
    send: 'Save As Draft',
  },
  'uploadFile: a certificate': {
    who,
    at: `${pageOf('grace.whitfield')}?mode=edit`,
    open: page => press(page, 'Next'),
    request: 'POST /attachment/upload',
    send: attach,
    isRepeatable: true,
  },
  'updatePrimaryParent: to another': {
    who,
    at: pageOf('parent'),
    open: openBilling,
    enter: page => pick(page, 'Email Address', 'partner@oakvane.test'),
    request: 'PUT /parents/update_primary_parent',
    send: 'Change',
  },
  'updatePrimaryParent: to this one': {
    who,
    at: pageOf('partner'),
    open: openBilling,
    request: 'PUT /parents/update_primary_parent',
    send: 'Change',
  },
  regenerateAttendancePinCode: {
    who,
    at: pageOf('parent'),
    request: 'PUT /users/*/regenerate_attendance_pin_code',
    send: 'Press to regenerate the pin.',
  },
  'createLead: for a family': {
    who,
    at: pageOf('parent'),
    open: page => press(page, 'Add Child'),
    request: 'POST /leads',
    send: 'Send',
  },
}

export const screens: Screens = {
  'page of a parent': { who, at: pageOf('parent') },
  'page of a parent, billing': { who, at: pageOf('parent'), open: openBilling },
  'page of a teacher, editor': { who, at: `${pageOf('grace.whitfield')}?mode=edit` },
  'page of a teacher, classrooms': {
    who,
    at: pageOf('grace.whitfield'),
    open: page => page.getByRole('tab', { name: 'Assigned Classroom' }).click(),
  },
}

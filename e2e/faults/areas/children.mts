import type { Page } from 'playwright-core'
import { choosePhoto } from '../../school.mts'
import { attach, childPage, personId, pick, press, type Screens, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const health = { who: 'parent', at: `${childPage('Moritz')}/health` }
const hans = `/users/${personId('hans.brunner')}`
const pickups = { who: 'parent', at: `${childPage('Lena')}/general?mode=edit-picker` }

const newConcern = {
  ...health,
  open: (page: Page) => press(page, 'Add health concern'),
  enter: (page: Page) => page.getByRole('checkbox', { name: 'Nuts', exact: true }).click(),
}
const concern = { 'Name of health issue': 'Seizures', 'Actions to be performed': 'Stay calm' }

export const writes: Writes = {
  'updateStudentProfile: general': {
    who: 'parent',
    at: `${childPage('Nils')}/general?mode=edit-profile`,
    fill: { 'First Name': 'Nilsson' },
    meanwhile: { 'Last Name': 'Sommer' },
    request: 'PUT /children/*',
    send: 'Save',
  },
  'updateStudentProfile: a photo': {
    who: 'parent',
    at: childPage('Nils'),
    request: 'PUT /children/*',
    send: page => choosePhoto(page, 'Change photo of'),
  },
  'updateStudentProfile: a new health concern': {
    ...newConcern,
    fill: concern,
    request: 'PUT /children/*',
    send: 'Add',
  },
  'updateStudentProfile: a changed health concern': {
    who: 'parent',
    at: `${childPage('Ida')}/health`,
    open: page => press(page, 'Edit Nut allergy'),
    fill: { 'Name of health issue': 'Peanut allergy' },
    meanwhile: changing(childPage('Ida').replace('my-child', 'children'), ({ child }) => {
      child.health_profiles[0].actions = 'The pen, then 144'
    }),
    request: 'PUT /children/*',
    send: 'Save',
  },
  'updateStudentProfile: a health concern less': {
    who: 'parent',
    at: `${childPage('Ida')}/health`,
    open: page => press(page, 'Delete Nut allergy'),
    request: 'PUT /children/*',
    send: yes,
  },
  'uploadFile: for a health concern': {
    ...newConcern,
    fill: concern,
    request: 'POST /attachment/upload',
    send: attach,
    isRepeatable: true,
  },
  createHealthCategories: {
    ...health,
    async open(page) {
      await newConcern.open(page)
      await press(page, 'Add New')
    },
    fill: { 'Category name': 'Bee stings' },
    request: 'POST /categories',
    send: 'Save',
  },
  delelteHealthCategories: {
    ...health,
    async open(page) {
      await newConcern.open(page)
      await press(page, /^Delete/)
    },
    request: 'DELETE /categories/*',
    send: yes,
  },
  userInvitation: {
    ...pickups,
    open: page => press(page, 'Add New Pickup'),
    enter: page => pick(page, 'Relationship', 'Family Friend'),
    fill: { 'First Name': 'Rosa', 'Last Name': 'Meier', 'Phone Number': '79 123 45 67', Email: 'rosa@example.test' },
    request: 'POST /users/invitation',
    send: 'Add',
  },
  'updateUserProfile: a pickup person': {
    ...pickups,
    open: page => press(page, 'Edit Hans Brunner'),
    fill: { 'First Name': 'Johannes' },
    meanwhile: changing(
      hans,
      ({ user }) => {
        user.profile.last_name = 'Meier'
      },
      ({ user }) => [`PUT ${hans}/update_profile`, { user: { profile_attributes: user.profile } }],
    ),
    request: 'PUT /users/*/update_profile',
    send: 'Save',
  },
  deleteUser: {
    ...pickups,
    open: page => press(page, 'Delete Hans Brunner'),
    request: 'DELETE /users/*',
    send: yes,
  },
}

export const screens: Screens = {
  'my children': { who: 'parent', at: '/my-child' },
  child: { who: 'parent', at: childPage('Ida') },
  'child, general': { who: 'parent', at: `${childPage('Ida')}/general` },
  'child, editor': { who: 'parent', at: `${childPage('Ida')}/general?mode=edit-profile` },
  'pickup persons, editor': { who: 'parent', at: `${childPage('Ida')}/general?mode=edit-picker` },
  'child, health': { who: 'parent', at: `${childPage('Ida')}/health` },
  'new health concern': { ...health, open: newConcern.open },
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { dialogs, pick, pickDay, pickFromMenu, press, type Screens, seen, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const office = { who: 'admin', at: '/store?item=camp' }
const campId = (name: string) => idOf(`${idOf(`camp ${name}`)}, by reference`)
const childId = idOf('Malin Vetsch of parent4@oakvane.test')
const registration = { campId: campId('Robot Workshop'), childId }

/** Opens what the office does with the camp that is first in the list. */
const act = (entry: string) => (page: Page) => pickFromMenu(page, 'Actions for Forest Camp', entry)

async function openDetails(page: Page) {
  await press(page, 'Forest Camp')
  await dialogs(page).waitFor()
}

async function openParticipants(page: Page) {
  await openDetails(page)
  await page.getByRole('tab', { name: 'Registered Students' }).click()
}

async function planCamp(page: Page) {
  await pickDay(page, 'Camp Dates', 1)
  await seen(page.getByRole('checkbox', { name: 'Acorn' }).last()).click()
}

const registerFor = (kind: string) => (page: Page) => pickFromMenu(page, 'Register', kind)

async function enterGuest(page: Page) {
  await pick(page, 'Camp', 'Lake Days')
  await pickDay(page, 'Date of birth', 0)
  await pick(page, 'Sex', 'Female')
  await seen(page.getByRole('combobox', { name: 'Country', exact: true })).press('Enter')
  await page.keyboard.type('Switzerland')
  await page.getByRole('option', { name: 'Switzerland' }).click()
}

const guest = {
  Name: 'Timo Lang',
  'First Name': 'Rahel',
  'Last Name': 'Lang',
  'Phone Number': '79 123 45 67',
  Email: 'rahel.lang@example.test',
  Street: 'Seeweg',
  'Street No': '4',
  'Zip Code': '8002',
  City: 'Zürich',
}

export const writes: Writes = {
  'registerForCamp: by a parent': {
    who: 'parent4',
    at: `/my-store/my-camp/register-camp/register-confirmation?${new URLSearchParams(registration)}`,
    request: 'PUT /camps/*/register_for_camp',
    // The sheet opens, and asks for the payment.
    next: 'POST /postfinance/checkout',
    send: /^pay now/i,
  },
  'registerForCamp: by the office': {
    ...office,
    open: registerFor('Existing Child'),
    async enter(page) {
      await pick(page, 'Camp', 'Lake Days')
      await seen(page.getByRole('searchbox')).fill('Malin')
      await press(page, 'Malin Vetsch')
    },
    request: 'PUT /camps/*/register_for_camp',
    send: 'Register',
  },
  registerGuestUser: {
    ...office,
    open: registerFor('New Child'),
    enter: enterGuest,
    fill: guest,
    request: 'POST /camps/register_guest_user',
    next: 'PUT /camps/*/register_for_camp',
    send: 'Register',
  },
  createCamp: {
    ...office,
    open: page => press(page, 'Add Camp'),
    enter: planCamp,
    fill: {
      'Camp or Activity Name': 'Ice Camp',
      Description: 'Skates and cocoa.',
      Cost: '90',
      'Seat Availability': '12',
    },
    request: 'POST /camps',
    send: 'Add',
  },
  updateCamp: {
    ...office,
    open: act('Edit Camp'),
    fill: { 'Camp or Activity Name': 'Forest Week' },
    meanwhile: changing(`/camps/${campId('Forest Camp')}`, ({ camp }) => {
      camp.description = 'Boots and a hat.'
    }),
    request: 'PUT /camps/*',
    send: 'Update',
  },
  deleteCamp: {
    ...office,
    open: page => pickFromMenu(page, 'Actions for Lake Days', 'Delete Camp'),
    request: 'DELETE /camps/*',
    send: yes,
  },
  cancelCampParticipation: {
    ...office,
    async open(page) {
      await openParticipants(page)
      await press(page, 'Cancel Mia Weber')
    },
    request: 'PUT /camps/*/cancel_participation',
    send: yes,
  },
}

export const screens: Screens = {
  'store of a family': { who: 'parent4', at: '/my-store' },
  'camps of a family': {
    who: 'parent4',
    at: '/my-store/my-camp',
    open: page => pick(page, 'Select your child', 'Malin Vetsch'),
  },
  'camp, registration': {
    who: 'parent4',
    at: `/my-store/my-camp/register-camp?${new URLSearchParams(registration)}`,
  },
  'camp, confirmation': {
    who: 'parent4',
    at: `/my-store/my-camp/register-camp/register-confirmation?${new URLSearchParams(registration)}`,
  },
  'camps of the office': office,
  'camp, details': { ...office, open: openDetails },
  'camp, participants': { ...office, open: openParticipants },
  'camp, editor': { ...office, open: act('Edit Camp') },
  'camp, guest': { ...office, open: registerFor('New Child') },
}

import type { Page } from 'playwright-core'
import { addDays, listDays, today, weekdayOf } from '../../../sandbox/days.mts'
import { dialogs, press, type Screens, seen, type Writes, yes } from '../describe.mts'

const family = { who: 'parent4', at: '/my-store/my-extra-day' }
const requests = { who: 'parent4', at: '/my-store/my-extra-day/my-extra-day-requests' }
const office = { who: 'admin', at: '/store?item=extra_day' }

/** The next day on which Malin stays at home otherwise. */
const freeDay = listDays(addDays(today(), 1), addDays(today(), 7)).find(day => /Wednesday|Friday/.test(weekdayOf(day)))!

async function pickFreeDay(page: Page) {
  const picker = dialogs(page).last()
  await picker.getByRole('grid').waitFor()
  if (freeDay.slice(0, 7) > addDays(today(), 1).slice(0, 7)) await press(page, 'Next month')
  await picker
    .getByRole('gridcell')
    .getByText(String(Number(freeDay.slice(-2))), { exact: true })
    .click()
  await picker.getByText('1 Day(s)').waitFor()
}

async function openActions(page: Page, action: string) {
  await seen(page.getByRole('button', { name: /^Actions for/, disabled: false })).click()
  await press(page, action)
}

const availDay = (page: Page) => press(page, 'Avail Extra Day')

async function findStudent(page: Page) {
  await dialogs(page).getByRole('searchbox').fill('Malin')
  await press(page, 'Malin Vetsch')
  await press(page, 'Pick A Date')
}

export const writes: Writes = {
  availExtraDay: {
    ...family,
    async enter(page) {
      await press(page, 'Pick A Date')
      await pickFreeDay(page)
    },
    request: 'POST /extra_days',
    send: 'Register',
    // The payment begins.
    next: 'POST /postfinance/checkout',
  },
  'availExtraDay: office': {
    ...office,
    open: availDay,
    async enter(page) {
      await findStudent(page)
      await pickFreeDay(page)
    },
    request: 'POST /extra_days',
    send: 'Register',
  },
  'updateExtraDayRequest: moving a day': {
    ...requests,
    async open(page) {
      await openActions(page, 'Edit Request')
      await dialogs(page).getByText('1 Day(s)').waitFor()
    },
    request: 'PUT /extra_days/*',
    send: 'Update',
  },
  'updateExtraDayRequest: cancelling a day': {
    ...requests,
    open: page => openActions(page, 'Cancel Request'),
    request: 'PUT /extra_days/*',
    send: yes,
  },
}

export const screens: Screens = {
  'extra days, picker': { ...family, open: page => press(page, 'Pick A Date') },
  'extra days, requests': requests,
  'extra days, office': office,
  'extra days, office’s picker': {
    ...office,
    async open(page) {
      await availDay(page)
      await findStudent(page)
    },
  },
}

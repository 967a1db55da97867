import type { Page } from 'playwright-core'
import { addDays, listDays, today, weekdayOf } from '../../../sandbox/days.mts'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { dialogs, press, type Screens, seen, type Writes, yes } from '../describe.mts'
import { changing } from '../together.mts'

const vouchers = { who: 'parent4', at: '/my-store/my-voucher' }
const requests = { who: 'parent4', at: '/my-store/my-voucher/my-extra-hour-requests' }
const office = { who: 'admin', at: '/store?item=voucher' }
const packs = { who: 'admin', at: '/store?item=voucher&voucher=1' }

/** The next day on which Malin comes, and her brother, too. */
const day = listDays(addDays(today(), 1), addDays(today(), 7)).find(day =>
  /Monday|Tuesday|Thursday/.test(weekdayOf(day)),
)!

async function addPickup(page: Page) {
  const picker = dialogs(page).last()
  await picker.getByRole('grid').waitFor()
  if (day.slice(0, 7) > addDays(today(), 1).slice(0, 7)) await press(page, 'Next month')
  await picker
    .getByRole('gridcell')
    .getByText(String(Number(day.slice(-2))), { exact: true })
    .click()
  await press(page, 'Pickup Time')
  await page.getByRole('spinbutton', { name: 'Hour' }).press('ArrowUp')
  await press(page, 'OKAY')
  await picker.getByRole('listitem').waitFor()
}

async function openPicker(page: Page) {
  await press(page, 'REDEEM VOUCHER')
  await press(page, 'Pick A Date')
}

async function openActions(page: Page, action: string) {
  await seen(page.getByRole('button', { name: /^Actions for/, disabled: false })).click()
  await press(page, action)
}

const availCare = (page: Page) => press(page, 'Avail Extra Care')

async function findStudent(page: Page) {
  await dialogs(page).getByRole('searchbox').fill('Malin')
  await press(page, 'Malin Vetsch')
}

export const writes: Writes = {
  purchaseVoucher: {
    ...vouchers,
    open: page => press(page, 'PURCHASE'),
    request: 'POST /vouchers/purchase_voucher',
    send: 'Proceed Payment',
    // Nothing has been bought before it is paid.
    isRepeatable: true,
    // The payment begins.
    next: 'POST /postfinance/checkout',
  },
  availExtraHours: {
    ...vouchers,
    open: openPicker,
    enter: addPickup,
    request: 'POST /vouchers/*/avail_extra_hours',
    send: 'Done',
  },
  'availExtraHours: office': {
    ...office,
    open: availCare,
    async enter(page) {
      await findStudent(page)
      await press(page, 'Pick A Date')
      await addPickup(page)
    },
    request: 'POST /vouchers/*/avail_extra_hours',
    send: 'Register',
  },
  updateExtraHourRequest: {
    ...requests,
    open: page => openActions(page, 'Edit Request'),
    enter: addPickup,
    request: 'PUT /vouchers/*/update_extra_hour_request',
    send: 'Update',
  },
  cancelExtraHour: {
    ...requests,
    open: page => openActions(page, 'Cancel Request'),
    request: 'PUT /vouchers/*/cancel_extra_hour',
    send: yes,
  },
  updateVoucher: {
    ...packs,
    open: page => press(page, 'Edit Ten hours'),
    fill: { 'Voucher Name': 'Ten golden hours' },
    meanwhile: changing(`/vouchers/${idOf('voucher Ten hours')}`, ({ voucher }) => {
      voucher.description = 'For late trains.'
    }),
    request: 'PUT /vouchers/*',
    send: 'Update',
  },
}

export const screens: Screens = {
  vouchers,
  'extra hours, picker': { ...vouchers, open: openPicker },
  'extra hours, requests': requests,
  'extra hours, office': office,
  'extra hours, office’s panel': {
    ...office,
    async open(page) {
      await availCare(page)
      await findStudent(page)
    },
  },
  'vouchers, office': packs,
}

import { idOf } from '../../../sandbox/seeds/ids.mts'
import { pickFromMenu, press, type Screens, seen, type Writes } from '../describe.mts'

const bill = 'Actions for Ida Brunner, CHF 145.00, INV-102'
/** Where a mail leads that asks for the payment of that bill. */
const payLink = `/pay?amount=14500&scope=Bill&id=${idOf(`${idOf('bill 102')}, by reference`)}`
const bills = { who: 'parent', at: '/my-bills' }

export const writes: Writes = {
  changeBillPaymentStatus: {
    who: 'admin',
    at: '/billing',
    open: page => pickFromMenu(page, bill, 'Mark as Paid'),
    request: 'PUT /bills/*',
    send: 'Mark as Paid',
  },
  reconcileBills: {
    who: 'admin',
    at: '/billing',
    request: 'POST /bills/reconcile',
    send: /reconcile/i,
    isRepeatable: true,
  },
  'downloadLink: office': {
    who: 'admin',
    at: '/billing',
    open: page => seen(page.getByRole('button', { name: bill })).click(),
    request: 'POST /attachment/create_download',
    send: page => page.getByRole('menuitem', { name: 'View Invoice' }).click(),
    isRepeatable: true,
  },
  'downloadLink: parents': {
    ...bills,
    request: 'POST /attachment/create_download',
    send: /^Download Invoice/,
    isRepeatable: true,
  },
  checkout: { ...bills, request: 'POST /postfinance/checkout', send: /^pay now/i, isRepeatable: true },
}

export const screens: Screens = {
  bills,
  payment: { ...bills, open: page => press(page, /^pay now/i) },
  'payment by link': { at: payLink },
  'payment complete': { at: '/payment-complete?status=fulfilled' },
  billing: { who: 'admin', at: '/billing' },
}

import type { Page } from 'playwright-core'
import { idOf } from '../../../sandbox/seeds/ids.mts'
import { askSchool, signElsewhere } from '../../school.mts'
import { actAs, press, type Screens, seen, type Writes, yes } from '../describe.mts'

const jana = idOf('Jana Keller of parent2@oakvane.test')
const signJanaIn = (page: Page) => actAs(page, 'teacher', teacher => signElsewhere(teacher, jana, 'sign_in'))

/** Types the PIN of Jana's father at the kiosk. */
async function typePin(page: Page) {
  const { user } = await actAs(page, 'parent2', parent => askSchool(parent, '/users/current'))
  await page.getByRole('img', { name: /QR code/ }).waitFor()
  await page.keyboard.type(user.profile.attendance_pin_code)
  await press(page, 'Submit')
  await seen(page.getByRole('button', { name: /^Sign (In|Out) Jana Keller/ })).waitFor()
}

/** Who has signed a child in or out stands before the scanner again. */
const next = 'POST /qr/validate'

/** Scans the door's code, whatever the camera shows. */
async function scan(page: Page, address = '/door-access') {
  await page.route('**/qr/validate', route => route.fulfill({ json: { valid: true } }))
  await page.goto(address)
  await seen(page.getByRole('button', { name: /^Sign (In|Out)/ })).waitFor()
}

/** Asks to sign a child in or out by hand. */
async function tick(page: Page, name: string) {
  await seen(page.getByRole('searchbox')).fill('Jana')
  // Her row may stand among the others already, which go at once.
  await page.getByText(/^1-1 of 1/).waitFor()
  await seen(page.getByRole('checkbox', { name })).click()
}

const attendance = { who: 'teacher', at: '/attendance' }

const signIn = 'POST /students/*/sign_in'
const signOut = 'POST /students/*/sign_out'

export const writes: Writes = {
  'signInStudent: office': {
    who: 'teacher',
    at: '/attendance',
    open: page => tick(page, 'Sign in Jana Keller'),
    request: signIn,
    send: 'Sign In',
  },
  'signOutStudent: office': {
    who: 'teacher',
    async open(page) {
      await signJanaIn(page)
      await page.goto('/attendance')
      await tick(page, 'Sign out Jana Keller')
    },
    request: signOut,
    send: 'Sign Out',
  },
  'signInStudent: kiosk': { who: 'security', open: typePin, request: signIn, send: 'Sign In Jana Keller' },
  'signOutStudent: kiosk': {
    who: 'security',
    async open(page) {
      await signJanaIn(page)
      await typePin(page)
    },
    request: signOut,
    send: 'Sign Out Jana Keller',
  },
  'signInStudent: door': {
    who: 'parent2',
    open: page => scan(page),
    request: signIn,
    send: 'Sign In Jana Keller',
    next,
  },
  'signOutStudent: door': {
    who: 'parent2',
    async open(page) {
      await signJanaIn(page)
      await scan(page)
    },
    request: signOut,
    send: 'Sign Out Jana Keller',
    next,
  },
  validateQrCode: {
    who: 'parent2',
    at: '/my-child',
    request: 'POST /qr/validate',
    send: page => page.getByRole('link', { name: 'Sign In/Out' }).click(),
    isUnasked: true,
    isRepeatable: true,
  },
  generateQrCode: {
    who: 'admin',
    at: '/attendance/qr',
    open: page => press(page, 'Regenerate'),
    request: 'POST /qr/generate',
    send: yes,
    isRepeatable: true,
  },
}

export const screens: Screens = {
  attendance: { ...attendance, hasFrame: true },
  'attendance, children present': { ...attendance, open: page => press(page, /^\d+ nido$/) },
  'attendance, children absent': { ...attendance, open: page => press(page, /Didn’t sign in/) },
  'attendance, all children': { ...attendance, open: page => press(page, /Incoming/) },
  'door code': { who: 'admin', at: '/attendance/qr' },
  door: { who: 'parent2', at: '/door-access', open: page => scan(page) },
  'door by PIN': { at: '/pin-door-access', open: page => scan(page, '/pin-door-access?pin=0427') },
  kiosk: { who: 'security', at: '/pin-authentication-daily-attendance', open: typePin },
}

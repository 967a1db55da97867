import type { Page } from 'playwright-core'
import { askSchool } from '../../school.mts'
import { actAs, mailedLink, password, press, type Screens, seen, type Writes } from '../describe.mts'

const newPassword = { Password: 'Acorn!and!oak', 'Confirm Password': 'Acorn!and!oak' }

async function openResetLink(page: Page) {
  await page.goto('/forgot-password')
  await seen(page.getByRole('textbox', { name: 'Email' })).fill('parent@oakvane.test')
  await press(page, 'Get reset link')
  await page.getByText('A password reset link has been mailed to you').waitFor()
  await page.goto(await mailedLink(page))
  await page.getByRole('checkbox', { name: /I’ve read/ }).press('Space')
}

async function openInvitation(page: Page) {
  const user = {
    email: 'nele@oakvane.test',
    role_name: 'authorized_pickup',
    profile_attributes: { first_name: 'Nele', last_name: 'Brandt' },
  }
  await actAs(page, 'admin', admin => askSchool(admin, '/users/invitation', { user }))
  await page.goto(await mailedLink(page))
  await page.getByRole('checkbox', { name: /I’ve read/ }).press('Space')
}

export const writes: Writes = {
  dropSession: 'It forgets what this device has kept, and asks the school nothing.',
  userSignIn: {
    at: '/sign-in',
    fill: { Email: 'parent@oakvane.test', Password: password },
    request: 'POST /users/sign_in',
    send: 'Sign In',
    isSlight: true,
    isRepeatable: true,
  },
  userSignOut: {
    who: 'parent',
    open: page => page.getByTestId('profileMenu').click(),
    request: 'DELETE /users/sign_out',
    send: page => page.getByRole('menuitem', { name: 'Log out' }).click(),
  },
  loginWithPin: {
    at: '/pin-login',
    fill: { PIN: '0427' },
    isSlight: true,
    request: 'GET /authorized_pickups/*/valid_pickup',
    send: 'Sign In',
    // The door opens, and looks for its code.
    next: 'POST /qr/validate',
    isRepeatable: true,
  },
  userPasswordResetLink: {
    at: '/forgot-password',
    fill: { Email: 'parent@oakvane.test' },
    request: 'POST /users/password',
    send: 'Get reset link',
    isSlight: true,
    isRepeatable: true,
  },
  userPasswordReset: {
    open: openResetLink,
    fill: newPassword,
    isSlight: true,
    request: 'PUT /users/password',
    send: 'Next',
  },
  userAcceptInvitation: {
    open: openInvitation,
    fill: newPassword,
    isSlight: true,
    request: 'PUT /users/invitation',
    send: 'Next',
  },
}

export const screens: Screens = {
  'sign in': { at: '/sign-in' },
  'forgot password': { at: '/forgot-password' },
  'new password': { at: '/reset-password', open: openResetLink },
  'PIN of the door': { at: '/pin-login' },
}

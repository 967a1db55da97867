// What people do in the app, described for `npm run faults`, which lets everything go wrong on the way to the school.
//
// A new write takes a few lines in the file of its area in `areas`, or in a new file there. It is named after its
// endpoint in `src/core/api`; what follows a colon tells several screens apart that send the same one:
//
//   export const writes: Writes = {
//     changePassword: {
//       who: 'parent',
//       at: '/my-profile/…/quick-actions/change-password',
//       fill: { 'Current Password': password, 'New Password': 'Acorn!and!oak', 'Confirm new password': 'Acorn!and!oak' },
//       isSlight: true,
//       request: 'PUT /users/*/update_password',
//       send: 'Save',
//     },
//     'deleteUser: a pickup person': { who, at, open: page => press(page, 'Delete Hans Brunner'), request, send: yes },
//   }
//
// The form is also left half-filled in every way, and looked for again with `open`. So this one only opens it and can be
// done once more; what is chosen there, besides the texts, belongs to `enter`:
//
//     createLeave: { …, open: page => press(page, 'Sick Leave'), enter: page => pickDay(page, 'Start date', 2), fill, … },
//
// A new screen takes its address: `export const screens: Screens = { bills: { who: 'parent', at: '/my-bills' } }`.
// Then `npm run faults password`, and look at the pictures in `screenshots/faults`.
import type { Locator, Page } from 'playwright-core'
import { idOf } from '../../sandbox/seeds/ids.mts'
import { newContext, signIn } from '../school.mts'
import type { Deed } from './together.mts'

/** Where somebody stands. */
export type Place = {
  /** Who has signed in, as "parent" of parent@oakvane.test; nobody if left out. */
  who?: string
  /** The address; the start page if left out. */
  at?: string
  /** What else is to be done until everything is there. */
  open?: (page: Page) => Promise<unknown>
}

export type Screen = Place & {
  /** Also tries what the frame around all screens reads. */
  hasFrame?: true
}

export type Write = Place & {
  /** What else than texts is entered in what stands open by then: choices, days, people, further steps. */
  enter?: (page: Page) => Promise<unknown>
  /** Texts by the names of their fields. They are typed last, and have to outlive whatever goes wrong. */
  fill?: Record<string, string>
  /** Nobody is asked about it when they leave, and nobody finds it again: a password, the address to sign in with. */
  isSlight?: true
  /** The request that is meant, with * for each id. */
  request: string
  /** The button that sends it, in the dialog if one is open; or what else has to be done. */
  send: string | RegExp | ((page: Page) => Promise<unknown>)
  /** Nobody loses anything when the school does it twice, such as mailing a link. */
  isRepeatable?: true
  /** The app sends it by itself: nobody waits for it, and nobody is to hear that it failed. */
  isUnasked?: true
  /** What the app sends by itself once this one has been answered, or what it does at another press. */
  next?: string | string[]
  /**
   * For what others can change, too: another part of the record, which a colleague saves while somebody is at it. These
   * are texts of the same form by the names of their fields, or a deed such as `changing(address, event => …)`.
   */
  meanwhile?: Record<string, string> | Deed
  /** The success of a request that the app sends before this one, as it is told. */
  told?: string
}

/** Where a write can't be described, a sentence in its place says why. */
export type Writes = Record<string, Write | string>
export type Screens = Record<string, Screen>

export const password = 'Oakvane!2026'
export const personId = (who: string) => idOf(`${who}@oakvane.test`)
/** The address of a child of `parent`. */
export const childPage = (name: string) => `/my-child/${idOf(`${name} Brunner of parent@oakvane.test`)}`

/** The answer to "Are you sure?". */
export const yes = /^yes, i/i

/** Texts are whole names, patterns parts of them. */
const byName = (name: string | RegExp) => ({ name, exact: typeof name === 'string' })
/** Pages below the one in front stay in the document. */
export const seen = (found: Locator) => found.filter({ visible: true }).first()

export const field = (page: Page, name: string) => seen(page.getByRole('textbox', byName(name)))

export const dialogs = (page: Page) => page.locator('[role=dialog], [role=alertdialog]').filter({ visible: true })

/** Presses a button, in the dialog in front if there is one. */
export async function press(page: Page, name: string | RegExp) {
  const dialog = dialogs(page).last()
  const place = (await dialog.count()) > 0 ? dialog : page
  await seen(place.getByRole('button', byName(name))).click()
}

export async function pick(page: Page, field: string, option: string) {
  await seen(page.getByRole('combobox', { name: field })).press('Enter')
  await page.getByRole('option', { name: option, exact: true }).click()
}

export async function pickFromMenu(page: Page, menu: string | RegExp, entry: string) {
  await seen(page.getByRole('button', { name: menu })).click()
  await page.getByRole('menuitem', { name: entry }).click()
}

/** Chooses the day that lies so many days after the one on which the calendar opens. */
export async function pickDay(page: Page, field: string, daysOn: number) {
  await page.getByRole('combobox', { name: field, exact: true }).press('Enter')
  await page.getByRole('dialog', { name: field }).getByRole('gridcell').first().waitFor()
  for (let i = 0; i < daysOn; i++) await page.keyboard.press('ArrowRight')
  await page.keyboard.press('Enter')
  await press(page, 'OKAY')
}

/** Hands over a file where the page has "Choose file". */
export async function attach(page: Page) {
  await seen(page.getByText('Choose file')).click()
  const chooser = page.waitForEvent('filechooser')
  await press(page, 'Browse')
  await (await chooser).setFiles({ name: 'plan.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
}

/** Does something in the name of somebody else, in a browser of their own. */
export async function actAs<Result>(page: Page, who: string, deed: (page: Page) => Promise<Result>) {
  const baseURL = new URL(page.url()).origin
  const context = await newContext(page.context().browser()!, { baseURL, viewport: page.viewportSize() })
  const other = await context.newPage()
  await signIn(other, who)
  const result = await deed(other)
  await context.close()
  return result
}

/** Where the last mail of the school leads. */
export async function mailedLink(page: Page) {
  const mails: { text: string }[] = await (await page.request.get('/sandbox/mails')).json()
  return mails.at(-1)!.text
}

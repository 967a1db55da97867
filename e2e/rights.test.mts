/*
 * Checks that the app offers people what their rights allow and leaves out what the school would
 * refuse. The app learns the rights from the answer to access_matrices, and the stories catch that
 * answer to switch rights off, rewrite them or let the request fail. The server's own rights stay
 * as they are, so what is tested is what the app makes of the answer. openWithout does this for an
 * administrator, and the table of offers supplies it with rights and addresses.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { pick, press, seen } from './faults/describe.mts'
import { openBrowser, openSchool, signIn, site } from './school.mts'

openSchool()

/** Opens a page for an administrator who may do everything but one thing. */
async function openWithout(right: string | undefined, address: string) {
  const page = await openBrowser()
  // Laid before the sign-in, so that the app can't read the unaltered rights first.
  await page.route('**/access_matrices*', async route => {
    const text = await (await route.fetch()).text()
    // Works on the text and relies on enabled following name directly. With right undefined
    // nothing matches, and the administrator keeps everything.
    await route.fulfill({ body: text.replace(`"name":"${right}","enabled":true`, `"name":"${right}","enabled":false`) })
  })
  await signIn(page, 'admin')
  await page.goto(address)
  await page.getByRole('heading', { level: 1 }).first().waitFor()
  return page
}

const lena = idOf('Lena Brunner of parent@oakvane.test')
const mara = `/uam/parents/${idOf('parent@oakvane.test')}`
const bill = 'Actions for Ida Brunner, CHF 145.00, INV-102'
/**
 * Boxes that are shown but can't be ticked don't count as an offer, so a page may keep them when
 * the right is missing.
 */
const signing = (page: Page) => page.getByRole('checkbox', { name: /^Sign (in|out) /, disabled: false })

/** What the school would refuse without a right, where it is offered, and what stands there in any case. */
const offers: [right: string, address: string, offer: (page: Page) => ReturnType<Page['locator']>, besides: string][] =
  [
    ['lead.create', mara, page => page.getByRole('button', { name: 'Add Child' }), 'Children (4)'],
    ['school.student.view', mara, page => page.getByRole('link', { name: /^Lena Brunner/ }), 'Children (4)'],
    ['school.student.view', '/attendance', page => page.getByRole('link', { name: /^Lena Brunner/ }), 'Lena Brunner'],
    ['attendance.update', '/attendance', signing, 'Lena Brunner'],
    ['attendance.update', `/students/${lena}`, signing, 'Attendance'],
  ]

test('what needs no right is reached all the same', async () => {
  const bills = await openWithout('bill.invoice.view', '/billing')
  await press(bills, bill)
  // The whole menu is compared, so an entry for viewing the bill would fail here.
  assert.deepEqual(await bills.getByRole('menuitem').allInnerTexts(), ['Mark as Paid'])

  // Whoever looks after the leaves alone finds them behind the same link.
  const leaves = await openWithout('attendance.view', '/attendance')
  await leaves.waitForURL('**/attendance/leaves')
})

test('whoever only collects a child orders nothing for it, and finds none whom others collect', async () => {
  const page = await openBrowser()
  await signIn(page, 'pickup')
  await page.goto(`/my-child/${lena}/general`)
  // A sibling who must be there is awaited first; otherwise the count of 0 could come from a list
  // that hasn't loaded.
  await page.getByRole('link', { name: /^Nils Brunner/ }).waitFor()
  assert.equal(await page.getByRole('link', { name: /^Moritz Brunner/ }).count(), 0)

  await page.goto('/my-store/my-extra-day')
  await page.getByRole('link', { name: /^View All/ }).waitFor()
  assert.equal(await page.getByRole('button', { name: 'Pick A Date' }).count(), 0)

  await page.goto('/my-store/my-camp')
  await pick(page, 'Select your child', 'Lena Brunner')
  // This link leads to the camp, while the button counted below would place the order.
  await seen(page.getByRole('link', { name: /^Register/i })).click()
  await page.getByText('Seats').waitFor()
  assert.equal(await page.getByRole('button', { name: 'Register' }).count(), 0)
})

test('what the school would refuse to somebody isn’t offered', async () => {
  for (const [right, address, offer, besides] of offers) {
    // Each offer is first looked for with all rights. Without that round, a locator that matches
    // nothing would pass as a hidden offer.
    for (const missing of [undefined, right]) {
      const page = await openWithout(missing, address)
      if (address.startsWith('/students')) await page.getByRole('tab', { name: 'Attendance' }).click()
      // This text stands there with or without the right, so once it shows, a missing offer is
      // missing on purpose.
      await page.getByText(besides).first().waitFor()
      if (!missing) await offer(page).first().waitFor()
      else assert.equal(await offer(page).count(), 0, `${right} at ${address}`)
      // Closing the context ends the session and the route with it, before the next round signs in
      // afresh.
      await page.context().close()
    }
  }
})

test('rights that couldn’t be read are asked for until they are there, and nobody is refused meanwhile', async () => {
  const page = await openBrowser()
  const rights = '**/access_matrices*'
  await page.route(rights, route => route.fulfill({ status: 500, json: {} }))
  await signIn(page, 'superadmin')
  await page.goto('/calendar')
  await page.getByRole('heading', { name: 'Oops!' }).waitFor()

  // What the role alone opens stands, and goes on standing while the rail is completed.
  await page.getByRole('link', { name: 'Store' }).first().click()
  // A handle holds this very element, unlike a locator, which would find a replacement just as
  // well. If the page were built anew, isConnected would be false below.
  const title = await page.getByRole('heading', { name: 'Store', level: 1 }).elementHandle()
  const note = page.getByRole('button', { name: 'Some entries are missing. Try Again' })
  await note.waitFor()
  // From here on the rights can be read. Nobody presses Try Again, so the app has to ask again by
  // itself for the note to go.
  await page.unroute(rights)
  await note.waitFor({ state: 'detached' })
  assert.ok(await title!.evaluate(element => element.isConnected))
  await page.getByRole('link', { name: 'My Calendar' }).first().click()
  await page.getByRole('heading', { name: 'My Calendar' }).first().waitFor()
})

test('a teacher begins at a page that lets them in, whatever their rights', async () => {
  // The pattern says which rights are held: /./ fits every name that isn't empty, and /^$/ fits
  // none of them.
  const starts: [rights: RegExp | undefined, start: string, heading: string][] = [
    [/./, '/leads?view=tours', 'Leads'],
    [/^tour\./, '/leads?view=tours', 'Leads'],
    [/^attendance\./, '/attendance', 'Attendance'],
    [/^$/, '/store', 'Store'],
    // Unread rights.
    [undefined, '/leads?view=tours', 'Oops!'],
  ]
  for (const [held, start, heading] of starts) {
    const page = await openBrowser()
    await page.route('**/access_matrices*', async route => {
      if (!held) return route.fulfill({ status: 500, json: {} })
      const { permission_set: set } = await (await route.fetch()).json()
      // Sets every right, on or off, so the result doesn't depend on what the teacher holds in the
      // seeds.
      for (const { actions } of set.permissions) for (const action of actions) action.enabled = held.test(action.name)
      await route.fulfill({ json: { permission_set: set } })
    })
    await signIn(page, 'teacher')
    await page.getByRole('heading', { name: heading }).first().waitFor()
    // The heading is awaited first, as the address may still change until the first page stands.
    assert.equal(page.url(), site + start)
    await page.context().close()
  }
})

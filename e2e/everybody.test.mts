/*
 * Checks that the app can be used by people who listen, work by keyboard, let the device choose
 * the colours or have a narrow screen. The first tests visit pages by role and gather what axe,
 * findTwins and findUnseen object to. The others follow the focus with focusOn and what is
 * announced with hear, and look at autocomplete, moving pictures and the width of lists.
 */
import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { AxeResults } from 'axe-core'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { desk, hear, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const ida = idOf('Ida Brunner of parent@oakvane.test')

/** A page of each kind, by who is there. */
const pages = {
  nobody: ['/sign-in', '/onboarding/form', '/onboarding/form/parents/status'],
  parent: [`/my-child/${ida}`, `/my-child/${ida}/attendance`, '/my-bills', '/my-calendar', '/my-lounge', '/my-store'],
  superadmin: ['/attendance', '/leads', '/leads?view=tours', '/billing', '/meals', '/store', `/students/${ida}`],
}

// Makes one test for each key of pages. The key is also the name to sign in with, except for
// nobody, who stays signed out.
for (const [who, addresses] of Object.entries(pages)) {
  test(`pages of each kind can be seen and told apart by everybody: ${who}`, async () => {
    const page = await openBrowser(who === 'superadmin' ? desk : phone)
    if (who !== 'nobody') await signIn(page, who)
    // Read as text, because it has to be evaluated anew in each page: going to another address
    // throws away the scripts of the last one.
    const axe = await readFile('node_modules/axe-core/axe.min.js', 'utf8')
    const found: string[] = []
    for (const address of addresses) {
      await page.goto(address)
      await page.getByRole('heading', { level: 1 }).waitFor()
      // Waits until nothing is loading. A progress bar with a value is content and may stay. The
      // state hidden is also reached when there is no such element at all.
      await page
        .locator('[aria-busy=true], [role=progressbar]:not([aria-valuenow])')
        .first()
        .waitFor({ state: 'hidden' })
      await page.evaluate(axe)
      // Passed as a string, as axe exists in the page and not here. evaluate waits for the promise
      // that it gives back.
      const { violations }: AxeResults = await page.evaluate(`axe.run(document, {
        resultTypes: ['violations'],
        // It runs the lines of a card together, and then misses them in its name.
        rules: { 'label-content-name-mismatch': { enabled: false } },
      })`)
      // Lesser violations are left out, and each one is told with its first place only.
      for (const { id, impact, nodes } of violations)
        if (impact === 'serious' || impact === 'critical') found.push(`${address}: ${id} at ${nodes[0]?.html}`)
      // The function is sent to the page as text and runs there, so findTwins and findUnseen can
      // use nothing else from this module.
      found.push(...(await page.evaluate(findTwins)).map(name => `${address}: "${name}" is there more than once`))
      await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark' })
      const unseen = await page.evaluate(findUnseen)
      if (unseen[0])
        found.push(`${address}: in forced colours nobody sees ${unseen.length} things, such as ${unseen[0]}`)
      // Set back before the next address, or axe would judge its contrast in forced colours.
      await page.emulateMedia({ forcedColors: 'none', colorScheme: 'light' })
    }
    // Compared once after all addresses, so a failure lists everything that was found and not just
    // the first page.
    assert.deepEqual(found, [])
  })
}

/** Names of buttons that don't tell one row from another. Whoever copies the same number twice loses nothing. */
function findTwins() {
  const buttons = [...document.querySelectorAll('button')].filter(button => button.checkVisibility())
  const names = buttons.map(button => button.ariaLabel ?? button.textContent).filter(name => !name.startsWith('Copy '))
  // Keeps a name that has occurred earlier: of Edit, Save, Edit, Edit it returns Edit twice.
  // Buttons without a name are passed over here.
  return names.filter((name, i) => name && names.indexOf(name) < i)
}

/** Where the device chooses the colours: icons that keep their own, and what is chosen without a frame of its own. */
function findUnseen() {
  // An icon that follows the text has the stroke of its parent's colour. Any other stroke stays as
  // it is when the device changes the colours.
  const isOwn = (icon: Element) => getComputedStyle(icon).stroke !== getComputedStyle(icon.parentElement!).color
  // The frame is a solid border on ::after. It also needs a chosen element that isn't static, or
  // the frame would be placed by some ancestor instead.
  const isBare = (chosen: Element) =>
    getComputedStyle(chosen, '::after').borderTopStyle !== 'solid' || getComputedStyle(chosen).position === 'static'
  const chosen = '[aria-checked=true], [aria-pressed=true], [aria-selected=true], [aria-current=page]'
  return [
    ...[...document.querySelectorAll('svg[stroke]')].filter(isOwn),
    ...[...document.querySelectorAll(chosen)].filter(isBare),
  ].map(element => element.outerHTML.slice(0, 200))
}

/** Waits until the focus is on what has this role and begins with this name. */
const focusOn = (page: Page, role: 'heading' | 'link', name: string) =>
  page.getByRole(role, { name }).and(page.locator(':focus')).waitFor()

test('whoever listens to the app or works by keyboard goes on at the head of the page to which a link has led', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  // Enter instead of a click, since the focus after a way by keyboard is what counts here.
  await page.getByRole('link', { name: /Ida Brunner/ }).press('Enter')
  await focusOn(page, 'heading', 'Ida Brunner')
  await page.getByRole('link', { name: /Attendance/ }).press('Enter')
  await focusOn(page, 'heading', 'Ida Brunner, Attendance')

  const office = await openBrowser(desk)
  await signIn(office, 'teacher')
  await office.getByRole('link', { name: 'Attendance' }).press('Enter')
  // The focus stays on the rail, so the page has to say what it is.
  await hear(office, 'Attendance')
  await focusOn(office, 'link', 'Attendance')
  await office
    .getByRole('rowheader', { name: /^Ida Brunner/ })
    .getByRole('link')
    .press('Enter')
  await focusOn(office, 'heading', 'Ida Brunner')
  // On the way back the focus has to return to the link in the list, so that nobody starts again
  // at its top.
  await office.goBack()
  await focusOn(office, 'link', 'Ida Brunner')
})

test('whoever listens hears whose visit a row tells of, what is new, and that nothing was found', async () => {
  const office = await openBrowser(desk)
  await signIn(office, 'superadmin')
  // The rows begin with a date.
  await office.goto('/leads?view=tours')
  // The row is announced by its rowheader, so the family's name has to be in that cell although
  // another one comes first.
  await office.getByRole('rowheader', { name: /^Nora Sutter/ }).waitFor()

  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto('/my-lounge')
  await page.getByRole('searchbox').fill('dinosaur')
  await hear(page, 'No files found.')
  await page.getByRole('button', { name: /^Notifications/ }).click()
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /Unread/ })
    .first()
    .waitFor()
})

test('each step of a registration is told', async () => {
  const page = await openBrowser(phone)
  await page.goto('/onboarding/form')
  await page.getByRole('link', { name: /Parental/ }).press('Enter')
  await focusOn(page, 'heading', 'Please specify whether')
  await page.getByRole('button', { name: 'Continue' }).press('Enter')
  await focusOn(page, 'heading', 'Please provide us your name')
  const office = await openBrowser(desk)
  await signIn(office, 'admin')
  await office.goto('/leads/form/parents/add')
  // Their device may fill in what people are called themselves, and never what others are.
  for (const [form, filled] of [
    [page, 'given-name'],
    [office, 'off'],
  ] as const)
    assert.equal(await form.getByRole('textbox', { name: 'First name' }).getAttribute('autocomplete'), filled)
})

test('moving pictures stand still among others for whoever asks for less movement', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.goto('/my-lounge')
  // In the lounge the picture is a canvas, and an image with its name is awaited after its link
  // was followed.
  await page.locator('canvas[width="160"]').waitFor()
  await page.getByRole('link', { name: 'Wheels.gif' }).click()
  await page.getByRole('img', { name: 'Wheels.gif' }).waitFor()
})

test('a laptop has room for all columns of the lists with which the office spends its day', async () => {
  // With a scroll bar beside the page.
  const page = await openBrowser({ viewport: { width: 1366 - 15, height: 768 } })
  await signIn(page, 'superadmin')
  for (const address of ['/attendance', '/leads', '/leads?view=tours', '/billing', '/students', '/meals']) {
    await page.goto(address)
    const titles = page.getByRole('columnheader')
    await titles.first().waitFor()
    // The right edge of the last column tells for all: at x 1200 and 140 wide it ends at 1340,
    // which fits into 1351.
    const { x, width } = (await titles.last().boundingBox())!
    assert.ok(x + width < 1351, address)
  }
})

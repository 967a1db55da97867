/*
 * Plays the kiosk at a school's door, and the page where staff renew its QR code, in browser
 * pages. The openSchool callback signs in as two parents and keeps their PINs in the shared
 * `pins`, which the tests type at a kiosk signed in as security. A visitor types a PIN, submits
 * it, signs children in or out and confirms, and then the door code shows again, which the tests
 * take as the sign that the next person may begin. Waits for a request, an answer or a download
 * are set up before the act that causes it, or it could pass unheard.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { isOff, openBrowser, openSchool, phone, signIn } from './school.mts'

/**
 * Filled by the callback below, so tests must read it inside their bodies and not while the module
 * loads.
 */
const pins = { parent: '', parent2: '' }

openSchool(async () => {
  for (const name of ['parent', 'parent2'] as const) {
    const page = await openBrowser()
    const answer = page.waitForResponse('**/users/current')
    await signIn(page, name)
    pins[name] = (await (await answer).json()).user.profile.attendance_pin_code
    await page.context().close()
  }
})

/**
 * The exact match compares the whole name and its case; without it a short name such as “Confirm”
 * would also find longer names that contain it.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const doorCode = (page: Page) => page.getByRole('img', { name: 'QR code to scan at the door' })
/** The code as it is drawn: another code has another shape. */
const shapeOf = (page: Page) => doorCode(page).locator('path').getAttribute('d')
/**
 * The function runs in the browser and can't see variables from here, so the old shape goes in as
 * an argument. It keeps waiting while no path is drawn, and a null shape lets the first drawn path
 * count.
 */
const waitForOther = (page: Page, shape: string | null) =>
  page.waitForFunction(old => {
    const drawn = document.querySelector('[aria-label^="QR code"] path')?.getAttribute('d')
    return drawn && drawn !== old
  }, shape)
/**
 * The request goes out with the cookies of the page's context, so the answer is given to whoever
 * is signed in there.
 */
async function isValid(page: Page, code: string) {
  const headers = { 'X-TENANT-ID': 'oakvane' }
  const answer = await page.request.post('/api/v1/qr/validate', { headers, data: { code } })
  return (await answer.json()).valid
}

test('by keyboard: digits count at once, Enter submits, and the next person finds nothing', async () => {
  const page = await openBrowser({ viewport: { width: 1024, height: 768 } })
  await signIn(page, 'security')
  await doorCode(page).waitFor()
  await page.keyboard.type('000000')
  await page.keyboard.press('Enter')
  const refusal = page.getByRole('alert').filter({ hasText: 'This PIN is invalid' })
  await refusal.waitFor()
  // A refused PIN stays in the field: six digits, six dots.
  assert.equal(await page.getByText('•').count(), 6)
  // A trial click waits until the button could be clicked but doesn't click it, which shows that
  // nothing covers it while the security account stays signed in.
  await button(page, 'Log out').click({ trial: true })

  // A press beside the field takes the focus away.
  await page.getByText('Our mission').click()
  await page.keyboard.type(pins.parent2)
  // Typing alone takes the refusal away, as Enter comes after this wait. The six new digits also
  // replace the six zeros left there.
  await refusal.waitFor({ state: 'detached' })
  await page.keyboard.press('Enter')
  await button(page, 'Sign In Jana Keller').press('Enter')
  const changed = button(page, 'Sign Out Jana Keller')
  await changed.waitFor()
  let signOuts = 0
  page.on('request', request => {
    if (request.url().endsWith('/sign_out')) signOuts++
  })
  // Both the second of two presses and one on purpose find the focus still there, but only the latter counts.
  await page.keyboard.press('Enter')
  // The press just before came too soon after the first and must do nothing. The count of
  // sign-outs is read once the button is enabled again, so a request sent by that press would have
  // shown up as 1.
  await isOff(changed)
  await page.locator('[aria-label="Sign Out Jana Keller"][aria-disabled=false]').waitFor()
  assert.equal(signOuts, 0)
  // Pressed on the keyboard and not on a locator, so it reaches the button only if the focus has
  // stayed there through the change of its name.
  await page.keyboard.press('Enter')
  await button(page, 'Sign In Jana Keller').waitFor()
  await button(page, 'Confirm').press('Enter')

  await doorCode(page).waitFor()
  assert.equal(await page.getByText('•').count(), 0)
  assert.equal(await page.getByText('Jana').count(), 0)
  // Five of the six digits: a single digit left over from the last person would make six dots and
  // enable “Submit”.
  await page.keyboard.type(pins.parent2.slice(1))
  assert.equal(await page.getByText('•').count(), 5)
  await isOff(button(page, 'Submit'))
})

test('a whole PIN counts, whatever others have typed there and left', async () => {
  const page = await openBrowser({ viewport: { width: 1024, height: 768 } })
  await signIn(page, 'security')
  await doorCode(page).waitFor()
  // First a whole PIN is left and twelve digits are typed in a row, then three are left and nine
  // are typed. Both times the last six must count, and six dots show.
  for (const left of [pins.parent, '123']) {
    await page.keyboard.type(left)
    await page.keyboard.type(pins.parent2)
    assert.equal(await page.getByText('•').count(), 6)
    await page.keyboard.press('Enter')
    await button(page, 'Sign In Jana Keller').waitFor()
    assert.equal(await page.getByText('Lena Brunner').count(), 0)
    await button(page, 'Confirm').press('Enter')
    await doorCode(page).waitFor()
  }
})

test('whoever types over a PIN that waits for its answer gets the own children, and at once', async () => {
  const page = await openBrowser({ viewport: { width: 1024, height: 768 } })
  await signIn(page, 'security')
  await doorCode(page).waitFor()
  // The handler neither answers nor passes the request on, so it hangs until the page gives it up.
  // It serves one request, and the one for the second PIN reaches the school.
  await page.route('**/list_my_children?*', () => {}, { times: 1 })
  const sent = page.waitForRequest('**/list_my_children?*')
  await page.keyboard.type(pins.parent)
  await page.keyboard.press('Enter')
  const first = await sent
  // Then no answer can reach the page any more.
  const givenUp = page.waitForEvent('requestfailed', request => request === first)
  await page.keyboard.type(pins.parent2.slice(0, 3))
  // Awaited after three digits, so the new typing itself must cancel the old request, not the next
  // Enter. Cancelling isn't a failure to report, hence no alert below.
  await givenUp
  await page.keyboard.type(pins.parent2.slice(3))
  assert.equal(await page.getByRole('alert').count(), 0)
  await page.keyboard.press('Enter')
  await button(page, 'Sign In Jana Keller').waitFor()
})

test('“Confirm” waits until the school has answered, and whoever stands there reads what has failed', async () => {
  const page = await openBrowser({ viewport: { width: 1024, height: 768 } })
  await signIn(page, 'security')
  await doorCode(page).waitFor()
  await page.keyboard.type(pins.parent2)
  await page.keyboard.press('Enter')
  // Lets the test hold the answer back until it has seen “Confirm” busy; answered at once, that
  // state could pass unseen.
  const answer = Promise.withResolvers<void>()
  await page.route(
    '**/sign_in',
    async route => {
      await answer.promise
      await route.fulfill({ status: 422, json: { error: 'Not today.' } })
    },
    { times: 1 },
  )
  await button(page, 'Sign In Jana Keller').click()
  await button(page, 'Confirm').click()
  await button(page, 'Confirm').and(page.locator('[aria-busy=true]')).waitFor()
  answer.resolve()
  await page.getByRole('alert').filter({ hasText: 'Not today.' }).waitFor()

  // After the refusal the list is still open and the child is offered for signing in again. The
  // route was good for one request, so this one reaches the school.
  await button(page, 'Sign In Jana Keller').click()
  await button(page, 'Confirm').click()
  await doorCode(page).waitFor()
  await page.getByText('Child signed in successfully').waitFor()
})

test('by touch: children whose day can’t be read are offered again, and nothing is claimed about them', async () => {
  const page = await openBrowser({ ...phone, hasTouch: true, isMobile: true })
  await signIn(page, 'security')
  await doorCode(page).waitFor()
  // The text goes to whatever has the focus, so the field must be tapped before each insertText.
  await page.getByText('-', { exact: true }).first().tap()
  // As the keyboard on the screen does, which presses no key.
  await page.keyboard.insertText(pins.parent)
  await button(page, 'Submit').tap()
  await button(page, 'Sign In Lena Brunner').tap()
  await button(page, 'Sign Out Lena Brunner').waitFor()
  await page.getByText('The child is not scheduled').waitFor()
  await button(page, 'Confirm').tap()
  const outcome = page.getByText('Child signed in successfully')
  await doorCode(page).waitFor()
  assert.equal(await outcome.count(), 1, 'whoever has left the list at once still reads it')

  // An answer that names no children opens nothing, and the kiosk goes on.
  await page.route('**/list_my_children?*', route => route.fulfill({ json: {} }), { times: 1 })
  await page.getByText('-', { exact: true }).first().tap()
  await page.keyboard.insertText(pins.parent2)
  await button(page, 'Submit').tap()
  // The digits are still there after the empty answer, so a second tap sends the same PIN. Waiting
  // for aria-busy=false keeps it from falling into the first request.
  await button(page, 'Submit').and(page.locator('[aria-busy=false]')).tap()
  await button(page, 'Sign In Jana Keller').waitFor()
  assert.equal(await outcome.count(), 0, 'nobody reads what another family has done')
  await button(page, 'Confirm').tap()

  // What was read for the last person would show the children all the same.
  await page.route('**/all_child_attendance?*', route => route.abort())
  await page.getByText('-', { exact: true }).first().tap()
  await page.keyboard.insertText(pins.parent)
  await button(page, 'Submit').tap()
  await page.getByRole('heading', { name: 'Oops!' }).waitFor()
  assert.equal(await page.getByText(/Brunner|not scheduled/).count(), 0)
  // Lifted before “Try Again”, which would otherwise fail like the first attempt. Lena was signed
  // in earlier in this test, so her button then reads “Sign Out”.
  await page.unroute('**/all_child_attendance?*')
  await button(page, 'Try Again').tap()
  await button(page, 'Sign Out Lena Brunner').waitFor()
})

test('a renewed code replaces the old one, also at a kiosk that nobody has touched', async () => {
  const kiosk = await openBrowser()
  await signIn(kiosk, 'security')
  const staff = await openBrowser()
  const read = staff.waitForResponse('**/qr/active')
  await signIn(staff, 'admin')
  await staff.goto('/attendance/qr')
  const { code } = (await (await read).json()).qr
  const shape = await shapeOf(staff)
  assert.equal(await shapeOf(kiosk), shape)
  assert.equal(await isValid(staff, code), true)

  await button(staff, 'Regenerate').click()
  // “Regenerate” merely opens the question; the new code is asked for after the “Yes” below, so
  // listening from here is early enough.
  const renewed = staff.waitForResponse('**/qr/generate')
  await staff.getByRole('alertdialog').getByRole('button', { name: 'Yes, I’m Sure' }).click()
  const next = (await (await renewed).json()).qr.code
  await staff.getByRole('alertdialog').waitFor({ state: 'detached' })
  await waitForOther(staff, shape)
  assert.deepEqual([await isValid(staff, code), await isValid(staff, next)], [false, true])
  // The event is all that happens at the kiosk: no click, key or reload, and yet it must fetch and
  // draw the new code.
  await kiosk.evaluate(() => window.dispatchEvent(new Event('focus')))
  await waitForOther(kiosk, shape)

  // Codes hold signs that mean something else in an address.
  const file = staff.waitForEvent('download')
  await button(staff, 'Download').click()
  assert.equal((await file).suggestedFilename(), 'door-code.png')
})

test('who may only see the code can’t renew it', async () => {
  const page = await openBrowser()
  await signIn(page, 'teacher')
  await page.goto('/attendance/qr')
  // A count doesn't wait, so without this line zero buttons could just mean that the page wasn't
  // drawn yet.
  await doorCode(page).waitFor()
  assert.equal(await button(page, 'Regenerate').count(), 0)
})

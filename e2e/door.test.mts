import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { cameraArgs, holdUp } from './camera.mts'
import { askSchool, hear, openBrowser, openSchool, phone, signIn } from './school.mts'

let doorCode = ''
openSchool(readDoorCode, cameraArgs)

/** As the staff print it. */
async function readDoorCode() {
  const page = await openBrowser()
  await signIn(page, 'admin')
  doorCode = (await askSchool(page, '/qr/active')).qr.code
}

const withCamera = { ...phone, permissions: ['camera'] }
const toDoor = (page: Page) => page.getByRole('link', { name: 'Sign In/Out' }).click()
const scanner = (page: Page) => page.getByRole('heading', { name: 'Please scan' })
const list = (page: Page) => page.getByRole('heading', { name: 'Signing in your student' })
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })

/** Notes what is sent to addresses that end so. */
function listen(page: Page, ending: RegExp) {
  const sent: Record<string, unknown>[] = []
  page.on('request', request => {
    if (request.method() === 'POST' && ending.test(request.url())) sent.push(request.postDataJSON())
  })
  return sent
}

/** Puts the phone away, or takes it out again. */
const turn = (page: Page, visibility: 'hidden' | 'visible') =>
  page.evaluate(value => {
    Object.defineProperty(document, 'visibilityState', { value, configurable: true })
    document.dispatchEvent(new Event('visibilitychange'))
  }, visibility)

async function openDoor(person: string) {
  const page = await openBrowser(withCamera)
  await signIn(page, person)
  await toDoor(page)
  return page
}

test('a parent scans, presses once and is done, and the office sees it without a reload', async () => {
  const office = await openBrowser()
  await signIn(office, 'teacher')
  await office.getByRole('link', { name: 'Attendance' }).click()
  const count = async (figure: RegExp) => Number(/\d+/.exec(await office.getByText(figure).innerText())![0])
  const [present, absent] = [
    await count(/^Students signed in for today \(\d/),
    await count(/^Students absent today \(\d/),
  ]
  await office.getByRole('checkbox', { name: 'Sign in Jana Keller', checked: false }).waitFor()

  holdUp(doorCode)
  const page = await openDoor('parent2')
  const signs = listen(page, /sign_in$/)
  const scans = listen(page, /validate$/)
  await list(page).waitFor()
  await page.getByRole('link', { name: 'My Child' }).click()
  await page.getByRole('link', { name: 'Jana Keller' }).waitFor()
  assert.equal(await page.locator('video').count(), 0, 'the camera is off')
  await toDoor(page)
  await scanner(page).waitFor()

  await button(page, 'Sign In Jana Keller').dblclick()
  await page.getByText('Child signed in successfully').waitFor()
  await scanner(page).waitFor()
  assert.equal(signs.length, 1)
  assert.deepEqual(Object.keys(signs[0]!).sort(), ['date', 'user_id'])
  await office.getByRole('checkbox', { name: 'Sign in Jana Keller', checked: true }).waitFor()
  await office.getByText(`Students signed in for today (${present + 1})`).waitFor()
  await office.getByText(`Students absent today (${absent - 1})`).waitFor()
  // For a while the phone still points at the code with which its owner has just finished.
  await page.waitForFunction(() => (document.querySelector('video')?.currentTime ?? 0) > 0.5)
  assert.equal(scans.length, 2)
})

test('a refused sign-in keeps the list and tells why, and siblings don’t wait for one another', async () => {
  holdUp(doorCode)
  const page = await openDoor('parent')
  const signs = listen(page, /sign_in$/)
  const refusal = { status: 422, json: { error: 'Please bring Ida to the office.' } }
  await page.route('**/sign_in', route => route.fulfill(refusal), { times: 1 })
  await button(page, 'Sign In Ida Brunner').click()
  await page.getByRole('alert').filter({ hasText: 'Please bring Ida to the office.' }).waitFor()

  // The records that are read after Ida's sign-in come late, and know nothing yet of Moritz's.
  let deliver = () => {}
  const isDelivered = new Promise<void>(done => {
    deliver = done
  })
  const answered = new Promise<void>(done => {
    page.route(
      '**/all_child_attendance*',
      async route => {
        const response = await route.fetch()
        done()
        await isDelivered
        await route.fulfill({ response })
      },
      { times: 1 },
    )
  })
  await button(page, 'Sign In Ida Brunner').click()
  await answered
  // A second press, while the button is busy.
  await button(page, 'Sign In Ida Brunner').click({ force: true })
  const moritz = page.waitForResponse(/sign_in$/)
  await button(page, 'Sign In Moritz Brunner').click()
  await moritz
  await button(page, 'Sign In Moritz Brunner').click({ force: true })
  deliver()
  await button(page, 'Sign Out Ida Brunner').waitFor()
  await button(page, 'Sign Out Moritz Brunner').waitFor()
  assert.equal(signs.length, 3)
  await page.getByText('The child is not scheduled').waitFor()
})

test('a code that is no longer in use is asked about once, and the scanner takes the next one', async () => {
  holdUp('last year’s code')
  const page = await openBrowser(withCamera)
  const scans = listen(page, /validate$/)
  await page.route('**/qr/validate', async route => {
    holdUp(doorCode)
    await route.continue()
  })
  await signIn(page, 'pickup')
  await toDoor(page)
  await list(page).waitFor()
  assert.deepEqual(scans, [{ code: 'last year’s code' }, { code: doorCode }])
})

test('the holder of a PIN scans as well, and signs in with the PIN alone', async () => {
  holdUp(doorCode)
  const page = await openBrowser(withCamera)
  const signs = listen(page, /sign_in$/)
  await page.goto('/pin-door-access')
  await page.getByRole('textbox').waitFor()
  assert.equal(new URL(page.url()).pathname, '/pin-login')

  await page.goto('/pin-door-access?pin=0427')
  await button(page, 'Sign In Lena Brunner').click()
  await scanner(page).waitFor()
  assert.equal(signs[0]!.sign_in_code, '0427')
  assert.equal('user_id' in signs[0]!, false)
})

test('without a camera the door says so, and whom to call, until somebody returns who has allowed it', async () => {
  holdUp(doorCode)
  const page = await openBrowser(withCamera)
  await page.addInitScript(() => {
    navigator.mediaDevices.getUserMedia = async () => {
      throw new DOMException('Permission denied', 'NotAllowedError')
    }
  })
  await signIn(page, 'parent')
  await toDoor(page)
  const denied = page.getByRole('heading', { name: 'No access to camera' })
  await denied.waitFor()
  await hear(page, 'No access to camera')
  await button(page, 'Call the office: +41 44 555 00 00').waitFor()
  assert.equal(await scanner(page).count(), 0)

  // The browser's own way to the camera comes back.
  await page.evaluate(() => Reflect.deleteProperty(navigator.mediaDevices, 'getUserMedia'))
  await turn(page, 'hidden')
  await turn(page, 'visible')
  await list(page).waitFor()
  // Who has left the door can't sign anybody out from home.
  await turn(page, 'hidden')
  await list(page).waitFor({ state: 'detached' })
})

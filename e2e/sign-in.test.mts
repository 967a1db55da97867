import assert from 'node:assert/strict'
import { test } from 'node:test'
import { desk, fillSignIn, openBrowser, openSchool, phone, signIn, site } from './school.mts'

openSchool()

const homes: [name: string, wide: string, narrow: string][] = [
  ['parent', '/my-child', '/my-child'],
  ['parent2', '/my-child', '/my-child'],
  ['pickup', '/my-child', '/my-child'],
  ['teacher', '/leads?view=tours', '/get-web'],
  ['admin', '/uam', '/get-web'],
  ['superadmin', '/leads?view=leads', '/get-web'],
  ['security', '/pin-authentication-daily-attendance', '/pin-authentication-daily-attendance'],
]

for (const [name, wide, narrow] of homes) {
  test(`${name} signs in and arrives at ${wide}, with a phone at ${narrow}`, async () => {
    for (const [window, home] of [
      [desk, wide],
      [phone, narrow],
    ] as const) {
      const page = await openBrowser(window)
      await page.goto('/sign-in')
      await fillSignIn(page, `${name}@oakvane.test`)
      await page.waitForURL(site + home)
      await page.getByRole('heading', { level: 1 }).waitFor()
      await page.context().close()
    }
  })
}

test('a guest comes to rest on a page that says what is the matter, and can sign out', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'guest')
  await page.getByRole('heading', { name: 'Your account isn’t set up' }).waitFor()
  await page.getByRole('button', { name: 'Sign Out' }).click()
  await page.waitForURL('**/sign-in')
})

test('the sign-in names the school and proves a person; what follows carries the session as it was handed out', async () => {
  const page = await openBrowser()
  await page.addInitScript(() => localStorage.setItem('token', 'left over'))
  await page.goto('/sign-in')
  const sent = page.waitForRequest('**/users/sign_in')
  const answered = page.waitForResponse('**/users/sign_in')
  const next = page.waitForRequest('**/users/current')
  let attempts = 0
  page.on('request', request => {
    if (request.url().endsWith('/users/sign_in')) attempts += 1
  })
  const pressedAgain = Promise.withResolvers<void>()
  await page.route('**/users/sign_in', async route => {
    await pressedAgain.promise
    await route.continue()
  })
  await fillSignIn(page, 'parent@oakvane.test')
  // The button is at work by now and ignores whoever presses it again.
  await page.getByRole('button', { name: 'Sign In', exact: true }).dispatchEvent('click')
  pressedAgain.resolve()

  const headers = await (await sent).allHeaders()
  assert.equal(headers['x-tenant-id'], 'oakvane')
  assert.equal(headers.authorization, undefined)
  const body = (await sent).postDataJSON()
  assert.equal(body.user.email, 'parent@oakvane.test')
  assert.ok(body.recaptcha_token)
  const token = await (await answered).headerValue('authorization')
  assert.ok(token)
  assert.equal(await (await next).headerValue('authorization'), token)
  assert.equal(attempts, 1)
})

const failures = [
  [{ status: 401, json: { error: { message: 'Wrong' } } }, 'Wrong'],
  [{ status: 500, json: {} }, 'Server Under Maintenance'],
  [{ status: 502, contentType: 'text/html', body: '<h1>Bad gateway</h1>' }, 'Server Under'],
  [undefined, 'Server Under Maintenance'],
] as const

test('whatever goes wrong at signing in is told, and the next try works', async () => {
  const page = await openBrowser(phone)
  await page.goto('/sign-in')
  for (const [answer, message] of failures) {
    await page.route('**/users/sign_in', route => (answer ? route.fulfill(answer) : route.abort()))
    await fillSignIn(page, 'parent@oakvane.test')
    const notice = page.getByRole('alert').filter({ hasText: message })
    await notice.waitFor()
    await notice.getByRole('button').click()
    await notice.waitFor({ state: 'detached' })
    await page.unroute('**/users/sign_in')
  }
  await page.getByRole('button', { name: 'Sign In', exact: true }).press('Enter')
  await page.waitForURL('**/my-child')
  assert.equal(await page.getByRole('alert').count(), 0, 'what went wrong before is over')
})

test('a start without the school’s presentation or without an answer about the session offers another try', async () => {
  const page = await openBrowser(phone)
  await page.route('**/manifest', route => route.fulfill({ status: 500, json: {} }))
  // Screens that are just opening ask once more by themselves.
  await page.goto('/', { waitUntil: 'networkidle' })
  const retry = page.getByRole('button', { name: 'Try Again' })
  await retry.waitFor()
  await page.route('**/manifest', route => route.fulfill({ json: {} }))
  await retry.click()
  await retry.and(page.locator('[aria-busy=false]')).waitFor()
  // A school that names no colours is shown in those of the app.
  await page.route('**/manifest', async route => {
    const response = await route.fetch()
    const { theme: _, ...json } = await response.json()
    await route.fulfill({ response, json })
  })
  await retry.click()
  await fillSignIn(page, 'parent@oakvane.test')
  await page.waitForURL('**/my-child')

  await page.route('**/authenticated', route => route.abort())
  await page.reload({ waitUntil: 'networkidle' })
  await retry.waitFor()
  await page.unroute('**/authenticated')
  await retry.click()
  await page.getByRole('heading', { name: 'My Child' }).waitFor()

  // A session that the school chokes on must not keep anybody out for good.
  await page.route('**/authenticated', route => route.fulfill({ status: 500, json: {} }))
  await page.reload({ waitUntil: 'networkidle' })
  await page.getByRole('button', { name: 'Sign In Anew' }).click()
  await page.getByRole('heading', { name: 'Sign in to your account' }).waitFor()
})

test('the form is usable by keyboard, and says what is missing', async () => {
  const page = await openBrowser()
  await page.goto('/sign-in')
  const email = page.getByRole('textbox', { name: 'Email' })
  await email.focus()
  await page.keyboard.type('parent@oakvane')
  await page.keyboard.press('Enter')
  await page.getByText('The email format is invalid').waitFor()
  await page.getByText('This field is required').waitFor()
  assert.equal(await email.getAttribute('aria-invalid'), 'true')

  await page.keyboard.type('.test')
  await page.keyboard.press('Tab')
  await page.keyboard.type('Oakvane!2026')
  await page.keyboard.press('Tab')
  await page.keyboard.press('Space')
  assert.notEqual(await page.locator('#password').getAttribute('type'), 'password', 'the eye shows the password')
  await page.locator('#password').press('Enter')
  await page.waitForURL('**/my-child')
})

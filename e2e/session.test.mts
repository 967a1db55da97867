import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, fillSignIn, openBrowser, openSchool, phone, signIn, site } from './school.mts'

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
  await fillSignIn(page, 'parent@oakvane.test')
  // The button is at work by now and ignores whoever presses it again.
  await page.getByRole('button', { name: 'Sign In', exact: true }).dispatchEvent('click')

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

test('signing out and in as another person shows nothing of the first', async () => {
  const page = await openBrowser()
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  await page.goto('/my-profile')
  await page.waitForURL(/my-profile\/\w+$/)
  const profile = page.url()
  // The school lets the session go, and fails at what comes after that.
  await page.route('**/users/sign_out', async route => {
    await route.fetch()
    await route.fulfill({ status: 500, json: {} })
  })
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await page.waitForURL('**/sign-in')

  const read: Promise<{ user: { profile: { first_name: string } } }>[] = []
  page.on('response', answer => {
    if (answer.url().endsWith('/users/current')) read.push(answer.json())
  })
  await fillSignIn(page, 'parent2@oakvane.test')
  await page.waitForURL('**/my-child')
  // What hasn't been read yet is lost with the page.
  await Promise.all(read)
  await page.goto('/my-profile')
  await page.waitForURL(/my-profile\/\w+$/)
  assert.notEqual(page.url(), profile)
  const names = (await Promise.all(read)).map(({ user }) => user.profile.first_name)
  assert.ok(names.length > 0 && names.every(name => name === 'Jonas'))
})

/** What everybody goes through at a computer that the whole school uses. */
async function visit(page: Page, name: string) {
  await fillSignIn(page, `${name}@oakvane.test`)
  await page.waitForURL(site + homes.find(([other]) => other === name)![1])
  await page.getByRole('heading', { level: 1 }).waitFor()
  await page.waitForLoadState('networkidle')
}

async function logOut(page: Page) {
  const menu = page.getByTestId('profileMenu')
  if (await menu.count()) await menu.click()
  await page.getByText('Log out').click()
  await page.waitForURL('**/sign-in')
}

async function weigh(page: Page) {
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('HeapProfiler.collectGarbage')
  return (await devTools.send('Runtime.getHeapUsage')).usedSize / 1e6
}

test('ten people at one computer find one area each, as fresh and as quick as the first did', async () => {
  const page = await openBrowser()
  const asked: string[] = []
  page.on('request', request => {
    const { pathname } = new URL(request.url())
    if (pathname.startsWith('/api/')) asked.push(`${request.method()} ${pathname}`)
  })
  const people = ['superadmin', 'parent', 'security', 'admin', 'teacher']
  const visits: { requests: string[]; weight: number }[] = []
  await page.goto('/sign-in')
  for (const name of [...people, ...people, 'superadmin']) {
    asked.length = 0
    await visit(page, name)
    visits.push({ requests: asked.toSorted(), weight: await weigh(page) })
    assert.equal(await page.locator('[id=page]').count(), name === 'security' ? 0 : 1, name)
    if (visits.length <= 10) await logOut(page)
  }
  const [, , , , , second, , , , , last] = visits
  assert.deepEqual(last!.requests, second!.requests)
  assert.ok(last!.weight < second!.weight + 1.5, `${second!.weight} MB have become ${last!.weight} MB`)

  // The office's morning.
  await page.getByRole('button', { name: 'New Lead' }).click()
  await page.getByRole('dialog').waitFor()
  assert.equal(await page.getByRole('dialog').count(), 1)
  await page.keyboard.press('Escape')
  await page.getByRole('link', { name: 'My School' }).first().click()
  const search = page.getByPlaceholder(/search/i)
  await search.fill('Mia')
  await page.getByText(/^1-(\d) of \1 Items$/).waitFor()
  await page.getByRole('link', { name: 'Mia Weber' }).click()
  await page.getByRole('heading', { name: 'Mia Weber' }).waitFor()
  await page.goBack()
  await page.getByText(/^1-(\d) of \1 Items$/).waitFor()
  assert.equal(await search.inputValue(), 'Mia')
})

/** As when the school lets a session go while its owner is at work. */
async function endSession(page: Page) {
  await askSchool(page, '/users/sign_out', undefined, 'DELETE')
}

/** Somebody is told that the session is over, and signs in from there. */
async function signInAgain(page: Page, name: string) {
  await page.getByText('You are not signed in.').waitFor()
  await page.getByRole('button', { name: 'Sign In' }).click()
  await fillSignIn(page, `${name}@oakvane.test`)
}

test('what was typed when the session ended waits for the same person, and “Log out” asks before it goes', async () => {
  const page = await openBrowser()
  await signIn(page, 'superadmin')
  const group = `/groups/${idOf('room Acorn, by reference')}`
  await page.goto(group)
  const name = page.getByRole('textbox', { name: 'Group Name' })
  await name.fill('Red Acorn')
  await endSession(page)
  await page.getByRole('button', { name: 'Save' }).click()
  await signInAgain(page, 'superadmin')
  await page.waitForURL(site + group)
  assert.equal(await name.inputValue(), 'Red Acorn')
  await page.getByText('What you typed earlier is still here').waitFor()

  // A panel has it when it is opened again.
  await page.getByRole('link', { name: 'My Calendar' }).click()
  await page.getByRole('button', { name: 'Add Event', exact: true }).click()
  const event = page.getByRole('textbox', { name: 'Event Name' })
  await event.fill('Outing')
  await endSession(page)
  await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await signInAgain(page, 'superadmin')
  await page.getByRole('button', { name: 'Add Event', exact: true }).click()
  assert.equal(await event.inputValue(), 'Outing')
  // Closed by its owner it is given up.
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click()

  const question = page.getByRole('alertdialog', { name: 'Log out without saving?' })
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await question.getByRole('button', { name: 'no, go back' }).click()
  await page.goBack()
  assert.equal(await name.inputValue(), 'Red Acorn')
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await question.getByRole('button', { name: 'Discard Changes' }).click()
  await fillSignIn(page, 'superadmin@oakvane.test')
  await page.getByRole('link', { name: 'My School' }).waitFor()
  await page.goBack()
  assert.equal(await name.inputValue(), 'Acorn')
})

test('the browser asks before a reload takes what somebody has entered, and for nothing else', async () => {
  const page = await openBrowser()
  const questions: string[] = []
  page.on('dialog', async dialog => {
    questions.push(dialog.type())
    await dialog.accept()
  })
  await page.goto('/sign-in')
  await page.getByRole('textbox', { name: 'Email' }).fill('superadmin@oakvane.test')
  await page.reload()
  await signIn(page, 'superadmin')
  await page.goto(`/groups/${idOf('room Acorn, by reference')}`)
  const name = page.getByRole('textbox', { name: 'Group Name' })
  await name.click()
  await page.reload()
  assert.deepEqual(questions, [])
  await name.fill('Red Acorn')
  await page.reload()
  assert.deepEqual(questions, ['beforeunload'])
  await name.fill('Red Acorn')
  await page.evaluate(() => {
    const mail = Object.assign(document.createElement('a'), { href: 'mailto:office@oakvane.test' })
    document.getElementById('page')!.append(mail)
    mail.click()
  })
  assert.deepEqual(questions, ['beforeunload'])
})

const failures = [
  [{ status: 401, json: { error: { message: 'Wrong' } } }, 'Wrong'],
  [{ status: 500, json: {} }, 'Server Under Maintenance'],
  [{ status: 502, contentType: 'text/html', body: '<h1>Bad gateway</h1>' }, 'Server Under'],
  [undefined, 'Failed to sign in. Please check'],
] as const

test('whatever goes wrong at signing in is told, and the next try works', async () => {
  const page = await openBrowser(phone)
  await page.goto('/sign-in')
  for (const [answer, message] of failures) {
    await page.route('**/users/sign_in', route => (answer ? route.fulfill(answer) : route.abort()))
    await fillSignIn(page, 'parent@oakvane.test')
    await page.getByRole('alert').filter({ hasText: message }).last().waitFor()
    await page.unroute('**/users/sign_in')
  }
  // The focus is still on the button.
  await page.keyboard.press('Enter')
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

test('a page comes by itself when the line drops for a moment, and can be tried again after longer', async () => {
  const page = await openBrowser(phone)
  const openLink = async () => {
    await page.getByRole('link', { name: 'Forgot Password?' }).click()
    return page.getByRole('heading', { name: 'Forgot Password' })
  }
  await page.goto('/sign-in')
  await page.getByRole('link', { name: 'Forgot Password?' }).waitFor()
  await page.route('**/*.js', route => route.abort(), { times: 2 })
  await (await openLink()).waitFor()
  assert.equal(await page.getByText('Oops!').count(), 0)

  await page.goto('/sign-in')
  await page.getByRole('link', { name: 'Forgot Password?' }).waitFor()
  await page.route('**/*.js', route => route.abort())
  const heading = await openLink()
  const retry = page.getByRole('button', { name: 'Try Again' })
  await retry.waitFor()
  await page.unroute('**/*.js')
  await retry.click()
  await heading.waitFor()
})

async function openPasswords(page: Page) {
  await page.goto('/my-profile')
  await page.waitForURL(/my-profile\/\w+$/)
  await page.goto(`${page.url()}/quick-actions/change-password`)
  return page.getByRole('textbox', { name: 'Current Password' })
}

test('a lost connection is told above everything, and leaves page, dialog and typed text as they are', async () => {
  for (const window of [phone, desk]) {
    const page = await openBrowser(window)
    await signIn(page, 'parent')
    await page.getByRole('heading', { name: 'My Child' }).waitFor()
    const current = await openPasswords(page)
    await current.fill('half typ')
    const address = page.url()

    await page.context().setOffline(true)
    const notice = page.getByRole('alertdialog', { name: 'No Internet Connection' })
    await notice.waitFor()
    await page.keyboard.press('Escape')
    await notice.waitFor()
    await page.context().setOffline(false)
    await notice.waitFor({ state: 'detached' })
    await page.keyboard.type('ed')
    assert.equal(await current.inputValue(), 'half typed')
    assert.equal(page.url(), address)

    await page.getByTestId('notificationIcon').click()
    const panel = page.getByRole('dialog', { name: 'Notifications' })
    await panel.waitFor()
    await page.context().setOffline(true)
    await notice.waitFor()
    await page.context().setOffline(false)
    await notice.waitFor({ state: 'detached' })
    await panel.waitFor()
  }
})

test('what couldn’t be read without a connection is read when it returns', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.getByRole('heading', { name: 'My Child' }).waitFor()
  await page.route('**/bills*', route => route.abort())
  await page.getByRole('tab', { name: 'Billing' }).click()
  await page.getByText('Oops').first().waitFor()
  await page.context().setOffline(true)
  await page.unroute('**/bills*')
  await page.context().setOffline(false)
  await page.getByText('Oops').first().waitFor({ state: 'detached' })
})

test('a second window changes who is signed in, and the first follows', async () => {
  const first = await openBrowser(desk)
  await signIn(first, 'parent')
  await first.getByRole('button', { name: 'Mara Brunner' }).waitFor()
  const second = await first.context().newPage()
  second.setDefaultTimeout(40_000)

  // The same person keeps what stands there.
  const current = await openPasswords(first)
  await current.fill('half typed')
  await signIn(second, 'parent')
  await second.getByRole('button', { name: 'Mara Brunner' }).waitFor()
  await first.waitForTimeout(500)
  assert.equal(await current.inputValue(), 'half typed')

  await signIn(second, 'parent2')
  await first.getByRole('button', { name: /^Jonas/ }).waitFor()
  await first.getByText('Somebody else has signed in to this browser').waitFor()
  await first.waitForURL('**/my-child')
  assert.equal(await first.getByText('Mara').count(), 0)

  await second.getByRole('button', { name: /^Jonas/ }).click()
  await second.getByRole('menuitem', { name: 'Log out' }).click()
  await first.getByText('You are not signed in.').first().waitFor()
})

test('storage that holds rubbish is as good as none', async () => {
  const page = await openBrowser()
  await page.addInitScript(() => {
    if (!sessionStorage.getItem('begun')) {
      localStorage.setItem('token', 'rub\u0007bish')
      localStorage.setItem('persist:root', '{"leadForm":')
    }
    sessionStorage.setItem('begun', 'yes')
  })
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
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

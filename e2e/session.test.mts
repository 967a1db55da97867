/*
 * Plays stories about sessions in a real browser: signing in and out, changing people, several
 * windows, lost connections and broken storage. The hooks that openSchool registers put the school
 * back before each test, so a story relies on nothing that an earlier one has changed. A story
 * opens its own browser with openBrowser and enters by signIn, which stores a token past the form,
 * or by fillSignIn, which uses the form. Further windows come from the same context and so share
 * its storage. Where the order of answers matters, a route holds them back until the story lets
 * them go.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { idOf } from '../sandbox/seeds/ids.mts'
import { askSchool, desk, fillSignIn, openBrowser, openSchool, phone, signIn, site } from './school.mts'

// It has to stand outside the tests, as it registers the hooks that start the school and the
// browser before the first of them. `site` is empty until then, so it may be read only within a
// running test.
openSchool()

test('signing out and in as another person shows nothing of the first', async () => {
  const page = await openBrowser()
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
  await page.goto('/my-profile')
  await page.waitForURL(/my-profile\/\w+$/)
  // The address ends in something of the person's own, so it is kept to be compared with the one
  // that the next person is led to.
  const profile = page.url()
  // The school lets the session go, and fails at what comes after that.
  await page.route('**/users/sign_out', async route => {
    await route.fetch()
    await route.fulfill({ status: 500, json: {} })
  })
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await page.waitForURL('**/sign-in')

  // It begins after the first person has left, so that only answers for the second are collected.
  // Promises are kept instead of bodies, as the listener can't wait; they are awaited once before
  // the page is left, and again for what has been added since.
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
  // The length is checked as well because `every` is true for an empty list.
  assert.ok(names.length > 0 && names.every(name => name === 'Jonas'))
})

test('whoever signs out is gone at once, and for good when the line is back, also after a reload', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.getByText('Lena Brunner').waitFor()
  // Only these two addresses are cut off. The rest of the app still loads, even on the reload
  // further down, so what is seen is the app's own answer to a sign-out that can't get through.
  const isCut = /users\/sign_out|authenticated/
  await page.route(isCut, route => route.abort())
  let attempts = 0
  page.on('request', request => {
    if (request.url().endsWith('/sign_out')) attempts += 1
  })
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await page.getByRole('heading', { name: 'Signing out' }).waitFor()
  assert.doesNotMatch(await page.locator('body').innerText(), /Brunner|Mara/)
  await page.goBack()
  // The request event comes for aborted requests, too. The first attempt belongs to the click;
  // waiting for a second shows that the app tries again by itself, and the names have to stay away
  // after that as well.
  while (attempts < 2) await page.waitForTimeout(100)
  assert.doesNotMatch(await page.locator('body').innerText(), /Brunner|Mara/)

  await page.reload()
  await page.getByRole('heading', { name: 'We can’t reach the school' }).waitFor()
  // It would only forget the session here, and leave it open at the school.
  assert.equal(await page.getByRole('button', { name: 'Sign In Anew' }).count(), 0)
  // Nothing is pressed from here on: the page has to notice by itself that the line is back, and
  // finish the sign-out that was begun before the reload.
  await page.unroute(isCut)
  await page.getByText('Signed out successfully').waitFor()
  await page.getByRole('heading', { name: 'Sign in to your account' }).waitFor()
})

test('a window that is still open finishes a “Log out”, and offers a way out when the school fails at it', async () => {
  const page = await openBrowser(phone)
  await signIn(page, 'parent')
  await page.getByText('Lena Brunner').waitFor()
  // Both windows are opened while the first is signed in and share its storage. `other` shows the
  // child already, whereas `last` stays blank until the sign-out has begun to fail.
  const [other, last] = [await page.context().newPage(), await page.context().newPage()]
  await other.goto('/my-child')
  await other.getByText('Lena Brunner').waitFor()
  // One route serves all windows of the context and reads this flag anew at each request. At first
  // the request is aborted, as without a line; later the school answers with 500. The button to
  // sign in anew may be offered only in the second case.
  let isFailing = false
  await page.context().route('**/users/sign_out', route => (isFailing ? route.fulfill({ status: 500 }) : route.abort()))
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await page.getByRole('heading', { name: 'Signing out' }).waitFor()
  assert.equal(await page.getByRole('button', { name: 'Sign In Anew' }).count(), 0)
  isFailing = true
  // The window in which “Log out” was pressed goes before it has succeeded, so the sign-out is
  // left to the others. The flag is set first, so that their attempts meet the 500.
  await page.close()
  await other.getByRole('heading', { name: 'Signing out' }).waitFor()
  assert.doesNotMatch(await other.locator('body').innerText(), /Brunner|Mara/)

  await last.goto('/onboarding')
  await other.getByRole('button', { name: 'Sign In Anew' }).waitFor()
  // It is pressed in one window only, and both have to arrive at the sign-in page.
  await last.getByRole('button', { name: 'Sign In Anew' }).click()
  for (const window of [other, last]) await window.getByRole('heading', { name: 'Sign in to your account' }).waitFor()
  await page.context().unroute('**/users/sign_out')
  await fillSignIn(last, 'parent2@oakvane.test')
  await last.getByRole('link', { name: 'Jana Keller' }).waitFor()
})

test('two windows agree on whoever has signed in last, though the school names nobody for a while', async () => {
  const first = await openBrowser()
  const second = await first.context().newPage()
  // A promise that is resolved from outside holds back every answer about the current person. Both
  // windows have thus signed in before either learns who is there. The `catch` is for requests
  // whose page has gone on before they are released.
  const { promise: isTime, resolve: answer } = Promise.withResolvers<void>()
  const current = '**/users/current'
  await first.context().route(current, route => isTime.then(() => route.continue()).catch(() => {}))
  for (const window of [first, second]) await window.goto('/sign-in')
  for (const [window, name] of [
    [first, 'parent'],
    [second, 'parent2'],
  ] as const) {
    // The wait begins before the form is sent, or a quick request could be missed. Awaiting it in
    // each round fixes the order: 'parent' has signed in and asked before 'parent2' starts.
    const asked = window.waitForRequest(current)
    await fillSignIn(window, `${name}@oakvane.test`)
    await asked
  }
  answer()
  await first.getByText('Somebody has signed in to this browser meanwhile').waitFor()
  // This is the child of 'parent2', who came last, and so the first window has to change over as
  // well.
  for (const window of [first, second]) await window.getByRole('link', { name: 'Jana Keller' }).waitFor()
})

test('“Log out” asks for what is half-filled in another window, too', async () => {
  const first = await openBrowser()
  await signIn(first, 'superadmin')
  await first.goto(`/groups/${idOf('room Acorn, by reference')}`)
  await first.getByRole('textbox', { name: 'Group Name' }).fill('Red Acorn')
  const second = await first.context().newPage()
  await second.goto('/groups')
  await second.getByTestId('profileMenu').click()
  await second.getByRole('menuitem', { name: 'Log out' }).click()
  const question = second.getByRole('alertdialog', { name: 'Log out without saving what stands in another window?' })
  await question.getByRole('button', { name: 'Discard Changes' }).click()
  await second.getByRole('heading', { name: 'Sign in to your account' }).waitFor()
  // The browser doesn't ask once more.
  await first.getByText('You are not signed in.').waitFor()
})

test('whoever leaves the sign-in page, or types on, has given up signing in, and finds the button free', async () => {
  const page = await openBrowser(phone)
  const { promise: isTime, resolve: answer } = Promise.withResolvers<void>()
  // Held are only the first two attempts, by 'parent' and 'parent3'. The third, by 'parent2' at
  // the end, goes straight through.
  await page.route('**/users/sign_in', route => isTime.then(() => route.continue()).catch(() => {}), { times: 2 })
  await page.goto('/sign-in')
  // The second round types over the first while that is still unanswered. The click in fillSignIn
  // waits for an enabled button, so the round succeeds only if typing has freed it.
  for (const name of ['parent', 'parent3']) {
    const sent = page.waitForRequest('**/users/sign_in')
    await fillSignIn(page, `${name}@oakvane.test`)
    await sent
  }
  await page.getByRole('link', { name: 'Forgot Password?' }).click()
  await page.getByRole('heading', { name: 'Forgot Password' }).waitFor()
  answer()
  // The released answers need time to arrive. The heading is looked for again only afterwards, as
  // a late success could have led away from this page.
  await page.waitForLoadState('networkidle')
  await page.getByRole('heading', { name: 'Forgot Password' }).waitFor()
  await page.goBack()
  await fillSignIn(page, 'parent2@oakvane.test')
  await page.getByRole('link', { name: 'Jana Keller' }).waitFor()
})

/** What everybody goes through at a computer that the whole school uses. */
async function visit(page: Page, name: string, home: string) {
  await fillSignIn(page, `${name}@oakvane.test`)
  await page.waitForURL(site + home)
  await page.getByRole('heading', { level: 1 }).waitFor()
  // Callers list the requests of a visit and weigh the page right after it, so nothing may be
  // under way any more.
  await page.waitForLoadState('networkidle')
}

/**
 * Where there is no profile menu, “Log out” is expected on the page itself. `count` doesn't wait,
 * so the page has to be there already when this is called, or the menu would be overlooked.
 */
async function logOut(page: Page) {
  const menu = page.getByTestId('profileMenu')
  if (await menu.count()) await menu.click()
  await page.getByText('Log out').click()
  await page.waitForURL('**/sign-in')
}

/**
 * Megabytes of script memory in use. Garbage is collected first, so that only what the page still
 * holds is counted: 25,000,000 bytes give 25.
 */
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
  const people = [
    ['superadmin', '/leads?view=leads'],
    ['parent', '/my-child'],
    ['security', '/pin-authentication-daily-attendance'],
    ['admin', '/uam'],
    ['teacher', '/leads?view=tours'],
  ] as const
  const visits: { requests: string[]; weight: number }[] = []
  await page.goto('/sign-in')
  // Eleven visits: all five people twice, then the first once more. The list of requests is
  // emptied in place because the listener writes to that same array, and each visit keeps a sorted
  // copy, as the order of requests may vary.
  for (const [name, home] of [...people, ...people, people[0]]) {
    asked.length = 0
    await visit(page, name, home)
    visits.push({ requests: asked.toSorted(), weight: await weigh(page) })
    // The page for 'security' has no such element; for the others a second one would be an area
    // left behind by somebody before.
    assert.equal(await page.locator('[id=page]').count(), name === 'security' ? 0 : 1, name)
    // The eleventh visit isn't ended, since the office's morning below goes on in it.
    if (visits.length <= 10) await logOut(page)
  }
  // These are the visits at index 5 and 10, both by 'superadmin' with all five people's sign-outs
  // in between. They have to ask for exactly the same, and the later may weigh less than 1.5 MB
  // more.
  const [, , , , , second, , , , , last] = visits
  assert.deepEqual(last!.requests, second!.requests)
  assert.ok(last!.weight < second!.weight + 1.5, `${second!.weight} MB have become ${last!.weight} MB`)

  // The office's morning.
  await page.getByRole('button', { name: 'New Lead' }).click()
  await page.getByRole('dialog').waitFor()
  assert.equal(await page.getByRole('dialog').count(), 1)
  await page.keyboard.press('Escape')
  await page.getByRole('link', { name: 'My School' }).first().click()
  const search = page.getByPlaceholder('Search for student')
  await search.fill('Mia')
  // The `\1` repeats the digit before it, so "1-3 of 3 Items" fits and "1-10 of 25 Items" doesn't.
  // It waits until the search has narrowed the list to a single page of at most nine.
  await page.getByText(/^1-(\d) of \1 Items$/).waitFor()
  await page.getByRole('link', { name: 'Mia Weber' }).click()
  await page.getByRole('heading', { name: 'Mia Weber' }).waitFor()
  await page.goBack()
  await page.getByText(/^1-(\d) of \1 Items$/).waitFor()
  assert.equal(await search.inputValue(), 'Mia')
})

/** As when the school lets a session go while its owner is at work. */
async function endSession(page: Page) {
  // This goes past the app with the page's own token, which stays in its storage. The page learns
  // that the session is over only when it next asks the school. The method is given because
  // without data it would be GET.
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
  // A locator is looked up anew at each use, so this one serves through all the sign-ins and ways
  // back below.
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
  // Nothing is saved this time. The event stands for somebody returning to the window, which has
  // to be enough for the app to find the session ended.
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
  // Refusing to log out must have kept the draft, so it still stands on the page of the group.
  await page.goBack()
  assert.equal(await name.inputValue(), 'Red Acorn')
  await page.getByTestId('profileMenu').click()
  await page.getByRole('menuitem', { name: 'Log out' }).click()
  await question.getByRole('button', { name: 'Discard Changes' }).click()
  await fillSignIn(page, 'superadmin@oakvane.test')
  await page.getByRole('link', { name: 'My School' }).waitFor()
  await page.goBack()
  // The same person sees the name from the school again: the draft was discarded, and the earlier
  // “Save” had met an ended session and changed nothing.
  assert.equal(await name.inputValue(), 'Acorn')
})

test('the way back leads nobody to what the last person has looked at', async () => {
  const page = await openBrowser()
  await signIn(page, 'parent')
  await page.getByRole('link', { name: 'Lena Brunner' }).click()
  await page.waitForURL(/my-child\/\w/)
  await page.goto('/my-bills')
  await page.getByRole('heading', { name: 'My Bills' }).waitFor()
  await logOut(page)
  await page.goBack()
  await signInAgain(page, 'parent2')
  await page.getByRole('link', { name: 'Jana Keller' }).click()
  await page.waitForURL(/my-child\/\w/)

  // The bills, the child and the list of the first, all from within the second’s visit, and then out of the app.
  for (let i = 0; i < 3; i++) {
    await page.goBack()
    await page.waitForURL('**/my-child')
    await page.getByRole('link', { name: 'Jana Keller' }).waitFor()
  }
  // This is where signIn had stored the token before it opened the app, so it lies just before the
  // app's first page in the history.
  await page.goBack()
  await page.waitForURL('**/favicon.svg')
})

test('the browser asks before a reload takes what somebody has entered, and for nothing else', async () => {
  const page = await openBrowser()
  const questions: string[] = []
  // With a listener in place the page stands still until the dialog is answered. Accepting lets
  // the reload go ahead.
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
  // Chromium asks on leaving only once somebody has used the page. After this click a missing
  // question means that the app had no reason for one.
  await name.click()
  await page.reload()
  assert.deepEqual(questions, [])
  await name.fill('Red Acorn')
  await page.reload()
  assert.deepEqual(questions, ['beforeunload'])
  await name.fill('Red Acorn')
  // A mail link doesn't take the page away, so there is no question although the field has just
  // been filled again. The list keeps its one entry from the reload.
  await page.evaluate(() => {
    const mail = Object.assign(document.createElement('a'), { href: 'mailto:office@oakvane.test' })
    document.getElementById('page')!.append(mail)
    mail.click()
  })
  assert.deepEqual(questions, ['beforeunload'])
})

test('a page comes by itself when the line drops for a moment, and can be tried again after longer', async () => {
  const page = await openBrowser(phone)
  // What comes back is a locator that hasn't been waited for, so the second half can press “Try
  // Again” before it expects the heading.
  const openLink = async () => {
    await page.getByRole('link', { name: 'Forgot Password?' }).click()
    return page.getByRole('heading', { name: 'Forgot Password' })
  }
  await page.goto('/sign-in')
  await page.getByRole('link', { name: 'Forgot Password?' }).waitFor()
  // The link has been waited for, so the sign-in page's start isn't disturbed. Two requests for
  // scripts fail and the next one passes, which the app has to bridge without showing an error.
  await page.route('**/*.js', route => route.abort(), { times: 2 })
  await (await openLink()).waitFor()
  assert.equal(await page.getByText('Oops!').count(), 0)

  await page.goto('/sign-in')
  await page.getByRole('link', { name: 'Forgot Password?' }).waitFor()
  // Without a limit each attempt fails until the route is removed, so the app has to give up and
  // offer the button.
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
  // The plain address leads on to one with the person's own id, and the address of the form can be
  // built only from that.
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
    // Escape may close neither the notice nor the dialog beneath it.
    await page.keyboard.press('Escape')
    await notice.waitFor()
    await page.context().setOffline(false)
    await notice.waitFor({ state: 'detached' })
    // The keys go to whatever has the focus. 'half typ' becomes 'half typed' only if the focus has
    // returned to the field, with the cursor at its end.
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
  await page.getByRole('link', { name: 'Billing' }).click()
  await page.getByText('Oops').first().waitFor()
  await page.context().setOffline(true)
  // The route is removed while the browser is still offline, so that the reading set off by the
  // return of the connection can succeed. Nobody presses anything for it.
  await page.unroute('**/bills*')
  await page.context().setOffline(false)
  await page.getByText('Oops').first().waitFor({ state: 'detached' })
})

test('a second window changes who is signed in, and the first follows', async () => {
  const first = await openBrowser(desk)
  await signIn(first, 'parent')
  await first.getByRole('button', { name: 'Mara Brunner' }).waitFor()
  const second = await first.context().newPage()
  // openBrowser sets a longer patience for the pages it opens; this one comes straight from the
  // context and needs its own.
  second.setDefaultTimeout(40_000)

  // The same person keeps what stands there.
  const current = await openPasswords(first)
  await current.fill('half typed')
  await signIn(second, 'parent')
  await second.getByRole('button', { name: 'Mara Brunner' }).waitFor()
  // That nothing happens can't be waited for, so the first window gets half a second in which it
  // could wrongly drop the text.
  await first.waitForTimeout(500)
  assert.equal(await current.inputValue(), 'half typed')

  await signIn(second, 'parent2')
  await first.getByRole('button', { name: /^Jonas/ }).waitFor()
  await first.getByText('Somebody else has signed in to this browser').waitFor()
  await first.waitForURL('**/my-child')
  assert.equal(await first.getByText('Mara').count(), 0)

  // Nor does the next person take over the page that this one leaves behind.
  await first.goto('/my-profile')
  await first.waitForURL(/my-profile\/\w+$/)
  await second.getByRole('button', { name: /^Jonas/ }).click()
  await second.getByRole('menuitem', { name: 'Log out' }).click()
  await first.getByText('You are not signed in.').first().waitFor()
  await fillSignIn(second, 'parent@oakvane.test')
  // The first window was on the profile of 'parent2' when that session ended. The next person has
  // to arrive at their own start instead.
  await first.waitForURL('**/my-child')
})

test('whoever signs in again in one window finds the other as it was, though a “Log out” there ends late', async () => {
  const first = await openBrowser()
  await signIn(first, 'superadmin')
  await first.goto(`/groups/${idOf('room Acorn, by reference')}`)
  const name = first.getByRole('textbox', { name: 'Group Name' })
  await name.fill('Red Acorn')
  const second = await first.context().newPage()
  await second.goto('/groups')
  await second.getByTestId('profileMenu').waitFor()
  await endSession(first)
  // Both windows find out that the session is over before anybody signs in again. Then only the
  // second is used, and the first has to return with its draft by itself.
  for (const page of [first, second]) await page.evaluate(() => window.dispatchEvent(new Event('focus')))
  await first.getByText('You are not signed in.').waitFor()
  await signInAgain(second, 'superadmin')
  await name.waitFor()
  assert.equal(await name.inputValue(), 'Red Acorn')

  const { promise: isTime, resolve: answer } = Promise.withResolvers<void>()
  // The school ends the session at once, but the first window hears of it only when the story says
  // so. Somebody can therefore sign in elsewhere while its “Log out” still seems to be running.
  await first.route('**/users/sign_out', async route => {
    const response = await route.fetch()
    await isTime
    await route.fulfill({ response })
  })
  // It doesn’t learn either who has signed in since.
  await first.route('**/users/current', route => isTime.then(() => route.continue()).catch(() => {}))
  await first.getByTestId('profileMenu').click()
  await first.getByRole('menuitem', { name: 'Log out' }).click()
  await first.getByRole('button', { name: 'Discard Changes' }).click()
  await first.getByRole('heading', { name: 'Signing out' }).waitFor()
  await second.evaluate(() => window.dispatchEvent(new Event('focus')))
  await signInAgain(second, 'parent')
  await second.getByRole('link', { name: 'Lena Brunner' }).waitFor()
  // Only now does the old sign-out end in the first window. It has to take up the new session, and
  // the reload of the second shows that it hasn't cleared the token they share.
  answer()
  await first.getByRole('link', { name: 'Lena Brunner' }).waitFor()
  await second.reload()
  await second.getByRole('link', { name: 'Lena Brunner' }).waitFor()
})

test('storage that holds rubbish is as good as none', async () => {
  const page = await openBrowser()
  await page.addInitScript(() => {
    // The script runs at every load, before the page's own. The mark in `sessionStorage` limits
    // the rubbish to the first one; otherwise it would overwrite the token that signIn stores
    // before it opens the app.
    if (!sessionStorage.getItem('begun')) {
      localStorage.setItem('token', 'rub\u0007bish')
      localStorage.setItem('persist:root', '{"leadForm":')
    }
    sessionStorage.setItem('begun', 'yes')
  })
  await signIn(page, 'parent')
  await page.waitForURL('**/my-child')
})

test('a browser that lets the page store nothing signs its people in and out all the same', async () => {
  const page = await openBrowser()
  await page.addInitScript(() => {
    // As a getter this throws as soon as the property is read, not only when something is stored.
    const refuse = () => {
      throw new DOMException('The operation is insecure.', 'SecurityError')
    }
    for (const name of ['localStorage', 'sessionStorage', 'indexedDB', 'caches'])
      Object.defineProperty(window, name, { get: refuse })
    // An arrow function can't be called with `new`, so opening a channel throws as well, though
    // with a TypeError.
    Object.assign(window, { BroadcastChannel: refuse })
  })
  await page.goto('/sign-in')
  // The form is used here because signIn writes to `localStorage`, which would throw. The session
  // has to live in the page's memory, so nothing reloads it between the visits.
  await visit(page, 'parent', '/my-child')
  await logOut(page)
  await visit(page, 'parent2', '/my-child')
})

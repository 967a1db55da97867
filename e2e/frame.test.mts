import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { desk, openBrowser, openSchool, phone, signIn } from './school.mts'

openSchool()

const parentTabs = ['Billing', 'My Calendar', 'My Child', 'Sign In/Out', 'Lounge', 'Store']
const pickupTabs = ['My Child', 'Sign In/Out', 'Lounge']

for (const [name, expected] of [
  ['parent', parentTabs],
  ['pickup', pickupTabs],
] as const) {
  test(`a ${name} has the tabs ${expected.join(', ')}`, async () => {
    const page = await openBrowser(phone)
    await signIn(page, name)
    const tabs = page.getByRole('navigation').getByRole('link')
    await tabs.first().waitFor()
    assert.deepEqual(
      (await tabs.allInnerTexts()).map(text => text.trim()),
      expected,
    )
    // Whoever has the focus there by chance keeps what is half-filled.
    await tabs.first().press('ArrowRight')
    assert.equal(new URL(page.url()).pathname, '/my-child')
  })
}

test('an app that is too old is of no use until it is updated', async () => {
  const page = await openBrowser(phone)
  await page.route('**/versions/app_versions', route =>
    route.fulfill({ json: { versions: { android_latest_major: 59 } } }),
  )
  await signIn(page, 'parent')
  const dialog = page.getByRole('alertdialog', { name: 'There are new changes in the app' })
  await dialog.waitFor()
  await page.keyboard.press('Escape')
  await page.mouse.click(10, 200)
  await dialog.getByRole('button', { name: 'Update App' }).waitFor()
})

test('the rail leads a teacher to what the rights allow, and opens to names by keyboard', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'teacher')
  const rail = page.getByRole('navigation', { name: 'Main' })
  await rail.getByRole('link', { name: 'Attendance' }).waitFor()
  assert.equal(await rail.getByRole('link', { name: 'UAM' }).count(), 0)
  await rail.getByRole('button', { name: 'Show the names' }).press('Enter')
  await rail.getByRole('link', { name: 'Groups' }).click()
  await page.waitForURL('**/groups')
  assert.match(await page.getByRole('banner').innerText(), /^Groups/)

  // An entry whose page is in front leaves it as it is, and nothing more to go back through.
  await page.goto('/leads?view=leads&query=Mia')
  await rail.getByRole('link', { name: 'Leads' }).click()
  await rail.getByRole('link', { name: 'Lounge' }).click()
  await page.waitForURL('**/lounge?*')
  await page.goBack()
  await page.waitForURL('**/leads?view=leads&query=Mia')
})

test('on a tablet held upright the names lie above the page until a teacher has chosen', async () => {
  const page = await openBrowser({ viewport: { width: 768, height: 1024 }, hasTouch: true })
  await signIn(page, 'teacher')
  const rail = page.getByRole('navigation', { name: 'Main' })
  await rail.getByRole('link', { name: 'Attendance' }).tap()
  await page.waitForURL('**/attendance')
  const groups = rail.getByRole('link', { name: 'Groups' })
  await page.touchscreen.tap(30, 900)
  await groups.tap()
  await page.waitForURL('**/groups')
  await groups.waitFor({ state: 'detached' })

  // By keyboard the way to the page leads past the rail.
  await page.reload()
  await rail.getByRole('link', { name: 'Attendance' }).waitFor()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await page.locator('main:focus').waitFor()
})

test('a teacher with weak sight enlarges the page and goes on working', async () => {
  const enlarged = { width: 384, height: 512 }
  const page = await openBrowser({ viewport: { width: 768, height: 1024 }, hasTouch: true })
  await signIn(page, 'teacher')
  await page.getByRole('navigation', { name: 'Main' }).getByRole('link', { name: 'Attendance' }).tap()
  // As in browsers whose screen shrinks with the window.
  await page.setViewportSize(enlarged)
  await page.getByRole('checkbox', { name: 'Sign in Jana Keller' }).tap()
  await page.getByRole('dialog').getByRole('button', { name: 'Sign In' }).tap()
  await page.getByRole('checkbox', { name: 'Sign in Jana Keller', checked: true }).waitFor()
  await page.reload()
  await page.getByRole('checkbox', { name: 'Sign in Jana Keller', checked: true }).waitFor()

  // In most browsers it doesn't, and a new tab may be enlarged from the start.
  const office = await openBrowser({ viewport: enlarged, screen: { width: 768, height: 1024 }, hasTouch: true })
  await signIn(office, 'admin')
  await office.waitForURL('**/uam')
  await office.goto('/attendance/schedule-requests')
  await office.getByRole('button', { name: 'Approve the change for Flavia Tschudi' }).tap()
  await office.getByRole('dialog').getByRole('button', { name: 'Approve' }).tap()
  await office.getByText('has been submitted successfully').waitFor()
})

test('the bell tells what is new without a reload, also after going elsewhere and back', async () => {
  const page = await openBrowser(desk)
  const isListening = page.waitForEvent('websocket').then(channel => channel.waitForEvent('framesent'))
  await signIn(page, 'parent')
  await isListening
  const bell = page.getByTestId('notificationIcon')
  await page.getByRole('button', { name: 'Notifications, 20 Unread' }).waitFor()

  const tell = async (change: string, expected: string) => {
    // Another of the parent's devices marks a notice, and the school tells all of them.
    await page.evaluate(change)
    await page.getByRole('button', { name: `Notifications, ${expected} Unread` }).waitFor()
  }
  const markFirst = `fetch('/api/v1/notifications/my_notifications?per_page=50&filter={"read":false}', { headers: headers() })
    .then(answer => answer.json())
    .then(({ notifications: [first] }) => fetch('/api/v1/notifications/' + first.notification_id + '/mark_as_read', { method: 'PUT', headers: headers() }))
    function headers() { return { 'X-TENANT-ID': 'oakvane', Authorization: localStorage.getItem('token') } }`
  await tell(markFirst, '19')
  await page.getByRole('link', { name: 'Lounge' }).click()
  await page.waitForURL('**/my-lounge?*')
  await tell(markFirst, '18')

  await bell.click()
  const panel = page.getByRole('dialog', { name: 'Notifications' })
  const notices = panel.getByRole('button', { name: /ago/ })
  await notices.first().waitFor()
  assert.equal(await notices.count(), 15)
  for (const expected of [30, 45, 46]) {
    await notices.last().scrollIntoViewIfNeeded()
    await panel
      .getByRole('button', { name: /ago/ })
      .nth(expected - 1)
      .waitFor()
  }
  const texts = await notices.allInnerTexts()
  assert.equal(texts.length, 46, 'every notice once')

  // What comes while somebody reads the later ones stands at the top the next time.
  await page.route(/my_notifications.*[?&]page=1&/, async route => {
    const answer = await (await route.fetch()).json()
    const latest = { ...answer.notifications[0], notification_id: 'latest', body: 'The bus is late.' }
    await route.fulfill({ json: { ...answer, notifications: [latest, ...answer.notifications] } })
  })
  const { promise: isClosed, resolve: answer } = Promise.withResolvers<void>()
  await page.route(/my_notifications.*[?&]page=4&/, route => isClosed.then(() => route.continue()))
  const isAsked = page.waitForRequest(/my_notifications/)
  await page.evaluate(() =>
    fetch('/sandbox/broadcast', { method: 'POST', body: '{"channel":"UserNotificationChannel","message":{}}' }),
  )
  await isAsked
  await page.keyboard.press('Escape')
  await panel.waitFor({ state: 'detached' })
  answer()
  await bell.click()
  await notices.first().getByText('The bus is late.').waitFor()
  await page.unrouteAll()

  // The list has to begin anew, as its later pages keep what they showed as unread.
  const fromTheTop = page.waitForResponse(/my_notifications.*[?&]page=1&/)
  await panel.getByRole('button', { name: 'Mark all as read' }).click()
  await fromTheTop
  await panel.getByRole('button', { name: 'Mark all as read', disabled: true }).waitFor()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Notifications, 0 Unread' }).waitFor()
})

test('a message covers neither the way back nor the notices nor the account', async () => {
  for (const width of [390, 700, 1440]) {
    const page = await openBrowser({ viewport: { width, height: 844 } })
    await signIn(page, 'parent')
    await page.goto('/my-bills')
    await page.route('**/create_download', route => route.fulfill({ status: 500, json: {} }))
    await page
      .getByRole('button', { name: /^Download Invoice/ })
      .first()
      .click()
    const message = page.getByRole('alert').filter({ hasText: 'Server Under Maintenance' })
    const { y: top } = (await message.boundingBox())!
    const bar = (await page.getByRole('banner').boundingBox())!
    assert.ok(top >= bar.y + bar.height, `${width} pixels`)
    await page.context().close()
  }
})

/** Gives a page the bars that phones and tablets draw over the edges of the app. */
async function drawBars(page: Page, right: number, bottom: number) {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { right, bottom } })
}

test('whatever is pressed on a page keeps clear of the device’s own bars, and colours go on below them', async () => {
  const sideways = await openBrowser({ viewport: { width: 844, height: 390 }, hasTouch: true })
  await drawBars(sideways, 48, 20)
  await signIn(sideways, 'parent')
  const edges = async (part: Locator) => {
    const { x, y, width, height } = (await part.boundingBox())!
    return [x + width, y + height]
  }
  const account = sideways.getByRole('button', { name: 'Mara, your account' })
  await account.click()
  const [right] = await edges(sideways.getByRole('menuitem', { name: 'Log out' }))
  assert.ok(right! <= 844 - 48)
  await sideways.keyboard.press('Escape')
  const tabs = sideways.getByRole('navigation')
  assert.deepEqual(await edges(tabs), [844, 390])
  const [lastRight, lastBottom] = await edges(tabs.getByRole('link').last())
  // There is no second gap: below the tabs is nothing but the device’s bar.
  assert.deepEqual([lastRight, lastBottom], [844 - 48, 390 - 20])
  assert.equal((await edges(sideways.getByRole('banner')))[0], 844)

  await sideways.goto('/my-lounge')
  await sideways.getByRole('link', { name: 'Puddles.jpg' }).click()
  const photo = sideways.getByRole('img', { name: 'Puddles.jpg' })
  await photo.waitFor()
  assert.deepEqual(await edges(photo), [844, 390])
  assert.equal((await edges(sideways.getByRole('button', { name: 'Next' })))[0], 844 - 48 - 16)

  const tablet = await openBrowser({ viewport: { width: 768, height: 1024 }, hasTouch: true })
  await drawBars(tablet, 0, 48)
  await signIn(tablet, 'admin')
  await tablet.goto('/uam/parents')
  const next = tablet.getByRole('button', { name: 'Next page' })
  await next.scrollIntoViewIfNeeded()
  assert.ok((await edges(next))[1]! <= 1024 - 48)
  assert.equal((await edges(tablet.getByRole('navigation', { name: 'Main' })))[1], 1024)
})

test('more than 500 unread notices are "500+"', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'superadmin')
  await page.getByRole('button', { name: 'Notifications, 500+ Unread' }).waitFor()
})

test('a notice opens its page at once, and is marked meanwhile', async () => {
  const page = await openBrowser(desk)
  await signIn(page, 'parent')
  await page.getByRole('button', { name: 'Notifications, 20 Unread' }).click()
  // The school hears of it as late as the page is there.
  await page.route('**/mark_as_read', async route => {
    await page.waitForURL('**/my-bills')
    await route.continue()
  })
  await page
    .getByText(/^The bill for \w+ is ready/)
    .first()
    .click()
  await page.getByRole('button', { name: 'Notifications, 19 Unread' }).waitFor()
})

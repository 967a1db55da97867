import { type ChildProcess, execFileSync } from 'node:child_process'
import { after, afterEach, before, beforeEach, type TestContext } from 'node:test'
import { setTimeout as sleep } from 'node:timers/promises'
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  chromium,
  type Locator,
  type Page,
} from 'playwright-core'
import { moveClock, shift } from '../sandbox/clock.mts'
import { today } from '../sandbox/days.mts'
import { startSchool } from './startSchool.mts'

const password = 'Oakvane!2026'

let school: ChildProcess | undefined
let browser: Browser | undefined
/** Where the school of this test file answers. */
export let site = ''

// The browser's library listens to these, too, and would let the process go on.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(1))

/** What the story that is being played has opened itself. */
let opened: BrowserContext[] = []

/**
 * Starts a school and a browser for the tests of one file, and then whatever they share. Each test finds the school as
 * it was at first. With SITE set they play with the app that is served there, such as that of `npm run dev`.
 */
export function openSchool(prepare?: () => Promise<void>, browserArgs: string[] = []) {
  before(async () => {
    ;({ site, school } = await startSchool(process.env.SITE))
    browser = await chromium.launch({ executablePath: findChromium(), args: ['--disable-gpu', ...browserArgs] })
    await prepare?.()
  })
  beforeEach(async () => {
    opened = []
    await fetch(`${site}/sandbox/reset`, { method: 'POST' })
  })
  afterEach(async test => {
    // Node's types don't name it yet.
    const { name, passed } = test as TestContext & { passed: boolean }
    if (!passed) await takePictures(name)
    for (const context of opened) await context.close()
  })
  after(async () => {
    await browser?.close()
    school?.kill()
  })
}

/** Shows in `screenshots` what was on each page when a test failed. */
async function takePictures(test: string) {
  const pages = browser!.contexts().flatMap(context => context.pages())
  const name = test.replace(/[^\w]+/g, '-')
  for (const [i, page] of pages.entries())
    await page.screenshot({ path: `screenshots/${name}-${i + 1}.png`, timeout: 10_000 }).catch(() => {})
}

function findChromium() {
  return process.env.CHROMIUM ?? execFileSync('node', ['tools/chromium.mjs'], { encoding: 'utf8' }).trim()
}

export const phone = { viewport: { width: 390, height: 844 } }
export const desk = { viewport: { width: 1440, height: 900 } }

/** A browser that lives at the same time as the school. */
export async function newContext(browser: Browser, options: BrowserContextOptions) {
  const context = await browser.newContext({ reducedMotion: 'reduce', ...options })
  if (shift) await context.addInitScript(moveClock, shift)
  return context
}

/** A person's own browser, with nothing stored. */
export async function openBrowser(options: BrowserContextOptions = desk) {
  const context = await newContext(browser!, { baseURL: site, ...options })
  opened.push(context)
  const page = await context.newPage()
  // What comes late on a busy machine is no fault.
  page.setDefaultTimeout(60_000)
  return page
}

/** Opens a section of the gallery. */
export async function openSection(section: string, options?: BrowserContextOptions) {
  const page = await openBrowser(options)
  await page.goto(`/gallery?section=${section}`)
  await page.getByRole('heading', { level: 1 }).first().waitFor()
  return page
}

/** Opens the app for somebody who signed in earlier. How signing in goes is the sign-in page's own story. */
export async function signIn(page: Page, name: string) {
  const { request } = page.context()
  const captcha = await (await request.get('/sandbox/captcha?action=signIn')).text()
  const answer = await request.post('/api/v1/users/sign_in', {
    headers: { 'X-TENANT-ID': 'oakvane' },
    data: {
      user: { email: `${name}@oakvane.test`, password },
      recaptcha_token: /postMessage\('([^']+)'/.exec(captcha)![1],
    },
  })
  // Any page of the site will do to leave the session where the app looks for it.
  await page.goto('/favicon.svg')
  await page.evaluate(token => localStorage.setItem('token', token), answer.headers().authorization!)
  // What follows waits for what it needs, or opens another page at once.
  await page.goto('/', { waitUntil: 'commit' })
}

/** Goes to a page as a link does, without loading the app anew: the way back stays within it. */
export const goTo = (page: Page, address: string) =>
  page.evaluate(address => {
    history.pushState(null, '', address)
    dispatchEvent(new PopStateEvent('popstate'))
  }, address)

/** Loads the page anew, and stays when the browser asks, as it has to. */
export async function stayOnReload(page: Page) {
  const asked = page.waitForEvent('dialog')
  void page.evaluate(() => location.reload())
  await (await asked).dismiss()
}

/** Has the school say no to whatever is written at an address, until it is no longer routed. */
export const refuseWrites = (page: Page, address: string) =>
  page.route(address, route =>
    route.request().method() === 'GET'
      ? route.fallback()
      : route.fulfill({ status: 422, json: { error: 'Not today.' } }),
  )

/** Waits until something can’t be pressed: a form checks itself once it is there. */
export const isOff = (target: Locator) => target.and(target.page().locator(':disabled, [aria-disabled=true]')).waitFor()

/** How many records the list on a page has over all its pages, as its pager tells: "1-10 of 25 Items". */
export async function readTotal(page: Page) {
  await page.locator('[aria-busy=true]').waitFor({ state: 'detached' })
  const pager = await page.getByText(/^\d+-\d+ of \d+/).innerText()
  return Number(/of (\d+)/.exec(pager)![1])
}

/** Asks the school as the person who is signed in on a page, past all screens. */
export async function askSchool(page: Page, path: string, data?: object, method = data ? 'POST' : 'GET') {
  const authorization = await page.evaluate(() => localStorage.getItem('token')!)
  const headers = { 'X-TENANT-ID': 'oakvane', authorization }
  const answer = await page.request.fetch(`/api/v1${path}`, { method, headers, data })
  return answer.json()
}

/** Somebody who asks the school past all screens, and hears a refusal as its text. */
export async function openLine(name: string) {
  const page = await openBrowser()
  await signIn(page, name)
  return async (request: string, data?: object) => {
    const [method, path] = request.split(' ') as [string, string]
    const answer = await askSchool(page, path, data, method)
    return answer.error?.message ?? answer
  }
}

/** The same for somebody without an account. */
export async function askAsNobody(request: string, data?: object) {
  const [method, path] = request.split(' ') as [string, string]
  const headers = { 'X-TENANT-ID': 'oakvane', 'Content-Type': 'application/json' }
  const answer = await (await fetch(`${site}/api/v1${path}`, { method, headers, body: JSON.stringify(data) })).json()
  return answer.error?.message ?? answer
}

/** What shows the school that somebody is a person; it serves once. */
export async function newToken(action: string) {
  const page = await (await fetch(`${site}/sandbox/captcha?action=${action}`)).text()
  return /postMessage\('([^']+)'/.exec(page)![1]
}

/** The mails that the school has sent to an address, the oldest first: where each of them leads. */
export async function mailsTo(address: string) {
  const mails: { to: string; text: string }[] = await (await fetch(`${site}/sandbox/mails`)).json()
  return mails.filter(({ to }) => to === address).map(({ text }) => text.replace(site, ''))
}

export type Line = Awaited<ReturnType<typeof openLine>>

export const filterOf = (filter: object) => `filter=${encodeURIComponent(JSON.stringify(filter))}`

/** Signs a child in, or out, as somebody does elsewhere. */
export async function signElsewhere(page: Page, childId: string, action: 'sign_in' | 'sign_out') {
  const { user } = await askSchool(page, '/users/current')
  const { error } = await askSchool(page, `/students/${childId}/${action}`, { user_id: user._id, date: today() })
  if (error) throw new Error(error.message)
}

/** Waits until those who listen to the page are told something that needn't stand on it. */
export async function hear(page: Page, text: string) {
  const browser = await page.context().newCDPSession(page)
  for (;;) {
    const { nodes } = await browser.send('Accessibility.getFullAXTree')
    const place = nodes.find(({ properties }) => properties?.some(({ name, value }) => name === 'live' && value.value))
    const isTold = (id: string): boolean => {
      const node = nodes.find(({ nodeId }) => nodeId === id)
      return node?.name?.value === text || Boolean(node?.childIds?.some(isTold))
    }
    if (place && isTold(place.nodeId)) return
    await sleep(100)
  }
}

export async function fillSignIn(page: Page, email: string, secret = password) {
  await page.getByRole('textbox', { name: 'Email' }).fill(email)
  await page.getByRole('textbox', { name: 'Password' }).fill(secret)
  await page.getByRole('button', { name: 'Sign In', exact: true }).click()
}

/** A picture as people have it on their devices. */
export async function drawPhoto(page: Page) {
  const data = await page.evaluate(() => document.createElement('canvas').toDataURL('image/png'))
  return { name: 'me.png', mimeType: 'image/png', buffer: Buffer.from(data.split(',')[1]!, 'base64') }
}

/** Presses what asks for a file, and hands it one. */
export async function chooseFile(page: Page, button: string | RegExp, file: Awaited<ReturnType<typeof drawPhoto>>) {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: button }).click()
  await (await chooser).setFiles(file)
}

/** Presses what asks for a new photo, and hands it one. */
export async function choosePhoto(page: Page, button: string) {
  const photo = await drawPhoto(page)
  await page.getByRole('button', { name: button }).click()
  await chooseFile(page, 'Photos and Videos', photo)
}

import { setTimeout as sleep } from 'node:timers/promises'
import type { Browser, Page, Request } from 'playwright-core'
import { desk, newContext, phone } from '../school.mts'
import { field, type Place, password, type Write } from './describe.mts'

export type School = { site: string }

export const isOfSchool = (request: Request) => request.url().includes('/api/v1/')
const pathOf = (request: Request) => new URL(request.url()).pathname.replace('/api/v1', '')
/** "PUT /users/*" */
export const nameOf = (request: Request) => `${request.method()} ${pathOf(request).replaceAll(/[0-9a-f]{24}/g, '*')}`

/** Whether a description means this request. */
export const matches = (description: string, request: Request) =>
  isOfSchool(request) &&
  new RegExp(`^${description.replaceAll('*', '[^/]+')}$`).test(`${request.method()} ${pathOf(request)}`)

/** The session of somebody who signed in earlier. */
async function tokenOf(who: string, site: string) {
  const captcha = await (await fetch(`${site}/sandbox/captcha?action=signIn`)).text()
  const answer = await fetch(`${site}/api/v1/users/sign_in`, {
    method: 'POST',
    headers: { 'X-TENANT-ID': 'oakvane', 'Content-Type': 'application/json' },
    body: JSON.stringify({
      user: { email: `${who}@oakvane.test`, password },
      recaptcha_token: /postMessage\('([^']+)'/.exec(captcha)![1],
    }),
  })
  return answer.headers.get('authorization')!
}

const staff = ['teacher', 'admin', 'superadmin', 'security']

/** Begins a school anew and plays a story in front of it, in a browser of somebody's own. */
export async function visit<Result>(
  browser: Browser,
  { site }: School,
  { who }: Place,
  picture: string,
  story: (page: Page) => Promise<Result>,
) {
  await fetch(`${site}/sandbox/reset`, { method: 'POST' })
  const token = who && (await tokenOf(who, site))
  const context = await newContext(browser, {
    ...(who && staff.includes(who) ? desk : phone),
    baseURL: site,
    permissions: ['camera'],
    storageState: {
      cookies: [],
      origins: token ? [{ origin: site, localStorage: [{ name: 'token', value: token }] }] : [],
    },
  })
  if (token) await context.addCookies([{ name: 'session', value: encodeURIComponent(token), url: site }])
  const page = await context.newPage()
  page.setDefaultTimeout(60_000)
  page.setDefaultNavigationTimeout(60_000)
  // Whatever still waits for the page then fails.
  const limit = setTimeout(() => context.close(), 180_000)
  try {
    return await story(page)
  } finally {
    clearTimeout(limit)
    await page.screenshot({ path: `screenshots/faults/${picture.replace(/[^\w.]+/g, '-')}.png` }).catch(() => {})
    await context.close()
  }
}

export async function open(page: Page, { at = '/', open }: Place) {
  await page.goto(at)
  await open?.(page)
}

/** Half-fills what is open, up to the last press. */
export async function enter(page: Page, { enter, fill = {} }: Write) {
  await enter?.(page)
  for (const [name, text] of Object.entries(fill)) await field(page, name).fill(text)
}

/** Hands out what waits until a page has had nothing to ask for a while, half a second as a rule. */
export function watchTraffic(page: Page, lull = 500) {
  const pending = new Set<Request>()
  let lastChange = Date.now()
  page.on('request', request => {
    pending.add(request)
    lastChange = Date.now()
  })
  const end = (request: Request) => {
    pending.delete(request)
    lastChange = Date.now()
  }
  // Some answers never end, such as that of a payment under way.
  page.on('response', answer => end(answer.request()))
  page.on('requestfailed', end)

  return async function quiet() {
    const limit = Date.now() + 15_000
    do {
      await sleep(100)
      // A busy page draws late, and what it has in hand may lead to more.
      await page.evaluate(() => new Promise(done => requestAnimationFrame(done))).catch(() => {})
    } while ((pending.size > 0 || Date.now() - lastChange < lull) && Date.now() < limit)
  }
}

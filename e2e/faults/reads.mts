import type { Page, Request } from 'playwright-core'
import type { Screen } from './describe.mts'
import { isOfSchool, matches, open, pathOf, watchTraffic } from './visit.mts'

/** Without these nobody gets as far as any screen. */
const isOfFrame = (path: string) =>
  /^\/(manifest|config|authenticated|versions\/.*|users\/current|permission_set\/.*)$/.test(path)

const isRead = (request: Request) => request.method() === 'GET' && isOfSchool(request)

/** What a screen reads from the school, with * for each id. */
export async function findReads(page: Page, screen: Screen) {
  const reads = new Set<string>()
  page.on('request', request => {
    if (isRead(request)) reads.add(pathOf(request).replaceAll(/[0-9a-f]{24}/g, '*'))
  })
  const quiet = watchTraffic(page)
  await open(page, screen)
  await quiet()
  return [...reads].filter(path => !isOfFrame(path)).sort()
}

/** What only a successful read could tell. */
const claim =
  /[^.!?]*\b(list is empty|(there are )?no [a-z ]+ (found|yet|available)|nothing (found|here|yet))\b[^.!?]*/i

/** Opens a screen that gets no answer to one of its reads; answers with what people would be told wrongly, or not. */
export async function tryRead(page: Page, screen: Screen, path: string) {
  await page.route(/\/api\/v1\//, route =>
    matches(`GET ${path}`, route.request()) ? route.fulfill({ status: 500, json: {} }) : route.fallback(),
  )
  const quiet = watchTraffic(page)
  page.setDefaultTimeout(5000)
  // What is to be pressed may be missing now.
  await open(page, screen).catch(() => {})
  await quiet()

  const short = []
  const loaders = page.locator('[role=progressbar], [aria-label=Loading]').filter({ visible: true })
  // Some reads are tried once more before they are given up.
  const isEndless = await loaders
    .first()
    .waitFor({ state: 'hidden', timeout: 10_000 })
    .then(
      () => false,
      () => true,
    )
  if (isEndless) short.push('it loads for ever')
  const text = (await page.locator('body').innerText()).replace(/\s+/g, ' ')
  const [claimed] = claim.exec(text) ?? []
  if (claimed) short.push(`it claims "${claimed.trim().slice(-80)}"`)
  if (text.length < 15) short.push('the page is blank')
  return short
}

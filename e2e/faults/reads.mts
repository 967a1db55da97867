import type { Page } from 'playwright-core'
import type { Screen } from './describe.mts'
import { isOfSchool, matches, nameOf, open, watchTraffic } from './visit.mts'

/** What the frame around all screens reads. */
const ofFrame = /\/(manifest|config|authenticated|app_versions|users\/current|access_matrices|my_notifications)$/

/** A bar with a value tells a fact. */
const loadersOf = (page: Page) =>
  page.locator('[role=progressbar]:not([aria-valuenow]), [aria-label=Loading]').filter({ visible: true })

/** What a screen reads from the school, and what it says rightly when it can read everything. */
export async function findReads(page: Page, screen: Screen) {
  const reads = new Set<string>()
  page.on('request', request => {
    if (isOfSchool(request) && request.method() === 'GET') reads.add(nameOf(request))
  })
  const quiet = watchTraffic(page)
  await open(page, screen)
  await quiet()
  // For as long as something loads, more may be asked for.
  await loadersOf(page).first().waitFor({ state: 'hidden', timeout: 20_000 })
  await quiet()
  return {
    reads: [...reads].filter(read => screen.hasFrame || !ofFrame.test(read)).sort(),
    facts: await findClaims(page),
  }
}

/** What only a successful read could tell. */
const claim =
  /[^.!?]*\b(list is empty|(there are )?no [a-z ]+ (found|yet|available)|nothing (found|here|yet)|expired)\b[^.!?]*/gi

const textOf = async (page: Page) => (await page.locator('body').innerText()).replace(/\s+/g, ' ')
const findClaims = async (page: Page) => (await textOf(page)).match(claim) ?? []

/** Opens a screen that gets no answer to one of its reads; answers with what people would be told wrongly, or not. */
export async function tryRead(page: Page, screen: Screen, read: string, facts: string[]) {
  await page.route(/\/api\/v1\//, route =>
    matches(read, route.request()) ? route.fulfill({ status: 500, json: {} }) : route.fallback(),
  )
  const quiet = watchTraffic(page)
  // What is to be pressed may be missing now.
  page.setDefaultTimeout(15_000)
  await open(page, screen).catch(() => {})
  await quiet()

  const short = []
  // Some reads are tried once more before they are given up.
  const isEndless = await loadersOf(page)
    .first()
    .waitFor({ state: 'hidden', timeout: 20_000 })
    .then(
      () => false,
      () => true,
    )
  if (isEndless) short.push('it loads for ever')
  const ending = (text: string) => text.trim().slice(-40)
  const claimed = (await findClaims(page)).find(text => !facts.map(ending).includes(ending(text)))
  if (claimed) short.push(`it claims "${claimed.trim().slice(-80)}"`)
  const hasPicture = (await page.locator('img, video').filter({ visible: true }).count()) > 0
  if ((await textOf(page)).length < 15 && !hasPicture) short.push('the page is blank')
  // The picture shows what lies below, too.
  await page.setViewportSize({ ...page.viewportSize()!, height: 1600 })
  return short
}

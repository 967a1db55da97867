import type { Page } from 'playwright-core'
import type { Screen } from './describe.mts'
import { hasFallen, watchFields } from './gaps.mts'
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
  const fields = watchFields(page)
  const quiet = watchTraffic(page)
  await open(page, screen)
  await quiet()
  // For as long as something loads, more may be asked for.
  await loadersOf(page).first().waitFor({ state: 'hidden', timeout: 20_000 })
  await quiet()
  return {
    reads: [...reads]
      .filter(read => screen.hasFrame || !ofFrame.test(read))
      .sort()
      .map(read => ({ read, fields: [...(fields.get(read) ?? [])] })),
    facts: await findClaims(page),
    lines: await linesOf(page),
  }
}

/** What only a successful read could tell. */
const claim =
  /[^.!?]*\b(list is empty|(there are )?no [a-z ]+ (found|yet|available)|nothing (found|here|yet)|expired)\b[^.!?]*/gi

const textOf = async (page: Page) => (await page.locator('body').innerText()).replace(/\s+/g, ' ')
const linesOf = async (page: Page) => (await page.locator('body').innerText()).split('\n').map(line => line.trim())
const findClaims = async (page: Page) => (await textOf(page)).match(claim) ?? []

type Found = Awaited<ReturnType<typeof findReads>>

/** Opens a screen that gets no answer to one of its reads; answers with what people would be told wrongly, or not. */
export async function tryRead(page: Page, screen: Screen, read: string, { facts, lines }: Found) {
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
  const text = await textOf(page)
  if (text.length < 15 && !hasPicture) short.push('the page is blank')
  if (hasFallen(text)) short.push('the page falls')
  // Whatever stands in place of it, be it a dash, tells that something is missing.
  const now = await linesOf(page)
  const gone = lines.filter(line => line && !now.includes(line))
  if (gone.length > 0 && now.every(line => lines.includes(line)))
    short.push(`nothing tells that this is missing: ${gone.join(', ').slice(0, 80)}`)
  // The picture shows what lies below, too.
  await page.setViewportSize({ ...page.viewportSize()!, height: 1600 })
  return short
}

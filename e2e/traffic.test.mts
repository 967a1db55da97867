import assert from 'node:assert/strict'
import { test } from 'node:test'
import { fillSignIn, openBrowser, openSchool, phone, signIn } from './school.mts'
import { countSteps, watchTraffic, weigh } from './traffic.mts'

openSchool()

// A development build comes in one piece.
const skip = process.env.SITE !== undefined

const arePicturesThere = () => [...document.images].every(image => image.complete)

test('a first visit is light, and the way home from it short: its scripts come while people type', {
  skip,
}, async t => {
  const page = await openBrowser(phone)
  const traffic = await watchTraffic(page)
  await page.goto('/', { waitUntil: 'commit' })
  await page.locator('#splash').waitFor({ state: 'detached' })
  await page.waitForFunction(arePicturesThere)
  const visit = traffic.take()
  t.diagnostic(`The first visit: ${weigh(visit)} KB, ${visit.length} requests`)
  assert.ok(visit.length > 5 && weigh(visit) > 100, 'the count works')
  assert.ok(weigh(visit) <= 400 && visit.length <= 15)

  await traffic.isQuiet(4000)
  traffic.take()
  // Whatever doesn't wait for an answer then leaves before it comes, however busy this machine is.
  await traffic.slowDown({ latency: 600 })
  await fillSignIn(page, 'parent@oakvane.test')
  // A phone has no pointer that would rest on a child, which loads what a press would open.
  await page.mouse.move(0, 0)
  await page.getByRole('link', { name: 'Lena' }).waitFor()
  await page.waitForFunction(arePicturesThere)
  const way = traffic.take()
  t.diagnostic(`From "Sign In" to a parent's home: ${way.length} requests, ${countSteps(way)} steps`)
  const scripts = way.filter(({ type }) => type === 'Script')
  assert.deepEqual(scripts, [])
  assert.ok(way.length <= 25 && countSteps(way) <= 5)
})

test('a page whose link is pointed at is there when it is pressed', async () => {
  const page = await openBrowser()
  await signIn(page, 'admin')
  const link = page.getByRole('link', { name: 'Billing' })
  await link.waitFor()
  const traffic = await watchTraffic(page)
  const isAskedFor = page.waitForRequest('**/*.js')
  await link.hover()
  await isAskedFor
  await traffic.isQuiet(1000)
  await page.route('**/*.js', route => route.abort())
  await link.click()
  await page.getByRole('heading', { name: 'Billing' }).waitFor()
})

test('opening the attendance reads nothing twice', async () => {
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.waitForURL('**/uam')
  // A request whose page is left has no end that anybody hears of.
  await page.evaluate(() => addEventListener('beforeunload', () => void fetch('/favicon.svg')))
  const traffic = await watchTraffic(page)
  await page.goto('/attendance')
  await page.getByRole('table').waitFor()
  await traffic.isQuiet(1000)
  const reads = traffic.take().filter(({ type }) => type === 'Fetch')
  assert.ok(reads.length > 5, 'the count works')
  const addresses = reads.map(({ address }) => address)
  assert.deepEqual(addresses, [...new Set(addresses)])
})

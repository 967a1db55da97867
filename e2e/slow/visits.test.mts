import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { median } from '../alone/work.mts'
import { fillSignIn, openBrowser, openSchool, phone } from '../school.mts'
import { countSteps, watchTraffic, weigh } from '../traffic.mts'

openSchool()

const runs = 5

/** The time on the page's own clock, in milliseconds, at the first frame for which something is true. */
async function timeWhen(page: Page, isTrue: () => unknown) {
  await page.waitForFunction(isTrue, undefined, { polling: 'raf' })
  return page.evaluate(() => performance.now())
}

const arePicturesThere = () => [...document.images].every(image => image.complete)

test('an old phone on a weak line', async t => {
  const times: Record<string, number[]> = {}
  const note = (name: string, time: number) => {
    times[name] = [...(times[name] ?? []), Math.round(time)]
  }
  const counts = new Set<string>()

  for (let run = 0; run < runs; run++) {
    const page = await openBrowser(phone)
    const traffic = await watchTraffic(page)
    await traffic.slowDown({ latency: 150, speed: 1_600_000, processor: 4 })
    const count = (name: string) => {
      const requests = traffic.take()
      counts.add(`${name}: ${weigh(requests)} KB, ${requests.length} requests, ${countSteps(requests)} steps`)
    }

    await page.goto('/', { waitUntil: 'commit' })
    note(
      'The sign-in page stands',
      await timeWhen(page, () => document.querySelector('[data-testid=signIn]') && !document.querySelector('#splash')),
    )
    note('… with its pictures', await timeWhen(page, arePicturesThere))
    note(
      'The first paint',
      await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]!.startTime),
    )
    count('The first visit')
    await traffic.isQuiet(4000)
    count('While people type')

    await page.evaluate(() => document.addEventListener('click', () => performance.mark('pressed'), true))
    await fillSignIn(page, 'parent@oakvane.test')
    // A phone has no pointer that would rest on a child, which loads what a press would open.
    await page.mouse.move(0, 0)
    const children = await timeWhen(page, () => document.querySelector('[role=list] h2'))
    const home = await timeWhen(page, arePicturesThere)
    const pressed = await page.evaluate(() => performance.getEntriesByName('pressed')[0]!.startTime)
    note('From "Sign In" to the children of a parent', children - pressed)
    note('… with their pictures', home - pressed)
    count('The way home')
    await page.context().close()
  }
  for (const [name, all] of Object.entries(times)) t.diagnostic(`${name}: ${median(all)} ms, of ${all.join(', ')}`)
  for (const line of counts) t.diagnostic(line)
})

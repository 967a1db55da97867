import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { openBrowser, openSchool, signElsewhere, signIn } from '../school.mts'
import { median, type TraceEvent, traceWork } from './work.mts'

process.env.SANDBOX_CHILDREN = '500'
openSchool()

/** The rows that were drawn since the last call: React hands an element new properties whenever it draws it. */
const listDrawnRows = (page: Page) =>
  page.getByRole('row').evaluateAll(rows =>
    (rows as unknown as (Element & Record<string, unknown>)[]).flatMap(row => {
      const properties = row[Object.keys(row).find(key => key.startsWith('__reactProps'))!]
      const isNew = row.lastProperties !== properties
      row.lastProperties = properties
      return isNew ? row.textContent : []
    }),
  )

/** Marks in the trace when the frame with a change of the table begins, and when it has been painted. */
const markChanges = (page: Page) =>
  page.getByRole('table').evaluate(table => {
    const painted = new MessageChannel()
    painted.port1.onmessage = () => performance.mark('painted')
    const show = () => {
      performance.mark('frame')
      painted.port2.postMessage(0)
    }
    new MutationObserver(() => requestAnimationFrame(show)).observe(table, {
      subtree: true,
      childList: true,
      characterData: true,
      attributes: true,
    })
  })

/** The median of the page's work, in milliseconds, from an answer with the list until each of the two marks. */
function readWork(trace: TraceEvent[]) {
  const lists = new Set<string>()
  const work: Record<string, number[]> = { frame: [], painted: [] }
  let arrival = 0
  for (const { name, tts, args } of trace) {
    const { requestId = '', url = '' } = args.data ?? {}
    if (name === 'ResourceSendRequest' && url.includes('/attendance?')) lists.add(requestId)
    if (name === 'ResourceFinish' && lists.has(requestId)) arrival = tts
    work[name]?.push((tts - arrival) / 1000)
  }
  return { frame: median(work.frame!), painted: median(work.painted!) }
}

// A development build is many times slower.
const skip = process.env.SITE !== undefined

test('on a machine slowed four times a sign-in elsewhere shows at once, and draws one row', { skip }, async t => {
  const door = await openBrowser()
  await signIn(door, 'teacher')
  const page = await openBrowser()
  await signIn(page, 'admin')
  await page.goto('/attendance', { waitUntil: 'networkidle' })
  const rows = page.getByRole('row').filter({ has: page.getByRole('link') })
  await rows.nth(9).waitFor()
  const children = await rows.evaluateAll(rows =>
    rows.map(row => ({
      id: row.querySelector('a')!.href.split('/').pop()!,
      name: row.querySelector('a')!.textContent,
      isIn: row.querySelector('[role=checkbox]')!.ariaChecked === 'true',
    })),
  )
  assert.equal(children.length, 10)
  await markChanges(page)
  await listDrawnRows(page)

  const trace = await traceWork(page, async () => {
    for (const { id, name, isIn } of children) {
      // The figures above the table follow its change.
      const end = page.waitForResponse(/signed_in_stats/)
      await signElsewhere(door, id, isIn ? 'sign_out' : 'sign_in')
      await end
      const drawn = await listDrawnRows(page)
      assert.equal(drawn.length, 1, drawn.join('\n'))
      assert.ok(drawn[0]!.startsWith(name), drawn[0])
    }
  })
  const work = readWork(trace)

  const [frame, painted] = [work.frame, work.painted].map(Math.round)
  t.diagnostic(`${frame} ms of work until the frame with the change begins, ${painted} ms until it is painted`)
  // Two frames are the aim. Some machines take twice as long.
  assert.ok(work.frame <= 6000 / 60, `${work.frame} ms`)
})

import assert from 'node:assert/strict'
import { test } from 'node:test'
import { openSchool, openSection } from '../school.mts'
import { median, traceWork } from './work.mts'

openSchool()

// A development build is many times slower.
const skip = process.env.SITE !== undefined

test('on a machine slowed four times another week of 100 items is soon there', { skip }, async t => {
  const page = await openSection('dates')
  const calendar = page.getByRole('group', { name: 'UICalendar of a busy school' })
  const items = calendar.getByRole('button', { name: /^Meeting/ })
  const next = calendar.getByRole('button', { name: 'Next week' })
  await next.scrollIntoViewIfNeeded()
  await items.first().waitFor()
  assert.equal(await items.count(), 100)

  const marks = await traceWork(page, async () => {
    for (let week = 0; week < 15; week++) {
      await next.evaluate((button: HTMLElement) => {
        const painted = new MessageChannel()
        const end = new Promise(resolve => {
          painted.port1.onmessage = resolve
        })
        performance.mark('pressed')
        button.click()
        requestAnimationFrame(() => painted.port2.postMessage(0))
        return end.then(() => performance.mark('painted'))
      })
    }
  })
  const work: number[] = []
  let start = 0
  for (const { name, tts } of marks) {
    if (name === 'pressed') start = tts
    if (name === 'painted') work.push((tts - start) / 1000)
  }
  assert.equal(work.length, 15)
  const typical = Math.round(median(work))
  t.diagnostic(`${typical} ms of work until another week is painted`)
  // Some machines take three times as long.
  assert.ok(typical <= 600, `${typical} ms`)
})

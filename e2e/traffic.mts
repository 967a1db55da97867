import { setTimeout as pause } from 'node:timers/promises'
import type { Page } from 'playwright-core'

/** A request on the line, with the times of its start and end in seconds, and the document that asked for it. */
type Sent = { address: string; type: string; start: number; end: number; bytes: number; document: string }

/** Follows what a page asks for from now on, until it is left for another one that is loaded anew. */
export async function watchTraffic(page: Page) {
  const session = await page.context().newCDPSession(page)
  await session.send('Network.enable')
  await session.send('Page.enable')
  const sent = new Map<string, Sent>()
  let latest = 0

  session.on('Network.requestWillBeSent', ({ requestId, request, type = '', timestamp: start, loaderId: document }) => {
    latest = Date.now()
    const address = decodeURIComponent(request.url)
    if (address.startsWith('http'))
      sent.set(requestId, { address, type, start, end: Number.POSITIVE_INFINITY, bytes: 0, document })
  })
  // What the browser still has from before never was on the line.
  session.on('Network.requestServedFromCache', ({ requestId }) => sent.delete(requestId))
  session.on('Network.loadingFinished', ({ requestId, timestamp: end, encodedDataLength: bytes }) => {
    latest = Date.now()
    Object.assign(sent.get(requestId) ?? {}, { end, bytes })
  })
  session.on('Network.loadingFailed', ({ requestId, timestamp: end }) => {
    Object.assign(sent.get(requestId) ?? {}, { end })
  })
  // Nobody tells how a request ends whose page has been left meanwhile.
  session.on('Page.frameNavigated', ({ frame }) => {
    if (frame.parentId) return
    for (const [id, { document }] of sent) if (document !== frame.loaderId) sent.delete(id)
  })

  return {
    /** Slows the page down: `latency` in milliseconds, `speed` of the line in bits a second, the processor by a factor. */
    async slowDown({ latency, speed = -1, processor = 1 }: { latency: number; speed?: number; processor?: number }) {
      const throughput = speed / 8
      const line = { offline: false, latency, downloadThroughput: throughput, uploadThroughput: throughput }
      await session.send('Network.emulateNetworkConditions', line)
      await session.send('Emulation.setCPUThrottlingRate', { rate: processor })
    },
    /** Everything since the last time. */
    take() {
      const taken = [...sent.values()]
      sent.clear()
      return taken
    },
    /** Waits until nothing has been on the line for so many milliseconds. */
    async isQuiet(time: number) {
      const start = Date.now()
      latest = start
      for (;;) {
        const underWay = [...sent.values()].filter(({ end }) => end === Number.POSITIVE_INFINITY)
        if (underWay.length === 0 && Date.now() - latest >= time) return
        if (Date.now() - start > 60_000)
          throw new Error(`The line isn’t quiet. Under way: ${underWay.map(({ address }) => address).join(', ')}`)
        await pause(100)
      }
    },
  }
}

/** How many requests have waited for each other, one after the other. */
export function countSteps(requests: Sent[]) {
  const steps = new Map<Sent, number>()
  for (const request of requests.toSorted((a, b) => a.start - b.start)) {
    const before = [...steps].filter(([{ end }]) => end <= request.start).map(([, step]) => step)
    steps.set(request, 1 + Math.max(0, ...before))
  }
  return Math.max(0, ...steps.values())
}

/** In KB, as they travelled. */
export const weigh = (requests: Sent[]) => Math.round(requests.reduce((sum, { bytes }) => sum + bytes, 0) / 1000)

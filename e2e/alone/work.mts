import type { Page } from 'playwright-core'

export type TraceEvent = {
  name: string
  /** The processor time that the page's thread has used so far, in microseconds: other programs add nothing to it. */
  tts: number
  args: { data?: { requestId?: string; url?: string } }
}

/** What a page's thread did meanwhile, on a machine slowed four times, with the marks that the page set. */
export async function traceWork(page: Page, play: () => Promise<void>): Promise<TraceEvent[]> {
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  const browser = page.context().browser()!
  await browser.startTracing(page, { categories: ['-*', 'devtools.timeline', 'blink.user_timing'] })
  await play()
  const { traceEvents } = JSON.parse(String(await browser.stopTracing())) as { traceEvents: TraceEvent[] }
  return traceEvents.sort((a, b) => a.tts - b.tts)
}

export const median = (figures: number[]) => figures.sort((a, b) => a - b)[Math.floor(figures.length / 2)]!

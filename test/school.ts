import { baseApi } from '@/core/api/baseApi'
import type { FreshStart } from '@/core/api/session'
import { createStore } from '@/core/store/createStore'

export type Sent = { method: string; path: string; query: string; headers: Headers; body: unknown }
export type Answer = { status?: number; headers?: Record<string, string>; json?: unknown; text?: string }

/** What a test has opened, to be closed from the last to the first. */
export const opened: (() => unknown)[] = []
afterEach(async () => {
  for (const close of opened.splice(0).reverse()) await close()
  // The store tells its listeners on the next frame, which must not come after the end of the run.
  await new Promise(done => setTimeout(done, 20))
})

/** Stands in for a fresh app: the test goes on with the old one. */
export const freshStart = {
  clearScreen: async () => {},
  startAnew: jest.fn<Promise<void>, Parameters<FreshStart['startAnew']>>(),
}

/**
 * A store over a school of a few lines: each request is noted and answered by the entry for its method and path.
 * An entry may be the answer or a function that makes it; a request without one gets no answer at all.
 */
export function openStore(answers: Record<string, Answer | ((request: Sent) => Answer | Promise<Answer>)>) {
  const sent: Sent[] = []
  const notices: string[] = []
  globalThis.fetch = (async (request: Request) => {
    const { pathname, search } = new URL(request.url)
    const isForm = request.headers.get('content-type')?.startsWith('multipart/form-data')
    const text = isForm ? '' : await request.text()
    const path = pathname.replace('/api/v1', '')
    const entry = {
      method: request.method,
      path,
      query: search,
      headers: request.headers,
      body: isForm ? Object.fromEntries((await request.formData()) as never) : text && JSON.parse(text),
    }
    sent.push(entry)
    const answer = answers[`${request.method} ${path}`]
    if (!answer) throw new TypeError('Network request failed')
    const {
      status = 200,
      headers,
      json = {},
      text: raw,
    } = await (typeof answer === 'function' ? answer(entry) : answer)
    return new Response(raw ?? JSON.stringify(json), { status, headers })
  }) as typeof fetch

  const { store, persistor } = createStore((variant, message) => notices.push(`${variant}: ${message}`), freshStart)
  // The cache's timers would keep the run alive for a minute.
  opened.push(() => store.dispatch(baseApi.util.resetApiState()))
  return { store, persistor, sent, notices }
}

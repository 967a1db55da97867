import { waitFor } from '@testing-library/react-native'

type Chunk = { done: boolean; value?: Uint8Array }

/** The school's end of one event stream. */
class Stream {
  private readonly chunks: Chunk[] = []
  private wake = () => {}
  constructor(
    readonly address: string,
    readonly init: RequestInit,
  ) {}

  get isOpen() {
    return !this.init.signal!.aborted
  }
  tell(text: string) {
    this.chunks.push({ done: false, value: new TextEncoder().encode(text) })
    this.wake()
  }
  end() {
    this.chunks.push({ done: true })
    this.wake()
  }
  async read(): Promise<Chunk> {
    while (this.chunks.length === 0) {
      await new Promise<void>(done => {
        this.wake = done
      })
    }
    return this.chunks.shift()!
  }
}

/** Notes each event stream that the app opens from now on; every other request goes where it went before. */
export function catchStreams() {
  const streams: Stream[] = []
  const { fetch } = globalThis
  globalThis.fetch = (async (request: string | Request, init: RequestInit = {}) => {
    if (typeof request !== 'string') return fetch(request, init)
    const stream = new Stream(request, init)
    streams.push(stream)
    return { ok: true, body: { getReader: () => stream } }
  }) as typeof fetch
  return {
    streams,
    async next(count: number) {
      await waitFor(() => expect(streams).toHaveLength(count))
      return streams.at(-1)!
    },
  }
}

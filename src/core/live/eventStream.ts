import { tokenKey } from '../api/baseApi'
import { restBaseUrl } from '../config/addresses'
import { LuStorageService } from '../services/LuStorageService'

/** A break before the next try, in milliseconds. */
const pause = 2000

/**
 * Hands on the data of each event of one type that an address of the school sends, until it is closed. Phones and
 * networks break such connections all the time: a new one follows then. The browser's own event source would do the
 * same, but can't carry the session. `onOpen` hears of each connection, as something may have been told before it.
 */
export function openEventStream(address: string, type: string, receive: (data: string) => void, onOpen?: () => void) {
  // The manifest may name another host, which the session is no business of.
  const isOwnSchool = address.startsWith(`${restBaseUrl}/`)
  const connections = new Set<AbortController>()
  let nextTry: ReturnType<typeof setTimeout>

  async function connect() {
    const connection = new AbortController()
    const { signal } = connection
    connections.add(connection)
    const token = isOwnSchool ? await LuStorageService.getItem(tokenKey) : null
    if (signal.aborted) return
    const headers = token ? { Authorization: token } : undefined
    const credentials = isOwnSchool ? 'include' : 'omit'
    const answer = await fetch(address, { headers, signal, credentials, cache: 'no-store' }).catch(() => null)
    if (answer?.ok) {
      // Only now can the one before go: nothing is missed in between.
      endAll(connection)
      onOpen?.()
      await readEvents(answer, (event, data) => {
        if (!signal.aborted && event === type && data) receive(data)
      })
    }
    connections.delete(connection)
    if (signal.aborted) return
    // Two may have failed side by side.
    clearTimeout(nextTry)
    nextTry = setTimeout(connect, pause)
  }

  function endAll(but?: AbortController) {
    clearTimeout(nextTry)
    for (const connection of connections) {
      if (connection === but) continue
      connections.delete(connection)
      connection.abort()
    }
  }

  void connect()
  return {
    /** Replaces a connection that may have died unnoticed, as happens while a phone sleeps. */
    renew: () => void connect(),
    close: () => endAll(),
  }
}

/** Reads until the connection ends, in whichever way. An event is a few lines, "name: value", before an empty one. */
async function readEvents({ body }: Response, hear: (event: string, data: string) => void) {
  const reader = body!.getReader()
  const decoder = new TextDecoder()
  let text = ''
  for (;;) {
    const { done, value } = await reader.read().catch(() => ({ done: true, value: undefined }))
    if (done) return
    text += decoder.decode(value, { stream: true })
    const events = text.split(/\r\n\r\n|\n\n|\r\r/)
    text = events.pop()!
    for (const event of events) {
      const lines = event.split(/\r\n|\n|\r/)
      const field = (name: string) =>
        lines
          .filter(line => line.startsWith(`${name}:`))
          .map(line => line.slice(name.length + 1).replace(/^ /, ''))
          .join('\n')
      hear(field('event'), field('data'))
    }
  }
}

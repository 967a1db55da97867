import { onOtherWindow } from './otherWindows'

/** What this page goes by. It lasts as long as the page when the browser refuses to store anything. */
const known = new Map<string, string | null>()
/** What stood in the browser's storage when this page last looked. */
const seen = new Map<string, string | null>()

function read(key: string) {
  try {
    return window.localStorage.getItem(key)
  } catch {
    return null
  }
}

function write(key: string, value: string | null) {
  known.set(key, value)
  try {
    if (value === null) window.localStorage.removeItem(key)
    else window.localStorage.setItem(key, value)
  } catch {
    // The page alone remembers it.
  }
  seen.set(key, read(key))
}

/** Keeps the session token, in the browser's storage. */
export const LuStorageService = {
  async getItem(key: string): Promise<string | null> {
    if (!known.has(key)) {
      known.set(key, read(key))
      seen.set(key, known.get(key)!)
    }
    return known.get(key)!
  },
  /** What the browser stores by now, perhaps from another window. Where it stores nothing, the page’s own counts. */
  getLatest: async (key: string): Promise<string | null> => read(key) ?? LuStorageService.getItem(key),
  async setItem(key: string, value: string): Promise<void> {
    write(key, value)
  },
  async removeItem(key: string): Promise<void> {
    write(key, null)
  },
  /** Tells what another window has stored. This page goes on with its own value until it takes over the new one. */
  watchItem(key: string, hear: (value: string | null) => void) {
    onOtherWindow(() => {
      const value = read(key)
      if (!seen.has(key) || value === seen.get(key)) return
      seen.set(key, value)
      hear(value)
    })
  },
}

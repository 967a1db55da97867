/** Takes over when the browser refuses to store anything: the session then lasts as long as the page. */
const memory = new Map<string, string>()

/** Keeps the session token, in the browser's storage. */
export const LuStorageService = {
  async getItem(key: string): Promise<string | null> {
    try {
      return window.localStorage.getItem(key) ?? memory.get(key) ?? null
    } catch {
      return memory.get(key) ?? null
    }
  },
  async setItem(key: string, value: string): Promise<void> {
    try {
      window.localStorage.setItem(key, value)
    } catch {
      memory.set(key, value)
    }
  },
  async removeItem(key: string): Promise<void> {
    memory.delete(key)
    try {
      window.localStorage.removeItem(key)
    } catch {
      // What could not be stored need not be removed.
    }
  },
}

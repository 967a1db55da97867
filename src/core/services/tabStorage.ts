/** All that there is on phones, and for people who let no page store anything. */
const known = new Map<string, string>()

/** What a tab of the browser remembers, also when its page is loaded again. Phones remember it until the app ends. */
export const tabStorage = {
  getItem(key: string): string | undefined {
    try {
      return globalThis.sessionStorage?.getItem(key) ?? known.get(key)
    } catch {
      return known.get(key)
    }
  },
  setItem(key: string, value: string) {
    known.set(key, value)
    try {
      globalThis.sessionStorage?.setItem(key, value)
    } catch {}
  },
}

import { usePathname } from 'expo-router'
import { useEffect, useState } from 'react'

/** What people have left on the pages that they may return to: by the page's path, then by name. */
const kept = new Map<string, Record<string, unknown>>()

/** The page begins anew with the next visit. */
export const forgetPage = (address: string) => kept.delete(decodeURIComponent(address.split('?')[0]!))

/**
 * What was left under that name when the page was last looked at, and the way to leave something there. Without a name
 * nothing is kept.
 */
export function useKept<Value>(name?: string) {
  // Another page may come to the front while this one stays as it is.
  const [path] = useState(usePathname())
  const [left] = useState(() => (name === undefined ? undefined : (kept.get(path)?.[name] as Value | undefined)))
  const leave = (value: Value) => {
    if (name !== undefined) kept.set(path, { ...kept.get(path), [name]: value })
  }
  return [left, leave] as const
}

/**
 * `useState` for what whoever returns to a page finds as they left it, such as the look of a list. The name tells it
 * from whatever else the page keeps.
 */
export function useKeptState<State>(name: string, initial: State) {
  const [left, leave] = useKept<State>(name)
  const [state, setState] = useState(left ?? initial)
  // biome-ignore lint/correctness/useExhaustiveDependencies: left whenever it changes
  useEffect(() => leave(state), [state])
  return [state, setState] as const
}

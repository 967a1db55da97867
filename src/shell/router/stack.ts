import { useGlobalSearchParams, usePathname, useRootNavigationState, useSegments } from 'expo-router'
import { useEffect } from 'react'

/** As much of the router's state as the push rule reads. Stacks lie inside one another, one for each layout. */
type StackState = { key?: string; type?: string; index?: number; routes: { key?: string; state?: StackState }[] }

/** The addresses of the screens that were opened, by the key of their route. */
const addresses = new Map<string, string>()

/** The address of the screen in front. */
export function useAddress() {
  const pathname = usePathname()
  const segments = useSegments() as string[]
  const params = useGlobalSearchParams()
  // What stands in the path already isn't part of the query.
  const query = Object.entries(params).filter(
    ([name, value]) => value !== undefined && !segments.some(s => s === `[${name}]` || s === `[...${name}]`),
  )
  return toAddress(pathname, query)
}

/** Keeps note of the address of every screen that comes to the front. */
export function useStackAddresses() {
  const key = frontKey(useRootNavigationState() as StackState | undefined)
  const address = useAddress()

  useEffect(() => {
    if (key) addresses.set(key, address)
  }, [key, address])
}

function frontKey(state: StackState | undefined): string | undefined {
  const route = state?.routes[state.index ?? 0]
  return route?.state ? frontKey(route.state) : route?.key
}

function toAddress(path: string, params: Iterable<[string, unknown]>) {
  const query = new URLSearchParams(
    [...params].map(([name, value]) => [name, String(value)] as [string, string]).sort(),
  )
  return `${path}?${query}`.replace(/\?$/, '')
}

type Step = { target: string; count: number }

/**
 * How many screens to take off each stack to reach that address; nothing when no stack holds it. The inner ones come
 * first: while the outer one brings them to the front, they hear nothing.
 */
export function findInStack(state: StackState | undefined, href: string, known = addresses): Step[] | undefined {
  const { pathname, searchParams } = new URL(href, 'http://app')
  return find(state, toAddress(decodeURIComponent(pathname), searchParams), known)
}

function find(state: StackState | undefined, address: string, known: Map<string, string>): Step[] | undefined {
  if (!state) return undefined
  const front = state.index ?? 0
  for (let i = front; i >= 0; i--) {
    const route = state.routes[i]!
    const inside = route.state
      ? find(route.state, address, known)
      : route.key && known.get(route.key) === address
        ? []
        : undefined
    if (inside) return i < front ? [...inside, { target: state.key!, count: front - i }] : inside
    // Only a stack remembers what lies below; other tabs stand beside the one in front.
    if (state.type !== 'stack') return undefined
  }
}

export function returnTo(steps: Step[], dispatch: (action: { type: string; target: string; payload: object }) => void) {
  for (const { target, count } of steps) dispatch({ type: 'POP', target, payload: { count } })
}

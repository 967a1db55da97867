import { useEffect, useSyncExternalStore } from 'react'

/** How high everything is that people press at the lower edge of the window. */
let heights: readonly { height: number }[] = []
const listeners = new Set<() => void>()

function change(next: typeof heights) {
  heights = next
  for (const listener of listeners) listener()
}

/** Keeps the notices at the lower edge above the caller, which stands there. The room of the device's own bar is apart. */
export function useFoot(height: number) {
  useEffect(() => {
    const own = { height }
    change([...heights, own])
    return () => change(heights.filter(other => other !== own))
  }, [height])
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}
const highest = () => Math.max(0, ...heights.map(({ height }) => height))

export const useFootHeight = () => useSyncExternalStore(subscribe, highest, highest)

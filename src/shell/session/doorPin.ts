import { useSyncExternalStore } from 'react'

let pin: string | undefined
const listeners = new Set<() => void>()

/** The PIN of whoever is at the door without an account. Nothing keeps it: neither the address nor the device. */
export function changeDoorPin(next: string | undefined) {
  pin = next
  for (const listener of listeners) listener()
}

function subscribe(listener: () => void) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

export const useDoorPin = () =>
  useSyncExternalStore(
    subscribe,
    () => pin,
    () => pin,
  )

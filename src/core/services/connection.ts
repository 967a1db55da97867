import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'
import { useSyncExternalStore } from 'react'

let isConnected: boolean | undefined
const listeners = new Set<() => void>()
const returnListeners = new Set<() => void>()

function note(state: NetworkState) {
  if (state.isConnected === isConnected) return
  const returns = isConnected === false && state.isConnected
  isConnected = state.isConnected
  for (const listener of listeners) listener()
  if (returns) for (const listener of returnListeners) listener()
}

let isWatched = false

function watch() {
  if (isWatched) return
  isWatched = true
  getNetworkStateAsync().then(note, () => {})
  addNetworkStateListener(note)
}

function join(group: Set<() => void>, listener: () => void) {
  watch()
  group.add(listener)
  return () => void group.delete(listener)
}

/** The device's connection to the network. */
export const connection = {
  isLost: () => isConnected === false,
  subscribe: (listener: () => void) => join(listeners, listener),
  /** Tells when a lost connection has returned. */
  onReturn: (listener: () => void) => join(returnListeners, listener),
  /** Waits for as long as the connection is lost. */
  untilBack: () =>
    new Promise<void>(done => {
      if (isConnected !== false) return done()
      const leave = join(returnListeners, () => {
        leave()
        done()
      })
    }),
}

export const useConnectionLost = () => useSyncExternalStore(connection.subscribe, connection.isLost, connection.isLost)

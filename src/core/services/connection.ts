import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network'
import { useSyncExternalStore } from 'react'

let isConnected: boolean | undefined
const listeners = new Set<() => void>()

function tell(state: NetworkState) {
  if (state.isConnected === isConnected) return
  isConnected = state.isConnected
  for (const listener of listeners) listener()
}

let isWatched = false

function subscribe(listener: () => void) {
  if (!isWatched) {
    isWatched = true
    getNetworkStateAsync().then(tell, () => {})
    addNetworkStateListener(tell)
  }
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** Whether the device has a connection; undefined until that is known. */
export const connection = { subscribe, isConnected: () => isConnected }

export const useConnection = () => useSyncExternalStore(subscribe, connection.isConnected, connection.isConnected)

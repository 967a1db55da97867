import { type ReactNode, useSyncExternalStore } from 'react'
import { persistor } from './appStore'

/** Holds the screens back until the stored draft has been read. */
export function PersistGate({ children }: { children: ReactNode }) {
  return useSyncExternalStore(persistor.subscribe, persistor.isRestored, persistor.isRestored) ? children : null
}

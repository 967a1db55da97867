import type { Reducer, Store, UnknownAction } from '@reduxjs/toolkit'
import { AsyncStorageService } from '../services/AsyncStorageService'

const storageKey = 'persist:root'
const RESTORED = 'persistence/restored'

/** Lays what was stored over the slice's initial state. A damaged record counts as none. */
export function restorable<State extends object>(name: string, reducer: Reducer<State>): Reducer<State> {
  return (state, action) =>
    action.type === RESTORED
      ? overlay(reducer(undefined, action), (action as UnknownAction & { stored: unknown }).stored, name)
      : reducer(state, action)
}

function overlay<State extends object>(initial: State, stored: unknown, name: string): State {
  if (!isRecord(stored) || !isRecord(stored[name])) return initial
  const slice = stored[name]
  const fits = Object.entries(initial).every(
    ([field, value]) => !(field in slice) || kind(slice[field]) === kind(value),
  )
  return fits ? { ...initial, ...slice } : initial
}

const kind = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value)

const isRecord = (value: unknown): value is Record<string, unknown> => kind(value) === 'object'

/** Reads the named slices back once, then writes them after every change of theirs. */
export function createPersistor(store: Store<Record<string, unknown>>, names: string[]) {
  let isRestored = false
  const listeners = new Set<() => void>()
  const persisted = () => Object.fromEntries(names.map(name => [name, store.getState()[name]]))

  async function restore() {
    // A storage that can't be read must not keep the app closed.
    const text = await AsyncStorageService.getItem(storageKey).catch(() => null)
    store.dispatch({ type: RESTORED, stored: parse(text) })
    let written = persisted()
    store.subscribe(() => {
      const current = persisted()
      if (names.every(name => current[name] === written[name])) return
      written = current
      AsyncStorageService.setItem(storageKey, JSON.stringify(current)).catch(() => {})
    })
    isRestored = true
    for (const listener of listeners) listener()
  }
  void restore()

  return {
    isRestored: () => isRestored,
    subscribe(listener: () => void) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
  }
}

function parse(text: string | null): unknown {
  try {
    return text && JSON.parse(text)
  } catch {
    return undefined
  }
}

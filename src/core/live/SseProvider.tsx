import { createContext, type ReactNode, use, useEffect, useReducer } from 'react'
import { AppState } from 'react-native'
import { useManifestQuery } from '../api/tenant'
import { UrlSerializer } from '../api/UrlSerializer'
import { restBaseUrl } from '../config/addresses'
import { connection } from '../services/connection'
import { openEventStream } from './eventStream'

type State = { data: unknown }
type Action = { type: 'update'; data: unknown } | { type: 'clear' }

export function sseReducer(_: State, action: Action): State {
  if (action.type === 'update') return { data: action.data }
  if (action.type === 'clear') return { data: null }
  throw new Error(`SseContext knows no action "${(action as Action).type}"`)
}

const SseContext = createContext<State | undefined>(undefined)

/** The last message of the provider around the caller. */
export function useSse() {
  const state = use(SseContext)
  if (!state) throw new Error('`useSse` must be used within a `SseProvider`')
  return state
}

type SseProviderProps = {
  /** Where the school tells it, below the address of its back end. */
  pathname: string
  /** The type of the events to listen to. */
  event: string
  params?: Record<string, unknown>
  children?: ReactNode
  onReceive?: (message: unknown) => void
  /** Also after a drop: what was told meanwhile has been missed. */
  onConnect?: () => void
  /** Listens to nothing yet. */
  skip?: boolean
}

/** Listens to what the school tells about one thing, for as long as it is on screen. */
export function SseProvider({ pathname, event, params = {}, children, skip = false, ...listener }: SseProviderProps) {
  const { onReceive, onConnect } = listener
  const [state, dispatch] = useReducer(sseReducer, { data: [] })
  const { data: manifest } = useManifestQuery()
  const base = manifest?.fe_keys.REST_BASE_URL || restBaseUrl

  // biome-ignore lint/correctness/useExhaustiveDependencies: a stream keeps the parameters and the listener it began with
  useEffect(() => {
    if (skip || !pathname || !event) return
    const address = `${base}${pathname}?${UrlSerializer.serializeParams(params)}`
    function receive(text: string) {
      const message = readJson(text)
      if (message === undefined) return
      dispatch({ type: 'update', data: message })
      onReceive?.(message)
    }
    const stream = openEventStream(address, event, receive, onConnect)
    const front = AppState.addEventListener('change', state => state === 'active' && stream.renew())
    const forgetLine = connection.onReturn(stream.renew)
    return () => {
      front.remove()
      forgetLine()
      stream.close()
      dispatch({ type: 'clear' })
    }
  }, [base, pathname, event, skip])

  return <SseContext.Provider value={state}>{children}</SseContext.Provider>
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

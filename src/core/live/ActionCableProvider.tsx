import { useFocusEffect } from 'expo-router'
import { createContext, type ReactNode, use, useCallback, useLayoutEffect, useReducer, useRef } from 'react'
import type { ChannelName } from '../enums/channels'
import { openEventSocket } from './eventSocket'

export type ChannelMessage = { identifier: { channel: string }; message: unknown }

type State = { data: ChannelMessage[] }
type Action = { type: 'shift'; data: ChannelMessage[] } | { type: 'clear' }

export function actionCableReducer(_: State, action: Action): State {
  if (action.type === 'shift') return { data: action.data }
  if (action.type === 'clear') return { data: [] }
  throw new Error(`ActionCableContext knows no action "${(action as Action).type}"`)
}

const ActionCableContext = createContext<State | undefined>(undefined)

/** The last message of the provider around the caller. */
export function useActionCable() {
  const state = use(ActionCableContext)
  if (!state) throw new Error('`useActionCable` must be used within a `ActionCableProvider`')
  return state
}

type Listener = {
  /** Also after a drop. What was asked for before this time may have changed without a word. */
  onConnect?: (time: number) => void
  onDisconnect?: () => void
  onReceive?: (message: ChannelMessage) => void
  /** Nobody listens any more. */
  onLeave?: () => void
}

export type Channel = Listener & {
  channelName: ChannelName
  /** Says more closely whose channel it is. */
  initialData?: Record<string, unknown>
  /** Listens to nothing yet. */
  skip?: boolean
}

/** A break before the next try, in milliseconds. */
const pause = 3000

/** Listens to one of the school's live channels, and hands its last message on to whoever is inside. */
export function ActionCableProvider({ children, ...channel }: Channel & { children?: ReactNode }) {
  const [state, dispatch] = useReducer(actionCableReducer, { data: [] })
  useChannel({
    ...channel,
    onReceive(message) {
      channel.onReceive?.(message)
      dispatch({ type: 'shift', data: [message] })
    },
    onLeave() {
      channel.onLeave?.()
      dispatch({ type: 'clear' })
    },
  })
  return <ActionCableContext.Provider value={state}>{children}</ActionCableContext.Provider>
}

/** Listens to one of the school's live channels for as long as the screen around it is in front. */
export function useChannel({ channelName, initialData, skip = false, ...listener }: Channel) {
  const latest = useRef<Listener>(listener)
  useLayoutEffect(() => {
    latest.current = listener
  })
  // The school compares it letter by letter.
  const identifier = JSON.stringify({ channel: channelName, ...initialData })

  useFocusEffect(
    useCallback(() => {
      if (skip) return
      let socket: WebSocket | undefined
      let nextTry: ReturnType<typeof setTimeout>
      let isInFront = true
      // What the screen asks for in this moment needn't be asked for again, but after a drop all of it.
      let missedUntil = Date.now() - 1000
      const send = (command: string) => socket!.send(JSON.stringify({ command, identifier }))

      async function connect() {
        socket = await openEventSocket()
        if (!isInFront) return socket.close()
        socket.onopen = () => {
          send('subscribe')
          latest.current.onConnect?.(missedUntil)
          missedUntil = Number.POSITIVE_INFINITY
        }
        socket.onmessage = ({ data }) => {
          const message = readMessage(String(data), channelName)
          if (message) latest.current.onReceive?.(message)
        }
        // A screen may stay in front all day, and no connection lasts that long.
        socket.onclose = () => {
          latest.current.onDisconnect?.()
          nextTry = setTimeout(connect, pause)
        }
      }
      void connect()

      return () => {
        isInFront = false
        clearTimeout(nextTry)
        if (socket) {
          if (socket.readyState === WebSocket.OPEN) send('unsubscribe')
          socket.onopen = socket.onmessage = null
          socket.onclose = () => latest.current.onDisconnect?.()
          socket.close()
        }
        latest.current.onLeave?.()
      }
    }, [identifier, channelName, skip]),
  )
}

const protocolMessages = ['welcome', 'ping', 'confirm_subscription']

function readMessage(text: string, channel: string): ChannelMessage | undefined {
  try {
    const message = JSON.parse(text)
    if (protocolMessages.includes(message.type) || !message.identifier) return undefined
    const identifier = JSON.parse(message.identifier)
    return identifier.channel === channel ? { ...message, identifier } : undefined
  } catch {
    return undefined
  }
}

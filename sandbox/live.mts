import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { type WebSocket, WebSocketServer } from 'ws'
import type { ChannelName } from '../src/core/enums/channels.ts'
import { cookieToken, userOf } from './rest.mts'

type Identifier = { channel: ChannelName; user_id?: string }
/** What each connection listens to, by the text under which it subscribed. */
const subscriptions = new Map<WebSocket, Map<string, Identifier>>()
const server = new WebSocketServer({ noServer: true })

/** Opens the event stream to whoever has a session. A browser proves it by its cookie, a phone by the token itself. */
export function acceptListener(request: IncomingMessage, socket: Duplex, head: Buffer) {
  // Whoever breaks off before the answer takes nobody else’s school along.
  socket.on('error', () => socket.destroy())
  const user = userOf(request.headers.authorization) ?? userOf(cookieToken(request))
  if (!user) return socket.end('HTTP/1.1 401 Unauthorized\r\n\r\n')
  server.handleUpgrade(request, socket, head, connection => {
    const channels = new Map<string, Identifier>()
    subscriptions.set(connection, channels)
    connection.on('close', () => subscriptions.delete(connection))
    connection.on('error', () => connection.terminate())
    connection.on('message', data => {
      const command = readCommand(String(data))
      if (!command) return connection.close(1003)
      const { command: name, identifier, asked } = command
      const isOwn = asked.user_id === undefined || asked.user_id === user._id
      if (name === 'unsubscribe') channels.delete(identifier)
      if (name !== 'subscribe') return
      if (isOwn) channels.set(identifier, asked)
      connection.send(JSON.stringify({ identifier, type: isOwn ? 'confirm_subscription' : 'reject_subscription' }))
    })
    connection.send(JSON.stringify({ type: 'welcome' }))
  })
}

function readCommand(text: string) {
  try {
    const { command, identifier } = JSON.parse(text) as { command: string; identifier: string }
    return { command, identifier, asked: JSON.parse(identifier) as Identifier }
  } catch {
    return undefined
  }
}

/** Tells everybody on a channel; with a user's id only those who listen as that user. */
export function broadcast({ channel, message, user_id }: Identifier & { message: unknown }) {
  for (const [connection, channels] of subscriptions) {
    for (const [identifier, asked] of channels) {
      if (asked.channel === channel && (user_id === undefined || asked.user_id === user_id))
        connection.send(JSON.stringify({ identifier, message }))
    }
  }
}

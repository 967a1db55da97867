import { render, screen } from '@testing-library/react-native'
import * as mockReact from 'react'
import { Text } from 'react-native'
import { LuStorageService } from '../services/LuStorageService'
import { ActionCableProvider, useActionCable } from './ActionCableProvider'

/** Whether the screen around the provider is in front. */
const mockFocus = mockReact.createContext(true)
jest.mock('expo-router', () => ({
  useFocusEffect(effect: () => (() => void) | undefined) {
    const isInFront = mockReact.use(mockFocus)
    mockReact.useEffect(() => (isInFront ? effect() : undefined), [effect, isInFront])
  },
}))

/** The school's end of each connection that was opened. */
const connections: Connection[] = []
class Connection {
  static OPEN = 1
  readyState = 0
  sent: string[] = []
  onopen: (() => void) | null = null
  onmessage: ((event: { data: string }) => void) | null = null
  onclose: (() => void) | null = null
  constructor(
    _url: string,
    _protocols: null,
    readonly options: { headers: object },
  ) {
    connections.push(this)
  }
  send(text: string) {
    this.sent.push(text)
  }
  close() {
    this.readyState = 3
    this.onclose?.()
  }
  open() {
    this.readyState = 1
    this.onopen?.()
  }
  tell(message: unknown) {
    this.onmessage?.({ data: typeof message === 'string' ? message : JSON.stringify(message) })
  }
}

beforeEach(() => {
  connections.length = 0
  connected.mockClear()
  Object.assign(globalThis, { WebSocket: Connection, IS_REACT_ACT_ENVIRONMENT: false })
})

const identifier = '{"channel":"UserNotificationChannel","user_id":"7"}'
const heard = jest.fn()
const connected = jest.fn()
const Last = () => <Text>{`Last: ${JSON.stringify(useActionCable().data.map(({ message }) => message))}`}</Text>
const channel = ({ isInFront = true, skip = false }) => (
  <mockFocus.Provider value={isInFront}>
    <ActionCableProvider
      channelName="UserNotificationChannel"
      initialData={{ user_id: '7' }}
      skip={skip}
      onConnect={connected}
      onReceive={({ message }) => heard(message)}
    >
      <Last />
    </ActionCableProvider>
  </mockFocus.Provider>
)

test('listens anew each time the screen comes to the front, and once there is somebody to listen for', async () => {
  const { rerender } = await render(channel({ skip: true }))
  expect(connections).toHaveLength(0)

  await rerender(channel({}))
  connections[0]!.open()
  await rerender(channel({ isInFront: false }))
  expect(connections[0]).toMatchObject({
    readyState: 3,
    sent: ['subscribe', 'unsubscribe'].map(command => JSON.stringify({ command, identifier })),
  })

  await rerender(channel({}))
  connections[1]!.open()
  expect(connections[1]!.sent).toEqual([JSON.stringify({ command: 'subscribe', identifier })])
  expect(connections).toHaveLength(2)
})

test('hands on what its channel says and nothing else, and forgets it when the screen goes', async () => {
  const { rerender } = await render(channel({}))
  connections[0]!.open()
  for (const message of [
    { type: 'welcome' },
    { type: 'ping', message: 1 },
    { type: 'confirm_subscription', identifier },
    { type: 'disconnect', reason: 'restart' },
    { identifier: '{"channel":"LeadChannel"}', message: 'of another channel' },
    { identifier: 'no record', message: 'unreadable' },
    'no JSON',
    'null',
    { identifier, message: 'first' },
    { identifier, message: 'second' },
  ])
    connections[0]!.tell(message)
  expect(heard.mock.calls).toEqual([['first'], ['second']])
  expect(await screen.findByText('Last: ["second"]')).toBeVisible()

  await rerender(channel({ isInFront: false }))
  expect(await screen.findByText('Last: []')).toBeVisible()
})

test('a dropped connection is opened again, for as long as the screen is in front, and may have missed anything', async () => {
  await LuStorageService.setItem('token', 'Bearer 1')
  const { rerender } = await render(channel({}))
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] })
  connections[0]!.open()
  connections[0]!.close()
  await jest.runAllTimersAsync()
  connections[1]!.open()
  expect(connections[1]!.options).toEqual({ headers: { Authorization: 'Bearer 1' } })
  expect(connections[1]!.sent).toEqual([JSON.stringify({ command: 'subscribe', identifier })])
  const [[missedAtFirst], [missedLater]] = connected.mock.calls
  // The screen has just asked for its content.
  expect(missedAtFirst).toBeLessThan(Date.now())
  expect(missedLater).toBe(Number.POSITIVE_INFINITY)

  connections[1]!.close()
  await rerender(channel({ isInFront: false }))
  await jest.runAllTimersAsync()
  jest.useRealTimers()
  expect(connections).toHaveLength(2)
})

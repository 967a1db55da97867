import { render, screen, waitFor } from '@testing-library/react-native'
import { addNetworkStateListener } from 'expo-network'
import { AppState, Text } from 'react-native'
import { Provider } from 'react-redux'
import { opened, openStore } from '../../../test/school'
import { catchStreams } from '../../../test/streams'
import { LuStorageService } from '../services/LuStorageService'
import { SseProvider, useSse } from './SseProvider'

const heard = jest.fn()
const Last = () => <Text>{`Last: ${JSON.stringify(useSse().data)}`}</Text>

async function listen() {
  const { store } = openStore({})
  const { streams, next } = catchStreams()
  const provider = (id: string, skip = false) => (
    <Provider store={store}>
      <SseProvider pathname="/state" event="state" params={{ id }} skip={skip} onReceive={heard}>
        <Last />
      </SseProvider>
    </Provider>
  )
  const { rerender, unmount } = await render(provider('1', true))
  opened.push(unmount)
  return { streams, next, show: (id: string, skip?: boolean) => rerender(provider(id, skip)) }
}

beforeEach(() => {
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  heard.mockClear()
})

test('hands on the events of its type, however they are cut, and closes with the provider', async () => {
  await LuStorageService.setItem('token', 'Bearer 1')
  const { next, show } = await listen()
  await show('1')
  const stream = await next(1)
  expect(stream.address).toMatch(/\/api\/v1\/state\?id=1$/)
  expect(stream.init).toMatchObject({ headers: { Authorization: 'Bearer 1' }, credentials: 'include' })

  for (const text of [
    ':\n\nevent: other\ndata: "of another type"\n\n',
    'event: state\ndata:\n\nevent: state\ndata: no JSON\n\n',
    'event: sta',
    'te\r\ndata: {"data":\r\ndata: "1"}\r\n\r',
    '\nid: 7\ndata: {"data":"2"}\nevent:state\n\nevent: state\ndata: "unfinished"',
  ])
    stream.tell(text)
  expect(await screen.findByText('Last: {"data":"2"}')).toBeVisible()
  expect(heard.mock.calls).toEqual([[{ data: '1' }], [{ data: '2' }]])

  // Other parameters alone are no reason to begin anew.
  await show('2')
  expect(stream.isOpen).toBe(true)
  await show('2', true)
  expect(stream.isOpen).toBe(false)
  stream.tell('\n\n')
  expect(await screen.findByText('Last: null')).toBeVisible()
  expect(heard).toHaveBeenCalledTimes(2)
})

test('a provider that goes while the session is still being read leaves nothing open', async () => {
  const { streams, next, show } = await listen()
  let hand = (_token: string | null) => {}
  const read = jest.spyOn(LuStorageService, 'getItem').mockReturnValueOnce(
    new Promise(done => {
      hand = done
    }),
  )
  await show('late')
  await waitFor(() => expect(read).toHaveBeenCalled())
  await show('late', true)
  hand(null)
  await show('next')
  await next(1)
  expect(streams.map(({ address }) => address.split('?')[1])).toEqual(['id=next'])
})

test('a phone that wakes up or finds its connection again listens anew, and misses nothing in between', async () => {
  const wakes: ((state: 'active') => void)[] = []
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, wake) => {
    wakes.push(wake)
    return { remove() {} }
  })
  const { next, show } = await listen()
  await show('1')
  const first = await next(1)
  wakes[0]!('active')
  expect(first.isOpen).toBe(true)
  const second = await next(2)
  await waitFor(() => expect(first.isOpen).toBe(false))
  second.tell('event: state\ndata: "here"\n\n')
  await waitFor(() => expect(heard).toHaveBeenCalledWith('here'))

  const [noteLine] = jest.mocked(addNetworkStateListener).mock.lastCall!
  noteLine({ isConnected: false })
  noteLine({ isConnected: true })
  await next(3)
  await waitFor(() => expect(second.isOpen).toBe(false))
})

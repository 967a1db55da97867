import { openEventStream } from './eventStream'

test('without a network, a phone that wakes up leaves no try behind', async () => {
  jest.useFakeTimers()
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('Network request failed'))
  const stream = openEventStream('https://school.test/state', 'state', () => {})
  stream.renew()
  await jest.advanceTimersByTimeAsync(100)
  expect(fetch).toHaveBeenCalledTimes(2)
  stream.close()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(fetch).toHaveBeenCalledTimes(2)
})

import { CaptchaRequests } from './captcha'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function begin() {
  const runPage = jest.fn()
  const requests = new CaptchaRequests(runPage)
  const onToken = jest.fn()
  const onTimeout = jest.fn()
  return { runPage, requests, onToken, onTimeout, ask: () => requests.executeRecaptcha(onToken, onTimeout) }
}

test('the token that waits is handed over at the first look, that of the new run at the next request', () => {
  const { requests, onToken, ask } = begin()
  requests.receive('first run')
  ask()
  expect(onToken).not.toHaveBeenCalled()
  jest.advanceTimersByTime(500)
  requests.receive('second run')
  ask()
  jest.advanceTimersByTime(500)
  expect(onToken.mock.calls).toEqual([['first run'], ['second run']])
})

test('the 26th look still counts; after it the request is over and a new one can begin', () => {
  const { requests, onToken, onTimeout, ask } = begin()
  ask()
  jest.advanceTimersByTime(25 * 500)
  requests.receive('late')
  jest.advanceTimersByTime(500)
  expect(onToken).toHaveBeenCalledWith('late')

  ask()
  jest.advanceTimersByTime(26 * 500 - 1)
  expect(onTimeout).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1)
  expect(onTimeout).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(60_000)
  expect(onTimeout).toHaveBeenCalledTimes(1)
})

test('a second request while one runs is ignored, and a token about to expire isn’t handed out', () => {
  const { requests, runPage, onToken, ask } = begin()
  requests.receive('old')
  jest.advanceTimersByTime(111_000)
  ask()
  ask()
  expect(runPage).toHaveBeenCalledTimes(1)
  jest.advanceTimersByTime(500)
  expect(onToken).not.toHaveBeenCalled()
  requests.receive('new')
  jest.advanceTimersByTime(1000)
  expect(onToken.mock.calls).toEqual([['new']])
})

import { AppState } from 'react-native'

test('on a phone, too, what is on screen is read anew when its owner returns to the app', () => {
  const listen = jest.spyOn(AppState, 'addEventListener')
  const { store } = require('./appStore') as typeof import('./appStore')
  const isInFront = () => store.getState().api.config.focused
  const tell = (state: 'background' | 'active') => {
    for (const [, listener] of listen.mock.calls) listener(state)
  }
  tell('background')
  expect(isInFront()).toBe(false)
  tell('active')
  expect(isInFront()).toBe(true)
})

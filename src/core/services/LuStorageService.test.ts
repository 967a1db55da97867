import AsyncStorage from '@react-native-async-storage/async-storage'
import * as SecureStore from 'expo-secure-store'

/** The app as it starts anew, on the same phone. */
function start(): typeof import('./LuStorageService').LuStorageService {
  let service: ReturnType<typeof start>
  jest.isolateModules(() => {
    jest.doMock('@react-native-async-storage/async-storage', () => AsyncStorage)
    jest.doMock('expo-secure-store', () => SecureStore)
    service = require('./LuStorageService').LuStorageService
  })
  return service!
}

test('a new installation begins without the session of a deleted one, and keeps its own over restarts and updates', async () => {
  // An iPhone has kept it.
  await SecureStore.setItemAsync('token', 'of the last person')
  const first = start()
  expect(await Promise.all([first.getItem('token'), first.getItem('token')])).toEqual([null, null])
  await first.setItem('token', 'Bearer 1')
  expect(await start().getItem('token')).toBe('Bearer 1')

  await AsyncStorage.clear()
  const next = start()
  await next.setItem('token', 'Bearer 2')
  expect(await next.getItem('token')).toBe('Bearer 2')
})

// Android’s native part has nobody to tell, and falls over it.
const callNobody = () => {
  throw new Error('NullPointerException')
}
const nativePart = {
  android: { init() {}, deviceAttributes: () => '{}', setPerson: callNobody, clearPerson: callNobody },
  ios: { init() {}, deviceAttributes: () => '{}', setPerson: jest.fn(), clearPerson: jest.fn() },
}

test.each(['android', 'ios'] as const)('reports on %s name whoever is signed in, and nobody afterwards', async os => {
  Object.assign(process.env, { EXPO_PUBLIC_ENVIRONMENT: 'staging', EXPO_PUBLIC_ERROR_REPORTING_TOKEN: 'token' })
  // It tells of each report that arrives.
  jest.spyOn(console, 'log').mockImplementation()
  const sent = jest.spyOn(globalThis, 'fetch').mockReset().mockResolvedValue(new Response('{"err":0}'))
  jest.isolateModules(() => {
    const { NativeModules, Platform } = require('react-native')
    Platform.OS = os
    NativeModules.RollbarReactNative = nativePart[os]
    const { rollbarClient } = require('./rollbarClient')
    rollbarClient.start()
    rollbarClient.setPerson('7')
    rollbarClient.error('A page broke', new Error('first'))
    rollbarClient.clearPerson()
    rollbarClient.error('A page broke', new Error('second'))
  })
  while (sent.mock.calls.length < 2) await new Promise(setImmediate)
  expect(sent.mock.calls.map(([, request]) => JSON.parse(String(request?.body)).data.person.id)).toEqual(['7', null])
})

// What a phone has and Node hasn’t. Everything above it is the app’s and its packages’ own code.
process.env.RNTL_SKIP_AUTO_CLEANUP = 'true'
// A notice that would still be on screen keeps nobody waiting at the end.
const { setTimeout: start } = globalThis
// And for an answer the app waits longer than on a phone: a busy machine may compile its next screen for minutes.
const longer = { 30000: 600_000 }
globalThis.setTimeout = (call, time, ...rest) => start(call, longer[time] ?? time, ...rest).unref()

const modules = '../../node_modules'
const mockNetwork = require('./network')
for (const folder of ['src', 'build'])
  jest.doMock(`${modules}/expo/${folder}/winter/fetch/ExpoFetchModule`, () => ({ ExpoFetchModule: mockNetwork }))

// React Native’s own web APIs in place of Node’s, and its own components in place of its stand-ins for tests.
const reactNative = name => jest.requireActual(`${modules}/react-native/${name}`)
const { Headers, Request, Response } = jest.requireActual('whatwg-fetch')
const { default: FormData } = reactNative('Libraries/Network/FormData')
jest.requireActual(`${modules}/expo/src/winter/FormData`).installFormDataPatch(FormData)
const { AbortController } = reactNative('src/private/webapis/dom/abort-api/AbortController')
const { AbortSignal_public: AbortSignal } = reactNative('src/private/webapis/dom/abort-api/AbortSignal')
const { WebSocket } = mockNetwork
Object.assign(globalThis, { Headers, Request, Response, FormData, AbortController, AbortSignal, WebSocket })

const components = ['View/View', 'TextInput/TextInput', 'ScrollView/ScrollView', 'RefreshControl/RefreshControl']
for (const name of ['Text/Text', 'Image/Image', 'Modal/Modal', ...components.map(each => `Components/${each}`)])
  jest.doMock(`react-native/Libraries/${name}`, () => jest.requireActual(`react-native/Libraries/${name}`))
jest.doMock('react-native/Libraries/Components/View/ViewNativeComponent', () => {
  const View = jest.requireActual('@react-native/jest-preset/jest/mockNativeComponent').default('View')
  // Of the roles that the app uses, phones know all but these.
  const unknownRoles = ['listbox', 'gridcell', 'menuitemradio']
  return {
    __esModule: true,
    default(props) {
      if (unknownRoles.includes(props.role)) console.error(`Unsupported Role value: ${props.role}`)
      return require('react').createElement(View, props)
    },
  }
})
if (process.env.EXPO_OS === 'ios')
  jest.doMock(
    'react-native/Libraries/Modal/RCTModalHostViewNativeComponent',
    () => require('./modalHost').ModalHostView,
  )
require('@shopify/flash-list/jestSetup')
require('react-native/Libraries/ReactNative/UIManager').default.getViewManagerConfig = () => ({})

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
jest.mock('expo-secure-store', () => {
  const values = new Map()
  return {
    getItemAsync: async key => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async key => void values.delete(key),
  }
})
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: () => ({ remove() {} }),
}))
// Without a key for it the app never calls it.
jest.mock('react-native-onesignal', () => ({}))
// A page that posts the token of the sandbox’s captcha.
jest.mock('react-native-webview', () => {
  const { useEffect, useImperativeHandle } = require('react')
  return function WebView({ source, onMessage, ref }) {
    const reload = () =>
      fetch(source.uri)
        .then(answer => answer.text())
        .then(page => onMessage({ nativeEvent: { data: /postMessage\('([^']+)'/.exec(page)[1] } }))
        .catch(() => {})
    useImperativeHandle(ref, () => ({ reload }))
    useEffect(() => void reload(), [])
    return null
  }
})
// A camera that sees what a story holds up.
jest.mock('expo-camera', () => ({
  useCameraPermissions: () => [{ granted: true }],
  CameraView: jest.fn(() => null),
}))
// A library with one photo.
jest.mock('expo-image-picker', () => ({
  async launchImageLibraryAsync() {
    await require('./modalHost').openPicker()
    return { assets: [{ uri: 'file:///photo.jpg', type: 'image', mimeType: 'image/jpeg', fileName: 'photo.jpg' }] }
  },
}))
jest.mock('expo-document-picker', () => ({ getDocumentAsync: jest.fn() }))
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: {},
  ImageManipulator: { manipulate: uri => ({ renderAsync: async () => ({ saveAsync: async () => ({ uri }) }) }) },
}))
jest.mock('expo-file-system', () => require('./files'))
jest.mock('expo-media-library', () => ({
  requestPermissionsAsync: async () => ({ granted: true }),
  Asset: { create: async () => {} },
}))

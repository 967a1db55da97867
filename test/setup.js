jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
// The phone's secure store, as far as the app uses it.
jest.mock('expo-secure-store', () => {
  const values = new Map()
  return {
    getItemAsync: async key => values.get(key) ?? null,
    setItemAsync: async (key, value) => void values.set(key, value),
    deleteItemAsync: async key => void values.delete(key),
  }
})
// The connection of the machine is none of a test's business.
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ isConnected: true }),
  addNetworkStateListener: jest.fn(() => ({ remove() {} })),
}))
jest.mock('@/core/services/PushNotificationService', () => ({
  PushNotificationService: { init: jest.fn(), login: jest.fn(), logout: jest.fn() },
}))
// Nobody waits for movements here.
jest.mock('@/ui/theme/useReducedMotion', () => ({ useReducedMotion: () => true }))
// How layers wait for each other on an iPhone is up to the phones’ stories.
jest.mock('@/ui/overlays/turns', () => ({
  useTurn: isOpen => ({ stage: isOpen ? 'coming' : 'out' }),
  inTurn: close => close,
  hideLayer: async () => {},
  hideUpperLayers: async () => {},
  arrival: () => undefined,
}))

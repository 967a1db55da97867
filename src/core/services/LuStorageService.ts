import * as SecureStore from 'expo-secure-store'

/** Keeps the session token, in the phone's secure store. */
export const LuStorageService = {
  getItem: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  setItem: (key: string, value: string): Promise<void> => SecureStore.setItemAsync(key, value),
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
  /** Nobody but the app itself stores anything here. */
  watchItem(_key: string, _hear: (value: string | null) => void) {},
}

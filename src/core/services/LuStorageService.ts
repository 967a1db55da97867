import * as SecureStore from 'expo-secure-store'
import { AsyncStorageService } from './AsyncStorageService'

const begun = new Map<string, Promise<void>>()

/** An iPhone keeps the secure store of a deleted app. Whoever installs it anew begins without what was in there. */
function begin(key: string) {
  if (!begun.has(key))
    begun.set(
      key,
      forgetEarlierInstallation(key).catch(() => {}),
    )
  return begun.get(key)
}

async function forgetEarlierInstallation(key: string) {
  // The ordinary storage goes with the app, and stays when it is updated.
  const mark = `${key}:installed`
  if (await AsyncStorageService.getItem(mark)) return
  await SecureStore.deleteItemAsync(key)
  await AsyncStorageService.setItem(mark, 'yes')
}

/** Keeps the session token, in the phone's secure store. */
export const LuStorageService = {
  async getItem(key: string): Promise<string | null> {
    await begin(key)
    return SecureStore.getItemAsync(key)
  },
  async setItem(key: string, value: string): Promise<void> {
    await begin(key)
    await SecureStore.setItemAsync(key, value)
  },
  removeItem: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
  /** Nobody but the app itself stores anything here. */
  watchItem(_key: string, _hear: (value: string | null) => void) {},
}

import * as SecureStore from 'expo-secure-store'
import { AsyncStorageService } from './AsyncStorageService'

/** What has been stored or removed since the app began: it counts also on a phone that can’t store anything. */
const known = new Map<string, string | null>()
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

async function getItem(key: string): Promise<string | null> {
  await begin(key)
  return known.has(key) ? known.get(key)! : SecureStore.getItemAsync(key)
}

/** Keeps the session token, in the phone's secure store. */
export const LuStorageService = {
  getItem,
  /** Nobody but the app itself stores anything here. */
  getLatest: getItem,
  async setItem(key: string, value: string): Promise<void> {
    await begin(key)
    known.set(key, value)
    await SecureStore.setItemAsync(key, value).catch(() => {})
  },
  async removeItem(key: string): Promise<void> {
    await begin(key)
    known.set(key, null)
    await SecureStore.deleteItemAsync(key).catch(() => {})
  },
  watchItem(_key: string, _hear: (value: string | null) => void) {},
}

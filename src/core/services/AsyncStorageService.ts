import AsyncStorage from '@react-native-async-storage/async-storage'

/** The device's ordinary storage, where the enrolment draft survives a restart. */
export const AsyncStorageService = {
  getItem: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  setItem: (key: string, value: string): Promise<void> => AsyncStorage.setItem(key, value),
  removeItem: (key: string): Promise<void> => AsyncStorage.removeItem(key),
}

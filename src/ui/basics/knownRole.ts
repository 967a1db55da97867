import { Platform, type Role } from 'react-native'

const unknownToPhones = ['listbox', 'gridcell', 'menuitemradio']

/** A role of browsers, for whatever phones draw, too: they would drop some with an error. */
export const knownRole = (role: string) =>
  (Platform.OS !== 'web' && unknownToPhones.includes(role) ? undefined : role) as Role | undefined

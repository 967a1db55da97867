import { Linking, Platform } from 'react-native'

/** Whether an address leads to a page outside the app, a mailbox or a phone. A `javascript:` one would act within it. */
export const isOutward = (address: string) => /^(https?:\/\/|mailto:|tel:)/i.test(address)

/** In a browser a page opens beside this one, or takes its place; phones have no such choice. */
type Open = (address: string, ...target: ['_self'?]) => Promise<unknown>

let openedAt = 0
/** Notes that somebody leads themselves out. */
export const noteOpening = () => {
  openedAt = Date.now()
}
export const isOpeningOutside = () => Date.now() - openedAt < 1000

/** Hands an address to the browser, or to another app. Phones also know addresses of their own, such as the store's. */
export const openOutside: Open = async (address, ...target) => {
  noteOpening()
  if (Platform.OS !== 'web' || isOutward(address)) await (Linking.openURL as Open)(address, ...target)
}

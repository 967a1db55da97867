/** An address that came from outside, if it leads to a page of the app; "//host" would lead elsewhere. */
export const inAppPath = (address: unknown): string | undefined =>
  typeof address === 'string' && /^\/(?![/\\])/.test(address) && isReadable(address) ? address : undefined

/** The router fails at a "%" that begins no character. */
function isReadable(address: string) {
  try {
    return decodeURIComponent(address) !== ''
  } catch {
    return false
  }
}

/** An address that came from outside, if it leads to a page of the app; "//host" would lead elsewhere. */
export const inAppPath = (address: unknown): string | undefined =>
  typeof address === 'string' && /^\/(?![/\\])/.test(address) ? address : undefined

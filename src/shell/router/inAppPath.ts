/**
 * An address that came from outside, if it leads to a page of the app; "//host" would lead elsewhere. The first page of
 * an area may come by its name alone, as "onboarding".
 */
export function inAppPath(address: unknown): string | undefined {
  if (typeof address !== 'string') return undefined
  if (/^[\w-]+$/.test(address)) return `/${address}`
  const path = address.startsWith('/') && read(address)
  // Browsers pass over line breaks and tabs, wherever they stand.
  return path && !/^\/\s*[/\\]/.test(path) ? address : undefined
}

/** The router fails at a "%" that begins no character. */
function read(address: string) {
  try {
    return decodeURIComponent(address)
  } catch {
    return undefined
  }
}

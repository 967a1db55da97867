/**
 * Builds a request path in which inserted values stay single segments, whatever a person typed:
 * path`/users/${userId}/update_profile`.
 */
export function path(parts: TemplateStringsArray, ...segments: (string | number)[]): string {
  return parts.reduce((built, part, i) => built + encodeSegment(segments[i - 1]) + part)
}

function encodeSegment(value: string | number | undefined): string {
  const segment = String(value ?? '')
  // Browsers resolve "." and ".." even when they are encoded, and an empty segment joins its neighbours.
  if (segment === '' || segment === '.' || segment === '..') throw new Error(`"${segment}" can't be part of an address`)
  return encodeURIComponent(segment)
}

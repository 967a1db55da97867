/** Twelve characters that nobody else's records have. */
export const randomId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(6)), byte => byte.toString(16).padStart(2, '0')).join('')

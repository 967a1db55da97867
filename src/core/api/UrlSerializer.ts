export const UrlSerializer = {
  /** Records and lists travel as JSON text; every other value as plain text, null and absent ones included. */
  serializeParams(params: Record<string, unknown>): URLSearchParams {
    const query = new URLSearchParams()
    for (const [key, value] of Object.entries(params)) {
      query.set(key, typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value))
    }
    return query
  },
}

const port = Number(process.env.PORT ?? 8080)
const host = process.env.SANDBOX_HOST ?? 'localhost'

/** What a developer may set from outside. */
export const settings = {
  port,
  /** Nobody else can reach the school, unless this is the address that the machine has in its network. */
  host,
  site: `http://${host}:${port}`,
  /** Another server whose app is handed out in place of the built one. */
  app: process.env.SANDBOX_APP,
  /** How many children are in care; more of them show how the app copes with a large school. */
  children: Number(process.env.SANDBOX_CHILDREN ?? 57),
  /** The one password of all accounts. */
  password: process.env.SANDBOX_PASSWORD ?? 'Oakvane!2026',
}

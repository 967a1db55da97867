const port = Number(process.env.PORT ?? 8080)

/** What a developer may set from outside. Everything here is for this machine only. */
export const settings = {
  port,
  site: `http://localhost:${port}`,
  /** Another server whose app is handed out in place of the built one. */
  app: process.env.SANDBOX_APP,
  /** How many children are in care; more of them show how the app copes with a large school. */
  children: Number(process.env.SANDBOX_CHILDREN ?? 57),
  /** The one password of all accounts. */
  password: process.env.SANDBOX_PASSWORD ?? 'Oakvane!2026',
}

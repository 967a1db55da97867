import type Rollbar from 'rollbar'
import { type ErrorReporter, isReportingEnabled, rollbarSettings } from './rollbarSettings'

let client: Rollbar | undefined
/** What happened before the client was there, in order. */
let waiting: ((client: Rollbar) => void)[] = []

function report(step: (client: Rollbar) => void) {
  if (client) step(client)
  else if (isReportingEnabled) waiting.push(step)
}

const keepEarlyError = ({ error }: ErrorEvent) => report(client => client.error(error))

async function load() {
  const { default: Client } = await import('rollbar')
  client = new Client(rollbarSettings)
  window.removeEventListener('error', keepEarlyError)
  for (const step of waiting) step(client)
  waiting = []
}

/** Reports uncaught errors, and those that a screen recovered from, with the signed-in person's id. */
export const rollbarClient: ErrorReporter = {
  start() {
    if (!isReportingEnabled) return
    window.addEventListener('error', keepEarlyError)
    // The client weighs as much as a dozen screens: it comes once the first page stands. Without it the app works
    // as well; only the reports are missing.
    setTimeout(() => load().catch(() => {}), 3000)
  },
  error: (message, failure) => report(client => client.error(message, failure as object)),
  setPerson: uid => report(client => client.configure({ payload: { person: { id: uid } } })),
  clearPerson: () => report(client => client.configure({ payload: { person: { id: null } } })),
}

import type Rollbar from 'rollbar'
import { type ErrorReporter, isReportingEnabled, rollbarSettings } from './rollbarSettings'

/** What happened before the client was there, in order. */
let waiting: ((client: Rollbar) => void)[] = []
let client: Rollbar | undefined

function report(step: (client: Rollbar) => void) {
  if (!isReportingEnabled) return
  if (client) step(client)
  else waiting.push(step)
}

/** Loads the client once the first page stands, as it weighs as much as a dozen screens. */
async function load() {
  try {
    const { default: Client } = await import('rollbar')
    client = new Client(rollbarSettings)
    window.removeEventListener('error', keepEarlyError)
    for (const step of waiting) step(client)
    waiting = []
  } catch {
    // Without the client the app works as well; only the reports are missing.
  }
}
const keepEarlyError = ({ error }: ErrorEvent) => report(client => client.error(error))

if (isReportingEnabled) {
  window.addEventListener('error', keepEarlyError)
  window.addEventListener('load', () => setTimeout(load, 2000))
}

export const rollbarClient: ErrorReporter = {
  error: (message, failure) => report(client => client.error(message, failure as object)),
  setPerson: uid => report(client => client.configure({ payload: { person: { id: uid } } })),
  clearPerson: () => report(client => client.configure({ payload: { person: { id: null } } })),
}

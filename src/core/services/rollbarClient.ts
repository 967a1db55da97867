import { Client } from 'rollbar-react-native'
import { type ErrorReporter, isReportingEnabled, rollbarSettings } from './rollbarSettings'

let client: Client | undefined

/** Reports uncaught errors, and those that a screen recovered from, with the signed-in person's id. */
export const rollbarClient: ErrorReporter = {
  start() {
    if (isReportingEnabled) client = new Client(rollbarSettings)
  },
  error: (message, failure) => client?.error(message, failure as object),
  setPerson: uid => client?.setPerson(uid),
  clearPerson: () => client?.clearPerson(),
}

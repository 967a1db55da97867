import { Platform } from 'react-native'
import { Client } from 'rollbar-react-native'
import { type ErrorReporter, isReportingEnabled, rollbarSettings } from './rollbarSettings'

let client: Client | undefined

/** Reports uncaught errors, and those that a screen recovered from, with the signed-in person's id. */
export const rollbarClient: ErrorReporter = {
  start() {
    if (isReportingEnabled) client = new Client(rollbarSettings)
  },
  error: (message, failure) => client?.error(message, failure as object),
  setPerson: uid => namePerson(uid),
  clearPerson: () => namePerson(null),
}

function namePerson(id: string | null) {
  // Its native part, for what crashes outside of JavaScript, runs on iPhones only. To call it on Android ends the app.
  if (Platform.OS === 'ios') client?.setPerson(id)
  // By itself the package would keep whoever was there last.
  client?.rollbar.configure({ payload: { person: { id } } })
}

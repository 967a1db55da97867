import { tenantConfig } from '../config/tenantConfig'

const { environment, errorReportingToken } = tenantConfig.feKeys

export const isReportingEnabled =
  errorReportingToken !== '' && (environment === 'production' || environment === 'staging')

export const rollbarSettings = {
  accessToken: errorReportingToken,
  environment,
  enabled: isReportingEnabled,
  captureUncaught: true,
  captureDeviceInfo: true,
  payload: { client: { javascript: { code_version: '0.0.17.android' } } },
  // The record of recent requests and clicks would carry sessions, PINs and children's names.
  autoInstrument: false,
  scrubHeaders: ['Authorization', 'Cookie'],
  scrubFields: [
    'Authorization',
    'password',
    'password_confirmation',
    'current_password',
    'new_password',
    'pin',
    'token',
    'reset_password_token',
    'invitation_token',
    'recaptcha_token',
    'sign_in_code',
    'attendance_pin_code',
  ],
}

/** What the app uses of the error-reporting client, on phones and in browsers alike. */
export type ErrorReporter = {
  start: () => void
  error: (message: string, failure: unknown) => void
  setPerson: (uid: string) => void
  clearPerson: () => void
}

import app from '../../../app.json'

/** The first number of the app’s version, by which the school knows an app that is too old. */
const majorVersion = Number.parseInt(app.expo.version, 10)

/**
 * What is fixed for one tenant school when the app is built for it. Keys and addresses are settings of the
 * build; without them the app talks to its own origin, and push and error reporting stay silent.
 */
export const tenantConfig = {
  /** Sent with every request as `X-TENANT-ID`. */
  name: 'oakvane',
  appName: 'Oakvane Alderwyn',
  theme: {
    primary: {
      50: '#CFEEEA',
      100: '#BFE8E4',
      200: '#AAE0DB',
      300: '#8ED6CE',
      400: '#68C8BE',
      500: '#3FACA2',
      600: '#369289',
      700: '#2E7C74',
      800: '#276A63',
      900: '#215A54',
    },
    primary50: 'rgba(207, 238, 234, 0.5)',
    primary12: 'rgba(207, 238, 234, 0.12)',
    primary24: 'rgba(207, 238, 234, 0.24)',
    primary32: 'rgba(207, 238, 234, 0.32)',
  },
  feKeys: {
    projectId: process.env.EXPO_PUBLIC_PROJECT_ID ?? '',
    environment: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'development',
    errorReportingToken: process.env.EXPO_PUBLIC_ERROR_REPORTING_TOKEN ?? '',
    mapsApiKey: process.env.EXPO_PUBLIC_MAPS_API_KEY ?? '',
    oneSignalAppId: process.env.EXPO_PUBLIC_ONESIGNAL_APP_ID ?? '',
    captchaSiteKey: process.env.EXPO_PUBLIC_CAPTCHA_SITE_KEY ?? '',
    restBaseUrl: process.env.EXPO_PUBLIC_REST_BASE_URL ?? '',
    siteUrl: process.env.EXPO_PUBLIC_SITE_URL ?? '',
    eventStreamUrl: process.env.EXPO_PUBLIC_EVENT_STREAM_URL ?? '',
  },
  /** A page that posts a captcha token for its `action`; without an address the app brings its own. */
  captchaPage: process.env.EXPO_PUBLIC_CAPTCHA_PAGE ?? '',
  /** What answers a search for addresses in a browser, if there is a key for it. */
  mapsScript: process.env.EXPO_PUBLIC_MAPS_SCRIPT ?? 'https://maps.googleapis.com/maps/api/js',
  /** Where families find the school, unless it says so itself. */
  address: { street: 'Eichenhof', street_no: '3', zip_code: '8800', city: 'Thalwil' },
  /** Whom families call when something goes wrong at the door. */
  contactPhone: process.env.EXPO_PUBLIC_CONTACT_PHONE ?? '',
  /** The picture across the top of the signed-out pages. */
  headerPattern: process.env.EXPO_PUBLIC_HEADER_PATTERN ?? '',
  mobileAppVersion: { ios_current: majorVersion, android_current: majorVersion },
}

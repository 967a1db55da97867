/** The build's settings for the app that talks to the sandbox. Addresses are those of its own origin. */
export const sandboxBuild = {
  EXPO_NO_TELEMETRY: '1',
  EXPO_OFFLINE: '1',
  EXPO_PUBLIC_CAPTCHA_PAGE: '/sandbox/captcha',
  EXPO_PUBLIC_CONTACT_PHONE: '+41 44 555 00 00',
  EXPO_PUBLIC_GALLERY: 'on',
  EXPO_PUBLIC_HEADER_PATTERN: '/pictures/header_pattern.svg',
  EXPO_PUBLIC_MAPS_API_KEY: 'sandbox',
  EXPO_PUBLIC_MAPS_SCRIPT: '/sandbox/maps',
}

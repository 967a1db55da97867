const { withGradleProperties, withPodfile } = require('expo/config-plugins')

const push = {
  // As the app itself has it by Expo.
  iPhoneDeploymentTarget: '16.4',
  // What comes from Apple’s store hears from other servers than what a developer has installed.
  mode: process.env.EXPO_PUBLIC_ENVIRONMENT === 'production' ? 'production' : 'development',
  smallIcons: ['./src/assets/icon/notice.png'],
  smallIconAccentColor: '#2E7C74',
}

/**
 * The push service could also find out where a phone is. The app never asks for that, and whoever looks it over for a
 * store would ask why it can. On an iPhone the app and its extension for notices have to leave out the same.
 */
function withoutLocation(config) {
  withGradleProperties(config, mod => {
    const key = 'onesignal.disableLocation'
    const others = mod.modResults.filter(property => property.key !== key)
    return { ...mod, modResults: [...others, { type: 'property', key, value: 'true' }] }
  })
  return withPodfile(config, mod => {
    const setting = "ENV['ONESIGNAL_DISABLE_LOCATION'] = 'true'\n"
    const contents = mod.modResults.contents
      .replace(setting, '')
      .replace(/( *pod 'OneSignalXCFramework)('.*)/, '$1/OneSignal$2\n$1/OneSignalInAppMessages$2')
    return { ...mod, modResults: { ...mod.modResults, contents: setting + contents } }
  })
}

/** What stands in app.json, and what that can’t say. */
module.exports = ({ config }) =>
  withoutLocation({ ...config, plugins: [['onesignal-expo-plugin', push], ...config.plugins] })

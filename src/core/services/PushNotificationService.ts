import { OneSignal } from 'react-native-onesignal'
import { tenantConfig } from '../config/tenantConfig'

const appId = tenantConfig.feKeys.oneSignalAppId

/** Push is a convenience: when it isn't set up or fails, the app starts and signs in all the same. */
function quietly(step: () => unknown) {
  if (!appId) return
  try {
    Promise.resolve(step()).catch(warn)
  } catch {
    warn()
  }
}
const warn = () => console.warn('Push notifications are not available')

export const PushNotificationService = {
  init: () =>
    quietly(() => {
      OneSignal.initialize(appId)
      // Who refused before is offered the system settings.
      return OneSignal.Notifications.requestPermission(true)
    }),
  login: (uid: string) => quietly(() => OneSignal.login(uid)),
  logout: () => quietly(() => OneSignal.logout()),
}

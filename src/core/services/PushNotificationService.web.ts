/** Push notifications reach phones only. */
export const PushNotificationService = {
  init: () => {},
  login: (_uid: string) => {},
  logout: () => {},
}

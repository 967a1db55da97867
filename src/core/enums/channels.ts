/** The live channels of the school. Each tells that something has changed; `useLiveList` reads a list anew then. */
export type ChannelName =
  /** Who has been signed in or out. */
  | 'AttendanceChannel'
  /** The families that ask for places. */
  | 'LeadChannel'
  /** The notices of one person. */
  | 'UserNotificationChannel'

import child from 'lucide/dist/esm/icons/baby.mjs'
import book from 'lucide/dist/esm/icons/book.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import calendarPlus from 'lucide/dist/esm/icons/calendar-plus.mjs'
import folders from 'lucide/dist/esm/icons/folders.mjs'
import ballot from 'lucide/dist/esm/icons/list-checks.mjs'
import mapMarked from 'lucide/dist/esm/icons/map-pinned.mjs'
import usersClass from 'lucide/dist/esm/icons/presentation.mjs'
import invoice from 'lucide/dist/esm/icons/receipt-text.mjs'
import soup from 'lucide/dist/esm/icons/soup.mjs'
import userCog from 'lucide/dist/esm/icons/user-cog.mjs'
import clipboardUser from 'lucide/dist/esm/icons/user-round-check.mjs'
import users from 'lucide/dist/esm/icons/users.mjs'

/** The parts of the school that a notice can come from. */
export const NotificationModules = {
  BILL: 'Bill',
  PLAN: 'Plan',
  UAM: 'Uam',
  TOUR: 'Tour',
  MEAL: 'Meal',
  USER: 'User',
  LEAD: 'Lead',
  LOUNGE: 'Lounge',
  GROUP: 'Group',
  EVENT: 'Event',
  LEAVE: 'Leave',
  ATTENDANCE: 'Attendance',
  CHILD: 'Child',
} as const

export const moduleBasedIcons = {
  [NotificationModules.BILL]: invoice,
  [NotificationModules.PLAN]: ballot,
  [NotificationModules.UAM]: userCog,
  [NotificationModules.TOUR]: mapMarked,
  [NotificationModules.MEAL]: soup,
  [NotificationModules.USER]: users,
  [NotificationModules.LEAD]: book,
  [NotificationModules.LOUNGE]: folders,
  [NotificationModules.GROUP]: usersClass,
  [NotificationModules.EVENT]: calendar,
  [NotificationModules.LEAVE]: calendarPlus,
  [NotificationModules.ATTENDANCE]: clipboardUser,
  [NotificationModules.CHILD]: child,
}

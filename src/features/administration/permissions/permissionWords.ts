import banknote from 'lucide/dist/esm/icons/banknote.mjs'
import bookUser from 'lucide/dist/esm/icons/book-user.mjs'
import calendar from 'lucide/dist/esm/icons/calendar.mjs'
import calendarDays from 'lucide/dist/esm/icons/calendar-days.mjs'
import eye from 'lucide/dist/esm/icons/eye.mjs'
import folders from 'lucide/dist/esm/icons/folders.mjs'
import lock from 'lucide/dist/esm/icons/lock.mjs'
import logIn from 'lucide/dist/esm/icons/log-in.mjs'
import qrCode from 'lucide/dist/esm/icons/qr-code.mjs'
import rotate from 'lucide/dist/esm/icons/rotate-cw.mjs'
import school from 'lucide/dist/esm/icons/school.mjs'
import soup from 'lucide/dist/esm/icons/soup.mjs'
import store from 'lucide/dist/esm/icons/store.mjs'
import userCog from 'lucide/dist/esm/icons/user-cog.mjs'
import userStar from 'lucide/dist/esm/icons/user-star.mjs'
import users from 'lucide/dist/esm/icons/users.mjs'
import type { IconShape } from '@/ui/basics/LuIcon.types'

type ModuleWords = {
  iconName: IconShape
  /** A key, or the words themselves. */
  title: string
  /** A key with a place for the number of the module's actions. */
  subTitle: string
}

const subTitle = 'LABEL_COUNT_PERMISSIONS'

/** The modules of a permission set that can be looked at, in words. The school knows more of them. */
export const PERMISSIONS_DISPLAY_MAP: Partial<Record<string, ModuleWords>> = {
  permission: { iconName: lock, title: 'LABEL_PERMISSIONS', subTitle },
  uam: { iconName: userCog, title: 'LABEL_UAM', subTitle },
  lead: { iconName: userStar, title: 'LABEL_LEADS', subTitle },
  tour: { iconName: eye, title: 'Tours', subTitle },
  school: { iconName: school, title: 'LABEL_MY_SCHOOL', subTitle },
  group: { iconName: users, title: 'LABEL_GROUPS', subTitle },
  attendance: { iconName: bookUser, title: 'LABEL_ATTENDANCE', subTitle },
  bill: { iconName: banknote, title: 'LABEL_BILLING', subTitle },
  scheduler: { iconName: calendarDays, title: 'Schedule Adjustment', subTitle },
  calendar: { iconName: calendar, title: 'LABEL_CALENDAR', subTitle },
  lounge: { iconName: folders, title: 'LABEL_LOUNGE', subTitle },
  qr_code: { iconName: qrCode, title: 'QR Code', subTitle },
  meal_subscription: { iconName: soup, title: 'LABEL_MEAL_SUBSCRIPTION', subTitle },
  token_regeneration: { iconName: rotate, title: 'LABEL_TOKEN_REGENERATION', subTitle },
  pin_code_sign_in: { iconName: logIn, title: 'LABEL_PIN_SIGN_IN_SCREEN', subTitle },
  store: { iconName: store, title: 'LABEL_STORE', subTitle },
}

/** The actions that can be switched, word for word as they have always been called. */
export const PERMISSIONS_ACTION_DISPLAY_MAP: Partial<Record<string, { title: string }>> = {
  'permission.update.admin': { title: 'Change Admin Permissions' },
  'permission.update.teacher': { title: 'Change Teacher Permissions' },
  'permission.update.parent': { title: 'Change Parent Permissions' },
  'permission.update.authorized_pickup': { title: 'Change Authorized Pickup Permissions' },
  'user.view.admin': { title: 'View Admins' },
  'user.view.teacher': { title: 'View Teachers' },
  'user.view.parent': { title: 'View Parents' },
  'user.view.authorized_pickup': { title: 'View Authorized Pickups' },
  'user.add.admin': { title: 'Add Admins' },
  'user.add.teacher': { title: 'Add Teachers' },
  'user.add.parent': { title: 'Add Parents' },
  'user.add.authorized_pickup': { title: 'Add Authorized Pickups' },
  'user.update.admin': { title: 'Update Admins' },
  'user.update.teacher': { title: 'Update Teachers' },
  'user.update.parent': { title: 'Update Parents' },
  'user.update.authorized_pickup': { title: 'Update Authorized Pickups' },
  'user.delete.admin': { title: 'Delete Admins' },
  'user.delete.teacher': { title: 'Delete Teachers' },
  'user.delete.parent': { title: 'Delete Parents' },
  'user.delete.authorized_pickup': { title: 'Delete Authorized Pickups' },
  'user.activate.admin': { title: 'Activate Admins' },
  'user.activate.teacher': { title: 'Activate Teachers' },
  'user.activate.parent': { title: 'Activate Parents' },
  'user.activate.authorized_pickup': { title: 'Activate Authorized Pickups' },
  'user.archive.admin': { title: 'Archive Admins' },
  'user.archive.teacher': { title: 'Archive Teachers' },
  'user.archive.parent': { title: 'Archive Parents' },
  'user.archive.authorized_pickup': { title: 'Archive Authorized Pickups' },
  'user.reinvite.admin': { title: 'Reinvite Admin' },
  'user.reinvite.teacher': { title: 'Reinvite Teacher' },
  'user.reinvite.parent': { title: 'Reinvite Parent' },
  'user.reinvite.authorized_pickup': { title: 'Reinvite Authorized Pickups' },
  'user.view.guest_user': { title: 'View Guest User' },
  'lead.view': { title: 'View Lead' },
  'lead.create': { title: 'Create Lead' },
  'lead.update': { title: 'Update Lead' },
  'tour.view': { title: 'View Tour' },
  'tour.update': { title: 'Update Tour' },
  'tour.assign_teacher': { title: 'Assign Teacher' },
  'tour.delete': { title: 'Delete Tour' },
  'tour.set_available_date': { title: 'Set Available Date' },
  'school.student.view': { title: 'View Students' },
  'school.student.update': { title: 'Update Student' },
  'school.student.delete': { title: 'Delete Student' },
  'school.student.activate': { title: 'Activate Student' },
  'school.student.archive': { title: 'Archive Student' },
  'group.view': { title: 'View Group' },
  'group.create': { title: 'Create Group' },
  'group.update': { title: 'Update Group' },
  'group.change': { title: 'Change Group' },
  'attendance.view': { title: 'View Attendance' },
  'attendance.update': { title: 'Update Attendance' },
  'attendance.report': { title: 'Download Attendance Report' },
  'attendance.leave.view': { title: 'View Leaves' },
  'attendance.leave.create': { title: 'Create Leaves' },
  'scheduler.change_requests.view': { title: 'View Change Requests' },
  'scheduler.change_requests.update': { title: 'Update Change Requests' },
  'bill.view': { title: 'View Bills' },
  'bill.delete': { title: 'Delete Bills' },
  'bill.invoice.view': { title: 'View Invoices' },
  'calendar.event.create': { title: 'Create Events' },
  'calendar.event.update': { title: 'Update Events' },
  'calendar.event.view': { title: 'View Events' },
  'calendar.event.delete': { title: 'Delete Events' },
  'calendar.event_type.create': { title: 'Create Event Types' },
  'calendar.event_type.update': { title: 'Update Event Types' },
  'calendar.event_type.view': { title: 'View Event Types' },
  'lounge.asset.create': { title: 'Upload Lounge Assets' },
  'lounge.asset.rename': { title: 'Rename Lounge Assets' },
  'lounge.asset.delete': { title: 'Delete Lounge Assets' },
  'lounge.folder.create': { title: 'Create Lounge Folders' },
  'qr.view': { title: 'View and download QR code' },
  'qr.create': { title: 'Generate and regenerate QR code' },
  'meal_subscription.view': { title: 'View Meal Subscriptions' },
  'meal_subscription.create': { title: 'Create Meal Subscription' },
  'meal_subscription.update': { title: 'Update Meal Subscription' },
  'meal_subscription.delete': { title: 'Unsubscribe to Meals' },
  'meal_subscription.generate_report': { title: 'Generate Meal Report' },
  'meal_subscription.cancel_daily_meal': { title: 'Cancel Daily Meal' },
  'meal_subscription.reactive_daily_meal': { title: 'Reactivate Daily Meal' },
  'token_regeneration.attendance_pin_code': { title: 'Regenerate Pin of Parent' },
  'pin_code_sign_in.view': { title: 'View Pin Sign-in Screen' },
  'store.voucher.avail_extra_hours': { title: 'Avail an extra hour' },
  'store.voucher.cancel_extra_hours': { title: 'Cancel an extra hour' },
  'store.voucher.update_extra_hour_request': { title: 'Update extra hour request' },
  'store.voucher.view_extra_hour_requests': { title: 'View extra hour requests' },
  'store.voucher.purchase_voucher': { title: 'Purchase a voucher' },
  'store.voucher.delete': { title: 'View vouchers' },
  'store.voucher.update': { title: 'Update voucher' },
  'store.extra_day.avail_extra_day': { title: 'Avail an extra day' },
  'store.extra_day.update': { title: 'Update extra day' },
  'store.camp.view': { title: 'View Camps' },
  'store.camp.create': { title: 'Add Camp' },
  'store.camp.update': { title: 'Edit Camp' },
  'store.camp.delete': { title: 'Delete Camp' },
  'store.camp.register_for_camp': { title: 'Register student for Camp' },
  'store.camp.view_participants': { title: 'View participants of Camp' },
  'store.camp.cancel_participation': { title: 'Cancel participation of student in Camp' },
}

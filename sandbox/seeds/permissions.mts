/*
 * Works out what each role and each person may do, as one map from the owner's id to a set of
 * permissions. `setOfRole` checks the whole catalogue of actions against the rights of a role.
 * Each person then gets a copy of their role's set, in which single actions are switched on or
 * off. Every set lists every action, so a missing right shows as `enabled: false` and not as a
 * gap. Roles have to be done before people, who are copied from them.
 */
import type { PermissionSet } from '../../src/core/api/permissions.ts'
import type { UserRole } from '../../src/core/enums/users.ts'
import { idOf } from './ids.mts'
import { roleId } from './people.mts'

/** A set with what only the school knows of it, and gets back. */
export type StoredSet = Pick<PermissionSet, 'permission_set_id'> & {
  /**
   * Tells whose id the set is stored under: `setOfRole` writes "Role", `copySet` writes "User".
   */
  permissionable_type: 'Role' | 'User'
  /**
   * Counts from 1 in the order in which the catalogue lists the modules, so moving a module there
   * renumbers those it passes.
   */
  permissions: (PermissionSet['permissions'][number] & { position: number })[]
}

/** Every right that the school knows, by module. The app has no words for the newsletter, nor for one of the tours. */
const modules: Record<string, string[]> = {
  permission: [
    'permission.update.admin',
    'permission.update.teacher',
    'permission.update.parent',
    'permission.update.authorized_pickup',
  ],
  uam: [
    'user.view.admin',
    'user.view.teacher',
    'user.view.parent',
    'user.view.authorized_pickup',
    'user.add.admin',
    'user.add.teacher',
    'user.add.parent',
    'user.add.authorized_pickup',
    'user.update.admin',
    'user.update.teacher',
    'user.update.parent',
    'user.update.authorized_pickup',
    'user.delete.admin',
    'user.delete.teacher',
    'user.delete.parent',
    'user.delete.authorized_pickup',
    'user.activate.admin',
    'user.activate.teacher',
    'user.activate.parent',
    'user.activate.authorized_pickup',
    'user.archive.admin',
    'user.archive.teacher',
    'user.archive.parent',
    'user.archive.authorized_pickup',
    'user.reinvite.admin',
    'user.reinvite.teacher',
    'user.reinvite.parent',
    'user.reinvite.authorized_pickup',
    'user.view.guest_user',
  ],
  lead: ['lead.view', 'lead.create', 'lead.update'],
  tour: ['tour.view', 'tour.update', 'tour.assign_teacher', 'tour.delete', 'tour.set_available_date', 'tour.export'],
  school: [
    'school.student.view',
    'school.student.update',
    'school.student.delete',
    'school.student.activate',
    'school.student.archive',
  ],
  group: ['group.view', 'group.create', 'group.update', 'group.change'],
  attendance: [
    'attendance.view',
    'attendance.update',
    'attendance.report',
    'attendance.leave.view',
    'attendance.leave.create',
  ],
  bill: ['bill.view', 'bill.delete', 'bill.invoice.view'],
  scheduler: ['scheduler.change_requests.view', 'scheduler.change_requests.update'],
  calendar: [
    'calendar.event.create',
    'calendar.event.update',
    'calendar.event.view',
    'calendar.event.delete',
    'calendar.event_type.create',
    'calendar.event_type.update',
    'calendar.event_type.view',
  ],
  lounge: ['lounge.asset.create', 'lounge.asset.rename', 'lounge.asset.delete', 'lounge.folder.create'],
  qr_code: ['qr.view', 'qr.create'],
  meal_subscription: [
    'meal_subscription.view',
    'meal_subscription.create',
    'meal_subscription.update',
    'meal_subscription.delete',
    'meal_subscription.generate_report',
    'meal_subscription.cancel_daily_meal',
    'meal_subscription.reactive_daily_meal',
  ],
  token_regeneration: ['token_regeneration.attendance_pin_code'],
  pin_code_sign_in: ['pin_code_sign_in.view'],
  store: [
    'store.voucher.avail_extra_hours',
    'store.voucher.cancel_extra_hours',
    'store.voucher.update_extra_hour_request',
    'store.voucher.view_extra_hour_requests',
    'store.voucher.purchase_voucher',
    'store.voucher.delete',
    'store.voucher.update',
    'store.extra_day.avail_extra_day',
    'store.extra_day.update',
    'store.camp.view',
    'store.camp.create',
    'store.camp.update',
    'store.camp.delete',
    'store.camp.register_for_camp',
    'store.camp.view_participants',
    'store.camp.cancel_participation',
  ],
  newsletter: ['newsletter.send'],
}
/** Who opens the kiosk isn't for the app to change. */
const hiddenModule = 'pin_code_sign_in'

/** What a role may do at first: whole actions, or the beginnings of their names. */
const rights: Record<UserRole, string[]> = {
  super_admin: [''],
  admin: [
    'user.',
    'lead.',
    'tour.',
    'school.',
    'group.',
    'attendance.',
    'bill.',
    'scheduler.',
    'calendar.',
    'lounge.',
    'qr.',
    'meal_subscription.',
    'token_regeneration.',
    'store.',
    'permission.update.teacher',
    'permission.update.parent',
    'permission.update.authorized_pickup',
  ],
  teacher: [
    'lead.view',
    'tour.view',
    'tour.update',
    'school.student.view',
    'group.view',
    'attendance.',
    'calendar.event.view',
    'calendar.event_type.view',
    'lounge.',
    'qr.view',
    'scheduler.change_requests.view',
    'meal_subscription.view',
  ],
  parent: [
    // Of their own children.
    'school.student.update',
    'attendance.leave.create',
    'meal_subscription.create',
    'meal_subscription.update',
    'meal_subscription.delete',
    'meal_subscription.cancel_daily_meal',
    'meal_subscription.reactive_daily_meal',
    'store.voucher.avail_extra_hours',
    'store.voucher.cancel_extra_hours',
    'store.voucher.purchase_voucher',
    'store.extra_day.avail_extra_day',
    'store.camp.view',
    'store.camp.register_for_camp',
    'store.camp.cancel_participation',
  ],
  authorized_pickup: [],
  security: ['pin_code_sign_in.view'],
  guest_user: [],
}

/**
 * The ids come from `roleId`, as do those in the records that `person` makes. `seedPermissions`
 * relies on this when it looks up the set of somebody's role.
 */
export const seedRoles = () => (Object.keys(rights) as UserRole[]).map(name => ({ _id: roleId(name), name }))

/** What single people may do beyond their role. */
const ownRights: Record<string, string[]> = {
  [idOf('samuel.odermatt@oakvane.test')]: ['calendar.event.update'],
  [idOf('ana.ferreira@oakvane.test')]: ['user.view.teacher', 'user.view.parent', 'user.update.parent'],
}

/** What their role may do, and they may not. */
const lackedRights: Record<string, string[]> = {
  [idOf('grace.whitfield@oakvane.test')]: ['lounge.asset.rename'],
  [idOf('yannick.favre@oakvane.test')]: ['lead.view'],
  [idOf('urs.baumann@oakvane.test')]: [
    'store.camp.update',
    'store.camp.delete',
    'store.voucher.view_extra_hour_requests',
  ],
}

/**
 * Every role that occurs among `people` has to be among `roles` too: the lookup has no fallback,
 * and `copySet` would throw on a set that isn't there.
 */
export function seedPermissions(
  roles: { _id: string; name: UserRole }[],
  people: { _id: string; role: { name: UserRole } }[],
) {
  // Starts with the roles alone. People are added to the same map, which works as long as no
  // person has the id of a role.
  const sets = new Map(roles.map(({ _id, name }) => [_id, setOfRole(_id, name)]))
  for (const { _id, role } of people) {
    // The copy has action objects of its own. Without them, the changes below would reach the
    // role's set, and through it everybody copied from it later.
    const set = copySet(sets.get(roleId(role.name))!, _id)
    // Flattening the modules makes a new array but keeps the same action objects, so what is set
    // on them here ends up in `set`.
    for (const action of set.permissions.flatMap(({ actions }) => actions)) {
      // Adds to what the role allows. A teacher has only "calendar.event.view" of the calendar's
      // event actions, so an own right to "calendar.event.update" turns `false` into `true`. Names
      // have to match in full here: the beginning of a name, which would do among the role's
      // rights, has no effect.
      action.enabled ||= (ownRights[_id] ?? []).includes(action.name)
      // Comes second so that a lacked right wins even over an own one. The role's "lounge." allows
      // "lounge.asset.rename", for instance, and a person who lacks it ends up with `false`.
      action.enabled &&= !(lackedRights[_id] ?? []).includes(action.name)
    }
    // Goes in under the person's own id, next to the role's set and not in place of it.
    sets.set(_id, set)
  }
  return sets
}

/**
 * A right that ends in a dot allows each action that begins with it, and a full name allows just
 * that action. For a teacher, "lounge." switches on all four actions of the lounge, while
 * "tour.view" leaves "tour.delete" off. What counts is the action's name and not the module's:
 * "user." reaches into `uam`, and "qr." into `qr_code`. Roles without rights still get every
 * module, with all actions off. The owner's id goes into each `_id`, so that the same action has a
 * different id in every set.
 */
const setOfRole = (ownerId: string, role: UserRole): StoredSet => ({
  permission_set_id: idOf(`permissions of ${ownerId}`),
  permissionable_type: 'Role',
  permissions: Object.entries(modules).map(([name, actions], i) => ({
    name,
    position: i + 1,
    hidden: name === hiddenModule,
    actions: actions.map(action => ({
      _id: idOf(`${action} of ${ownerId}`),
      name: action,
      enabled: rights[role].some(right =>
        right === '' || right.endsWith('.') ? action.startsWith(right) : action === right,
      ),
    })),
  })),
})

/** What somebody may do who has just got a role. */
export const copySet = (set: StoredSet, ownerId: string): StoredSet => ({
  permission_set_id: idOf(`permissions of ${ownerId}`),
  permissionable_type: 'User',
  permissions: set.permissions.map(module => ({
    ...module,
    actions: module.actions.map(action => ({ ...action, _id: idOf(`${action.name} of ${ownerId}`) })),
  })),
})

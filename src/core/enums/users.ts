/** The role of a user, as it travels in `role.name` and in role filters. */
export const UserRole = {
  SUPER_ADMIN: 'super_admin',
  ADMIN: 'admin',
  TEACHER: 'teacher',
  AUTHORIZED_PICKER: 'authorized_pickup',
  PARENT: 'parent',
  SECURITY: 'security',
  GUEST_USER: 'guest_user',
} as const
export type UserRole = (typeof UserRole)[keyof typeof UserRole]

export const UserState = { ACTIVE: 'active', INACTIVE: 'inactive', ARCHIVE: 'archive' } as const
export type UserState = (typeof UserState)[keyof typeof UserState]

export const UserMaritalStatus = {
  SINGLE: 'single',
  MARRIED: 'married',
  DIVORCED: 'divorced',
  WIDOWED: 'widowed',
} as const
export type UserMaritalStatus = (typeof UserMaritalStatus)[keyof typeof UserMaritalStatus]

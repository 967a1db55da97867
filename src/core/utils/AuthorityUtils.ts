import { UserRole } from '../enums/users'

const external: readonly string[] = [UserRole.PARENT, UserRole.AUTHORIZED_PICKER]
const internal: readonly string[] = [UserRole.ADMIN, UserRole.SUPER_ADMIN, UserRole.TEACHER]

/** The classes that roles fall into. Guests, and roles that this build doesn't know, belong to none. */
export const AuthorityUtils = {
  isUserExternal: (role?: string) => role !== undefined && external.includes(role),
  isUserInternal: (role?: string) => role !== undefined && internal.includes(role),
  isUserSecurity: (role?: string) => role === UserRole.SECURITY,
}

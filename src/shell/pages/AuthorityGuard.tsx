import type { ReactNode } from 'react'
import type { UserRole } from '@/core/enums/users'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import { NotAuthorized } from '@/shell/session/NotAuthorized'
import { useReadRights, useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { ErrorPanel } from './ErrorPanel'

const roleClasses = {
  internal: AuthorityUtils.isUserInternal,
  external: AuthorityUtils.isUserExternal,
  security: AuthorityUtils.isUserSecurity,
}

export type GuardTests = {
  /** Admits whoever is signed in. */
  authenticated?: boolean
  roles?: UserRole[]
  roleType?: keyof typeof roleClasses
  /** Admits whoever holds any of these; an empty list admits whoever is signed in. */
  actions?: string[]
}

/**
 * Shows its page to those who pass any one of the tests; without a test to nobody. Guards inside one another must
 * all admit.
 */
export function AuthorityGuard({
  authenticated,
  roles,
  roleType,
  actions,
  children,
}: GuardTests & { children: ReactNode }) {
  const authority = useUserAuthority()
  const readRights = useReadRights()
  const role = authority.currentUser?.role.name
  const isAdmitted =
    (authenticated && authority.isAuthenticated) ||
    (roles && authority.userMatchesRole(...roles)) ||
    (roleType && Object.hasOwn(roleClasses, roleType) && roleClasses[roleType](role)) ||
    (actions && authority.currentUserHasPermission(actions))

  return (
    <LuLoadableView isLoading={authority.isLoading && !(isAdmitted && authority.currentUser)}>
      {isAdmitted ? (
        children
      ) : authority.hasUnreadRights && (actions || !authority.currentUser) ? (
        <ErrorPanel retry={readRights} />
      ) : (
        <NotAuthorized />
      )}
    </LuLoadableView>
  )
}

import triangle from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import { Fragment, type ReactNode, useEffect, useState } from 'react'
import { View } from 'react-native'
import type { UserRole } from '@/core/enums/users'
import { translate } from '@/core/texts/translate'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuButton } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuLoadableView } from '@/ui/basics/LuLoadableView'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { useUserAuthority } from './useUserAuthority'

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
  const role = authority.currentUser?.role.name
  const isAdmitted =
    (authenticated && authority.isAuthenticated) ||
    (roles && authority.userMatchesRole(...roles)) ||
    (roleType && Object.hasOwn(roleClasses, roleType) && roleClasses[roleType](role)) ||
    (actions && authority.currentUserHasPermission(actions))

  return (
    <LuLoadableView isLoading={authority.isLoading && !(isAdmitted && authority.currentUser)}>
      {isAdmitted ? (
        // The next person to sign in finds no page as the last one left it.
        <Fragment key={authority.currentUser?._id}>{children}</Fragment>
      ) : authority.isAuthenticated ? (
        <NotAuthorized isSignedIn />
      ) : (
        <NotSignedIn />
      )}
    </LuLoadableView>
  )
}

/** Whoever has just signed out is on the way to the sign-in page, and needs no telling. */
function NotSignedIn() {
  const [isTold, setTold] = useState(false)
  useEffect(() => {
    const timer = setTimeout(() => setTold(true), 300)
    return () => clearTimeout(timer)
  }, [])
  return isTold ? <NotAuthorized isSignedIn={false} /> : null
}

function NotAuthorized({ isSignedIn }: { isSignedIn: boolean }) {
  const router = useExtendedRouter()
  const isSmall = useSmMediaQuery()
  const title = isSignedIn ? translate('ERROR_NOT_AUTHORIZED') : 'You are not signed in.'
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 }}>
      <PageTitle>{title}</PageTitle>
      <LuIcon name={triangle} size={isSmall ? 160 : 254} color="error.500" strokeWidth={1} />
      <UIText heading={1} size={isSmall ? 16 : 24} weight="semiBold" align="center">
        {title}
      </UIText>
      <UIText size={isSmall ? 14 : 16} color="black60" align="center">
        {isSignedIn ? translate('HINT_NOT_AUTHORIZED_TO_VIEW') : 'Please sign in to view this page.'}
      </UIText>
      <LuButton onPress={() => router.push('/')}>{isSignedIn ? translate('Return Home') : 'Sign In'}</LuButton>
    </View>
  )
}

import { skipToken } from '@reduxjs/toolkit/query'
import { useMemo } from 'react'
import { isDenied } from '@/core/api/isRefused'
import { useReadAnew } from '@/core/api/latestOf'
import { type PermissionSet, permissionsApi } from '@/core/api/permissions'
import { sessionApi } from '@/core/api/session'
import { UserRole } from '@/core/enums/users'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'

const { authenticatedStatus, currentUser: user, leaving } = sessionApi.endpoints
const { permissions } = permissionsApi.endpoints

/**
 * Asks the school for what `useUserAuthority` tells. The frame does so for the whole run; the start page asks again
 * for what failed. Guards only look: one that asked when it is drawn would take the page around it down again.
 */
export function useAuthorityRequests() {
  const { isAuthenticated, currentUser, hasUnreadRights } = useUserAuthority()
  authenticatedStatus.useQuerySubscription()
  const untilRead = { pollingInterval: hasUnreadRights ? 5000 : 0, skipPollingIfUnfocused: true }
  permissions.useQuerySubscription(currentUser ? { permissionable_id: currentUser._id } : skipToken, untilRead)
  return user.useQuerySubscription(isAuthenticated ? undefined : skipToken, currentUser ? undefined : untilRead)
}

/** Reads the rights at once for whoever doesn't want to wait until the app asks again. */
export function useReadRights() {
  const { currentUser } = useUserAuthority()
  const readPerson = useReadAnew(user)
  const readRights = useReadAnew(permissions)
  return (): unknown => (currentUser ? readRights({ permissionable_id: currentUser._id }) : readPerson(undefined))
}

/**
 * Who is signed in, and what they may do. Every check says no until that is known. The role is known before the rights:
 * what depends on it alone doesn't wait for them.
 */
export function useUserAuthority() {
  // Whoever signs out is gone at once, and hidden with everything of theirs, however late the school's answer comes.
  const isLeaving = !!leaving.useQueryState().currentData
  const status = authenticatedStatus.useQueryState()
  // A later request without an answer changes nothing.
  const isAuthenticated = isLeaving ? undefined : status.currentData
  const userState = user.useQueryState(isAuthenticated ? undefined : skipToken)
  // `data` would go on showing the last person after they have signed out.
  const currentUser = isAuthenticated ? userState.currentData : undefined
  const permissionState = permissions.useQueryState(currentUser ? { permissionable_id: currentUser._id } : skipToken)
  const permissionSet = currentUser ? permissionState.currentData : undefined
  const enabledActions = useMemo(() => listEnabledActions(permissionSet), [permissionSet])

  // What stands without an answer goes on standing while it is asked for again.
  const awaited = currentUser ? permissionState : userState
  const isLoading =
    isLeaving || isFirstLoad(status) || (isAuthenticated === true && isFirstLoad(awaited) && !awaited.error)
  const isReady = isAuthenticated === true && !isLoading
  const role = currentUser?.role.name

  const userMatchesRole = (...roles: UserRole[]) => role !== undefined && roles.includes(role)

  return {
    userMatchesRole,
    userMatchesId: (id: string) => currentUser?._id === id,
    /** True when any of the actions is enabled, or none is asked for. */
    currentUserHasPermission: (actions: string[] = []) =>
      isReady && (actions.length === 0 || actions.some(action => enabledActions.has(action))),
    isAuthenticated,
    isLoading,
    isLeaving,
    /** The school doesn't say who is here, or what they may do. Until it does, nobody is told that something isn't for them. */
    hasUnreadRights: isAuthenticated === true && !awaited.currentData && !!awaited.error && !isDenied(awaited.error),
    currentUser,
    isInternalUser: AuthorityUtils.isUserInternal(role),
    isExternalUser: AuthorityUtils.isUserExternal(role),
    isAdminTypeUser: userMatchesRole(UserRole.ADMIN, UserRole.SUPER_ADMIN),
    isExclusiveAdminTypeUser: userMatchesRole(UserRole.ADMIN),
    isSuperAdminTypeUser: userMatchesRole(UserRole.SUPER_ADMIN),
  }
}

/** A query that has just been let go hasn't begun yet, but its answer is awaited all the same. */
const isFirstLoad = (query: { isUninitialized: boolean; isFetching: boolean; currentData?: unknown }) =>
  query.isUninitialized || (query.isFetching && query.currentData === undefined)

/** When an action stands in two modules, the later one decides. */
export function listEnabledActions(set: PermissionSet | undefined): Set<string> {
  const actions = new Map(
    set?.permissions.flatMap(({ actions }) => actions.map(({ name, enabled }) => [name, enabled])),
  )
  return new Set([...actions].filter(([, isEnabled]) => isEnabled).map(([name]) => name))
}

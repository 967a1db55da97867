import { useCallback } from 'react'
import { useUserSignOutMutation } from '@/core/api/session'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from './useUserAuthority'

/** The one way to end the session. It completes once the request has ended, whatever its outcome. */
export function useSignOut() {
  const [signOut] = useUserSignOutMutation()
  return useCallback(async () => {
    await signOut()
  }, [signOut])
}

/** Signs out whoever is signed in, and returns to the start page. */
export function useSignOutToStart() {
  const router = useExtendedRouter()
  const signOut = useSignOut()
  const { isAuthenticated } = useUserAuthority()
  return async () => {
    if (isAuthenticated) await signOut()
    router.push('/')
  }
}

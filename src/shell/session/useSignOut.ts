import { useCallback } from 'react'
import { isDone } from '@/core/api/isRefused'
import { useUserSignOutMutation } from '@/core/api/session'
import { forgetAll } from '@/shell/router/kept'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from './useUserAuthority'

/** The one way to end the session. It completes once the request has ended, whatever its outcome. */
export function useSignOut() {
  const [signOut] = useUserSignOutMutation()
  return useCallback(async () => {
    if (isDone(await signOut())) forgetAll()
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

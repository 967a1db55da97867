import { useCallback } from 'react'
import { useUserSignOutMutation } from '@/core/api/session'

/** The one way to end the session. It completes once the request has ended, whatever its outcome. */
export function useSignOut() {
  const [signOut] = useUserSignOutMutation()
  return useCallback(async () => {
    await signOut()
  }, [signOut])
}

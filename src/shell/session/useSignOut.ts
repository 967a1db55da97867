import { useUserSignOutMutation } from '@/core/api/session'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from './useUserAuthority'

/**
 * The one way to end the session. The start page takes the place of all that is open, and says so until the school has
 * answered; the app then begins anew. If the session stands in spite of it, its owner finds the own home.
 */
export function useSignOut() {
  const router = useExtendedRouter()
  const [signOut] = useUserSignOutMutation()
  const { isAuthenticated } = useUserAuthority()
  return async () => {
    const outcome = isAuthenticated && signOut()
    router.push('/')
    await outcome
  }
}

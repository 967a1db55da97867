import { Redirect, Slot } from 'expo-router'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** The signed-out area: whoever is signed in is sent on to the home of their role. */
export function AuthLayout() {
  const { isLoading, isAuthenticated } = useUserAuthority()
  if (isAuthenticated) return <Redirect href="/" />
  return isLoading ? <Loader /> : <Slot />
}

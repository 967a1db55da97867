import { Redirect, Slot, useGlobalSearchParams } from 'expo-router'
import { useState } from 'react'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'

/** The signed-out area: whoever is signed in is sent on to the home of their role, or to the page that asked for it. */
export function AuthLayout() {
  const { isLoading, isAuthenticated } = useUserAuthority()
  if (isAuthenticated) return <ToStart />
  return isLoading ? <Loader /> : <Slot />
}

function ToStart() {
  // The address changes as soon as the way begins.
  const [next] = useState(useGlobalSearchParams<{ next?: string }>().next)
  return <Redirect href={{ pathname: '/', params: { next } }} />
}

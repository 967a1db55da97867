import { useNavigationContainerRef, useRootNavigationState, useRouter } from 'expo-router'
import { useMemo } from 'react'
import { findInStack, returnTo } from './stack'

/** The router, with the app's one rule for pushing, and whether it has shown its first screen yet. */
export function useExtendedRouter() {
  const router = useRouter()
  const container = useNavigationContainerRef()
  const isReady = useRootNavigationState()?.key !== undefined
  return useMemo(
    () => ({
      ...router,
      isReady,
      /** Returns to the screen of this address when the stack holds it already, and opens it otherwise. */
      push(address: string) {
        const steps = findInStack(container.current?.getRootState(), address)
        if (steps) returnTo(steps, action => container.current?.dispatch(action))
        else router.push(address)
      },
    }),
    [router, container, isReady],
  )
}

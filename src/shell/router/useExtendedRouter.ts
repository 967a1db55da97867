import { useNavigationContainerRef, useRootNavigationState, useRouter } from 'expo-router'
import { useMemo } from 'react'
import { Platform } from 'react-native'
import { leavePage } from '@/ui/overlays/layers'
import { forgetPage } from './kept'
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
      /** The router no longer knows which page of an area was in front when the area was left; browsers do. */
      back() {
        if (Platform.OS !== 'web') return router.back()
        leavePage()
        window.history.back()
      },
      /**
       * Returns to the screen of this address when the stack holds it already, and opens it otherwise. An open one is
       * found as it was left, but for a new visit, or when the address itself says what to show.
       */
      push(address: string, isNewVisit = address.includes('?')) {
        // The outermost level is the router's own, and takes nothing off.
        const outermost = container.current?.getRootState()
        const steps = findInStack(outermost?.routes[outermost.index]?.state, address)
        if (!steps || isNewVisit) forgetPage(address)
        if (!steps) return router.push(address)
        leavePage()
        returnTo(steps, action => container.current?.dispatch(action))
      },
    }),
    [router, container, isReady],
  )
}

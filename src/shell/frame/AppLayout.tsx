import { Stack, useSegments } from 'expo-router'
import { type ComponentRef, useEffect, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAuthenticatedStatusQuery } from '@/core/api/session'
import { useManifestQuery } from '@/core/api/tenant'
import { SchoolUnreachable } from '@/shell/entry/SchoolUnreachable'
import { SigningOut } from '@/shell/entry/SigningOut'
import { oneArea } from '@/shell/router/oneArea'
import { ownPage } from '@/shell/router/ownPages'
import { useAddress, useStackAddresses } from '@/shell/router/stack'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { PersistGate } from '@/shell/session/PersistGate'
import { useNews } from '@/shell/session/useNews'
import { useAuthorityRequests, useUserAuthority } from '@/shell/session/useUserAuthority'
import { CustomStatusBar } from '@/ui/layout/CustomStatusBar'
import { LuContainer } from '@/ui/layout/LuContainer'
import { ConnectionNotice } from '@/ui/overlays/ConnectionNotice'
import { ToastHost } from '@/ui/overlays/ToastHost'
import { useTheme } from '@/ui/theme/theme'
import { usePhone } from '@/ui/theme/usePhone'
import { KeyboardRoom } from './KeyboardRoom'
import { useUnloadQuestion } from './useUnloadQuestion'

/** The frame around every screen of the app. */
export function AppLayout() {
  const theme = useTheme()
  const { data: manifest } = useManifestQuery()
  const isUnreachable = useSchoolUnreachable()
  const { isLeaving } = useUserAuthority()
  const ground = useMainMark()
  const edges = useSafeAreaInsets()
  useAuthorityRequests()
  useStackAddresses()
  useOwnPlaces()
  useNews()
  useWebsiteForStaff()
  useUnloadQuestion()

  return (
    <KeyboardRoom>
      <CustomStatusBar backgroundColor={manifest && theme.color('primary.500')} barStyle="light" />
      <PersistGate>
        <LuContainer ref={ground} style={(isUnreachable || isLeaving) && { display: 'none' }}>
          <Stack
            UNSTABLE_router={oneArea}
            screenOptions={{
              headerShown: false,
              animation: 'none',
              freezeOnBlur: true,
              // Clear of what a phone has at the edges of its screen. Whatever is to lie there, too, goes back `toEdge`.
              contentStyle: {
                paddingLeft: edges.left,
                paddingRight: edges.right,
                paddingBottom: edges.bottom,
                backgroundColor: theme.color('turquoiseBlue'),
              },
            }}
          />
        </LuContainer>
      </PersistGate>
      {isUnreachable ? <SchoolUnreachable /> : isLeaving && <SigningOut />}
      <ConnectionNotice />
      <ToastHost />
    </KeyboardRoom>
  )
}

/** Whether the school has never said how it presents itself or whether the session still stands. */
function useSchoolUnreachable() {
  const manifest = useManifestQuery()
  const status = useAuthenticatedStatusQuery()
  // The last failure stands until there is an answer, also while a new request is under way.
  return !manifest.data || (status.data === undefined && status.error !== undefined)
}

/**
 * Marks the page for those who listen to it. The signed-in area has bars around its pages, and marks the page itself.
 * As a property of its own the mark would make another element of it, with every page below built anew.
 */
function useMainMark() {
  const hasBars = (useSegments() as string[])[0] === '(app)'
  const ground = useRef<ComponentRef<typeof View>>(null)
  useLayoutEffect(() => {
    const element = ground.current as unknown as Partial<HTMLElement> | null
    if (hasBars) element?.removeAttribute?.('role')
    else element?.setAttribute?.('role', 'main')
  })
  return ground
}

/** Whoever signs in doesn't find the way back to the pages of somebody else. */
function useOwnPlaces() {
  const person = useUserAuthority().currentUser?._id
  const address = useAddress()
  const [area = '(auth)'] = useSegments() as string[]
  // Everybody comes and goes by the pages for signing in. Those of the registration say themselves whose they are.
  const owner = ['(auth)', 'onboarding'].includes(area) ? undefined : person
  // biome-ignore lint/correctness/useExhaustiveDependencies: each address is a page of its own
  useEffect(() => ownPage(owner), [owner, address])
}

/** Staff work on the website when they come with a phone, wherever in the app they turn. */
function useWebsiteForStaff() {
  const router = useExtendedRouter()
  const { isAuthenticated, isInternalUser } = useUserAuthority()
  const { data: manifest } = useManifestQuery()
  const isPhone = usePhone()
  const place = (useSegments() as string[]).join('/')
  const isSentAway = isPhone && isAuthenticated && isInternalUser && manifest !== undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again after every navigation
  useEffect(() => {
    if (isSentAway && router.isReady) router.push('/get-web')
  }, [isSentAway, place, router.isReady])
}

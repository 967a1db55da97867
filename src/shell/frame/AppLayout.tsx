import { useNetworkState } from 'expo-network'
import { Stack, useSegments } from 'expo-router'
import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { useAuthenticatedStatusQuery } from '@/core/api/session'
import { useManifestQuery } from '@/core/api/tenant'
import { SchoolUnreachable } from '@/shell/entry/SchoolUnreachable'
import { keepFor } from '@/shell/router/kept'
import { useStackAddresses } from '@/shell/router/stack'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { PersistGate } from '@/shell/session/PersistGate'
import { useAuthorityRequests, useUserAuthority } from '@/shell/session/useUserAuthority'
import { CustomStatusBar } from '@/ui/layout/CustomStatusBar'
import { LuContainer } from '@/ui/layout/LuContainer'
import { ToastHost } from '@/ui/overlays/ToastHost'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'

/** The frame around every screen of the app. */
export function AppLayout() {
  const theme = useTheme()
  const { data: manifest } = useManifestQuery()
  const { isConnected } = useNetworkState()
  const isUnreachable = useSchoolUnreachable(isConnected)
  useAuthorityRequests()
  useStackAddresses()
  useOwnPlaces()
  useWebsiteForStaff()
  useConnectionPage(isConnected)
  // The signed-in area has bars around its pages, and marks the page itself.
  const hasBars = (useSegments() as string[])[0] === '(app)'

  return (
    <View style={{ flex: 1 }}>
      <CustomStatusBar backgroundColor={manifest && theme.color('primary.500')} barStyle="light" />
      <PersistGate>
        <LuContainer role={hasBars ? undefined : 'main'} style={isUnreachable && { display: 'none' }}>
          <Stack screenOptions={{ headerShown: false, animation: 'none', freezeOnBlur: true }} />
        </LuContainer>
      </PersistGate>
      {isUnreachable && <SchoolUnreachable />}
      <ToastHost />
    </View>
  )
}

/**
 * Whether the device is connected, but the school doesn't say how it presents itself or whether the session still
 * stands. Both are asked again when the connection returns.
 */
function useSchoolUnreachable(isConnected: boolean | undefined) {
  const manifest = useManifestQuery()
  const status = useAuthenticatedStatusQuery()
  const wasLost = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the connection asks again by itself
  useEffect(() => {
    if (isConnected === false) wasLost.current = true
    if (!isConnected || !wasLost.current) return
    wasLost.current = false
    if (manifest.isError) manifest.refetch()
    if (status.isError) status.refetch()
  }, [isConnected])

  // The last failure stands until there is an answer, also while a new request is under way.
  return isConnected === true && (!manifest.data || status.error !== undefined)
}

/** Whoever signs in finds no page as somebody else has left it. */
function useOwnPlaces() {
  const { isAuthenticated, currentUser } = useUserAuthority()
  const person = currentUser?._id
  useEffect(() => {
    // For as long as it isn't known who is there, nothing changes.
    if (person || isAuthenticated === false) keepFor(person)
  }, [person, isAuthenticated])
}

/** Staff work on the website when they come with a phone, wherever in the app they turn. */
function useWebsiteForStaff() {
  const router = useExtendedRouter()
  const { isAuthenticated, isInternalUser } = useUserAuthority()
  const { data: manifest } = useManifestQuery()
  const isSmall = useSmMediaQuery()
  const place = (useSegments() as string[]).join('/')
  const isSentAway = isSmall && isAuthenticated && isInternalUser && manifest !== undefined

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked again after every navigation
  useEffect(() => {
    if (isSentAway && router.isReady) router.push('/get-web')
  }, [isSentAway, place, router.isReady])
}

/** Shows the no-connection page for as long as the connection is lost. */
function useConnectionPage(isConnected: boolean | undefined) {
  const router = useExtendedRouter()
  const isThere = (useSegments() as string[]).join('/') === 'no-connection'

  // biome-ignore lint/correctness/useExhaustiveDependencies: moves only when the connection changes
  useEffect(() => {
    if (isConnected === undefined || !router.isReady) return
    if (!isConnected) router.push('/no-connection')
    else if (isThere && router.canGoBack()) router.back()
    else if (isThere) router.replace('/')
  }, [isConnected, router.isReady])
}

import { type Href, Redirect, Slot, usePathname, useSegments } from 'expo-router'
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { isOfAnother } from '@/shell/router/ownPages'
import { useAddress } from '@/shell/router/stack'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { useLgMediaQuery, useMdMediaQuery } from '@/ui/theme/responsive'
import { usePhone } from '@/ui/theme/usePhone'
import { closeAllModals, type ModalDialogs, ModalHost } from './modalStack'
import { NavBar } from './NavBar'
import { SkipLink } from './SkipLink'
import { TopAppBar } from './TopAppBar'
import { TopBar } from './TopBar'

/** What stands around every page of the signed-in area. */
export default function AppArea({ dialogs }: { dialogs: ModalDialogs }) {
  const hasRail = useHasRail()
  const path = usePathname()
  const { currentUser, isAuthenticated } = useUserAuthority()
  const person = currentUser?._id
  const [wasEmpty] = useState(!person)
  const [wasOpen, setOpen] = useState(!wasEmpty)
  if (person && !wasOpen) setOpen(true)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a dialog goes with the page that opened it, and with the session
  useEffect(() => () => void closeAllModals(), [path, person])

  if (wasOpen && isAuthenticated === false) return <BeginAnew />
  // Somebody has signed in in another window, and what was left open in this one is another's.
  if (wasEmpty && person && isOfAnother(person)) return <Redirect href="/" />
  return (
    <View style={{ flex: 1, flexDirection: hasRail ? 'row' : 'column' }}>
      <SkipLink />
      {hasRail && <NavBar />}
      <View style={{ flex: 1 }}>
        {hasRail ? <TopAppBar /> : <TopBar showItems />}
        <View role="main" id="page" tabIndex={-1} style={{ flex: 1, outlineWidth: 0 }}>
          <Slot />
        </View>
      </View>
      <ModalHost dialogs={dialogs} />
    </View>
  )
}

/** Puts a new area in place of one whose session has ended by itself: whoever comes back to it finds the page. */
function BeginAnew() {
  // It changes as soon as the area goes.
  const [address] = useState(useAddress())
  return <Redirect href={address as Href} />
}

/** The office has its rail wherever it may be, but on a phone; families have their tabs until the window is large. */
function useHasRail() {
  const isLarge = useLgMediaQuery()
  const isTablet = useMdMediaQuery()
  const isPhone = usePhone()
  const { isInternalUser } = useUserAuthority()
  const area = (useSegments() as string[])[1]
  const isForFamilies = area === '(tabs)' || area === 'pin-door-access'
  return isLarge || ((isTablet || (isInternalUser && !isPhone)) && !isForFamilies)
}

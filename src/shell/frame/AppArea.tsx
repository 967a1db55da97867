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
  const person = useUserAuthority().currentUser?._id
  const isLeft = useIsLeft()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a dialog goes with the page that opened it, and with the session
  useEffect(() => () => void closeAllModals(), [path, person])

  if (isLeft) return <BeginAnew />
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

/** Whether the area was somebody's whose session has ended, or has been followed by that of another person. */
function useIsLeft() {
  const { currentUser, isAuthenticated } = useUserAuthority()
  const person = currentUser?._id
  const [owner, setOwner] = useState(person)
  // Nobody takes over the page of somebody who has signed out in another window meanwhile.
  if (person && !owner) setOwner(isOfAnother(person) ? 'another' : person)
  if (!owner) return false
  return isAuthenticated === false || (person !== undefined && person !== owner)
}

/** Puts a new area in place of the last person's. Whoever comes back to it finds the page; somebody else goes home. */
function BeginAnew() {
  const isAnother = useUserAuthority().isAuthenticated
  // It changes as soon as the area goes.
  const [address] = useState(useAddress())
  return <Redirect href={isAnother ? '/' : (address as Href)} />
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

import { Slot, usePathname, useSegments } from 'expo-router'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useLgMediaQuery, useMdMediaQuery } from '@/ui/theme/responsive'
import { closeAllModals, type ModalDialogs, ModalHost } from './modalStack'
import { NavBar } from './NavBar'
import { SkipLink } from './SkipLink'
import { TopAppBar } from './TopAppBar'
import { TopBar } from './TopBar'

/** What stands around every page of the signed-in area. */
export default function AppArea({ dialogs }: { dialogs: ModalDialogs }) {
  const hasRail = useHasRail()
  const path = usePathname()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a dialog goes with the page that opened it
  useEffect(() => closeAllModals, [path])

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

/** The office has its rail from a tablet held upright on; families have their tabs until the window is large. */
function useHasRail() {
  const isLarge = useLgMediaQuery()
  const isTablet = useMdMediaQuery()
  const area = (useSegments() as string[])[1]
  const isForFamilies = area === '(tabs)' || area === 'pin-door-access'
  return isLarge || (isTablet && !isForFamilies)
}

import { Slot, usePathname } from 'expo-router'
import { useEffect } from 'react'
import { View } from 'react-native'
import { useLgMediaQuery } from '@/ui/theme/responsive'
import { closeAllModals, type ModalDialogs, ModalHost } from './modalStack'
import { NavBar } from './NavBar'
import { TopAppBar } from './TopAppBar'
import { TopBar } from './TopBar'

/** What stands around every page of the signed-in area. */
export default function AppArea({ dialogs }: { dialogs: ModalDialogs }) {
  const isLarge = useLgMediaQuery()
  const path = usePathname()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a dialog goes with the page that opened it
  useEffect(() => closeAllModals, [path])

  return (
    <View style={{ flex: 1, flexDirection: isLarge ? 'row' : 'column' }}>
      {isLarge && <NavBar />}
      <View style={{ flex: 1 }}>
        {isLarge ? <TopAppBar /> : <TopBar showItems />}
        <View role="main" style={{ flex: 1 }}>
          <Slot />
        </View>
      </View>
      <ModalHost dialogs={dialogs} />
    </View>
  )
}

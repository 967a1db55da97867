import { Slot } from 'expo-router'
import { View } from 'react-native'
import { useLgMediaQuery } from '@/ui/responsive'
import { ModalHost } from './modalStack'
import { NavBar } from './NavBar'
import { TopAppBar } from './TopAppBar'
import { TopBar } from './TopBar'

/** What stands around every page of the signed-in area. */
export default function AppArea() {
  const isLarge = useLgMediaQuery()
  return (
    <View style={{ flex: 1, flexDirection: isLarge ? 'row' : 'column' }}>
      {isLarge && <NavBar />}
      <View style={{ flex: 1 }}>
        {isLarge ? <TopAppBar /> : <TopBar showItems />}
        <View role="main" style={{ flex: 1 }}>
          <Slot />
        </View>
      </View>
      <ModalHost />
    </View>
  )
}

import { StatusBar } from 'expo-status-bar'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

type CustomStatusBarProps = { backgroundColor?: string; barStyle: 'light' | 'dark' }

/** Colours the strip under the device's own status bar. */
export function CustomStatusBar({ backgroundColor, barStyle }: CustomStatusBarProps) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={{ height: top, backgroundColor }}>
      <StatusBar style={barStyle} animated />
    </View>
  )
}

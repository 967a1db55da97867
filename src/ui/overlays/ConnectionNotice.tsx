import { useEffect } from 'react'
import { BackHandler, Keyboard, View } from 'react-native'
import { useConnection } from '@/core/services/connection'
import { useTheme } from '@/ui/theme/theme'
import { ConnectionLost } from './ConnectionLost'

/** Covers page and dialogs for as long as the connection is lost. They stay below it as they are. */
export const ConnectionNotice = () => (useConnection() === false ? <Cover /> : null)

function Cover() {
  const theme = useTheme()
  useEffect(() => {
    Keyboard.dismiss()
    const back = BackHandler.addEventListener('hardwareBackPress', () => true)
    return () => back.remove()
  }, [])
  return (
    <View
      aria-modal
      style={{ position: 'absolute', inset: 0, zIndex: 999, backgroundColor: theme.color('turquoiseBlue') }}
    >
      <ConnectionLost />
    </View>
  )
}

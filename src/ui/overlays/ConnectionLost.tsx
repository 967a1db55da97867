import noWifi from 'lucide/dist/esm/icons/wifi-off.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useSmMediaQuery } from '@/ui/theme/responsive'

/** What the notice about a lost connection says. */
export const ConnectionLost = () => (
  <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 }}>
    <LuIcon name={noWifi} size={64} color="primary.700" strokeWidth={1.25} />
    <UIText text="ERROR_NO_INTERNET" heading={1} size={useSmMediaQuery() ? 18 : 24} weight="semiBold" align="center" />
    <UIText text="HINT_NO_INTERNET" align="center" />
    <UIText text="This page stays as it is, with all that you have entered." align="center" color="black60" />
  </View>
)

import { type ReactNode, useState } from 'react'
import { View, type ViewStyle } from 'react-native'
import { themed } from '@/ui/theme/theme'
import { useFoot } from './foot'

const useStyles = themed(theme => ({
  footer: {
    flexDirection: 'row',
    gap: theme.space(4),
    paddingHorizontal: theme.space(6),
    paddingVertical: theme.space(3),
    borderTopWidth: 1,
    borderColor: theme.color('black12'),
  },
}))

type OverlayFooterProps = { align?: ViewStyle['justifyContent']; children: ReactNode }

/** The buttons at the foot of a dialog or panel. */
export function OverlayFooter({ align = 'flex-end', children }: OverlayFooterProps) {
  const styles = useStyles()
  const [height, setHeight] = useState(0)
  useFoot(height)
  return (
    <View
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      style={[styles.footer, { justifyContent: align }]}
    >
      {children}
    </View>
  )
}

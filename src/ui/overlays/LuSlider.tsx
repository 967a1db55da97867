import type { ReactNode } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { themed } from '@/ui/theme/theme'
import { FormOverlay } from './FormOverlay'
import type { OverlayProps } from './Overlay.types'

type LuSliderProps = Pick<OverlayProps, 'onBack'> & {
  isOpen: boolean
  /** Asked by a press beside the panel, Escape and the back key, unless something entered would go with it. */
  onClose?: () => void
  /** Without it the panel goes by its heading. */
  label?: string
  /** The panel is as wide as its content, or as this says. */
  style?: StyleProp<ViewStyle>
  /** Such as another colour for the screen behind. */
  overlayStyle?: StyleProp<ViewStyle>
  children?: ReactNode
}

const useStyles = themed(theme => ({
  panel: {
    maxWidth: '100%',
    borderWidth: 1,
    borderColor: theme.color('black04'),
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
}))

/** A panel along the right edge; the screen behind stays in view. */
export function LuSlider({ isOpen, onClose, onBack, label, style, overlayStyle, children }: LuSliderProps) {
  const styles = useStyles()
  const { top, right, bottom } = useSafeAreaInsets()
  return (
    <FormOverlay
      isOpen={isOpen}
      onClose={onClose}
      onBack={onBack}
      label={label}
      at="right"
      veil="light"
      veilStyle={overlayStyle}
    >
      <View style={[styles.panel, { marginTop: top, paddingRight: right, paddingBottom: bottom }, style]}>
        {children}
      </View>
    </FormOverlay>
  )
}

import type { ReactNode } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useBreakpointValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { OverlayHeader } from './OverlayHeader'

export type DialogBoxProps = {
  headingText: string
  onPressCloseIcon?: () => void
  /** Makes the dialog as high, or as wide, as it may be at most, or at least. */
  fixHeight?: boolean
  fixWidth?: boolean
  children: ReactNode
}

/** Parts of the window that a dialog may take. */
const shares = {
  sm: { height: 1, width: 0.96 },
  md: { height: 0.86, width: 0.54 },
  lg: { height: 0.82, width: 0.36 },
  xl: { height: 0.78, width: 0.32 },
}

const useStyles = themed(theme => ({
  box: {
    maxWidth: '100%',
    overflow: 'hidden',
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
}))

/** The box of a dialog with its heading, for those who bring the layer and what lies below the heading, such as a form. */
export function DialogBox({ headingText, onPressCloseIcon, fixHeight, fixWidth, children }: DialogBoxProps) {
  const styles = useStyles()
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const share = useBreakpointValue(shares)!
  const height = share.height * (window.height - insets.top - insets.bottom)
  const width = share.width * window.width

  return (
    <View
      style={[styles.box, fixHeight ? { height } : { maxHeight: height }, fixWidth ? { width } : { minWidth: width }]}
    >
      <OverlayHeader title={headingText} onClose={onPressCloseIcon} />
      {children}
    </View>
  )
}

import type { ReactNode } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { translate } from '@/core/texts/translate'
import { LuButton } from '@/ui/basics/LuButton'
import { useBreakpointValue } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'
import { OverlayBody } from './OverlayBody'
import { OverlayFooter } from './OverlayFooter'
import { OverlayHeader } from './OverlayHeader'

type LuDialogProps = {
  headingText: string
  primaryBtnText: string
  secondaryBtnText?: string
  onPressPrimary?: () => unknown
  /** Brings the secondary button. */
  onPressSecondary?: () => unknown
  onPressCloseIcon?: () => void
  /** Makes the dialog as high, or as wide, as it may be at most, or at least. */
  fixHeight?: boolean
  fixWidth?: boolean
  isPrimaryButtonLoading?: boolean
  children?: ReactNode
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
  body: { padding: theme.space(6) },
}))

/** The box of a dialog, for those who bring the layer that it lies on. */
export function LuDialog({
  headingText,
  primaryBtnText,
  secondaryBtnText = '',
  onPressPrimary,
  onPressSecondary,
  onPressCloseIcon,
  fixHeight,
  fixWidth,
  isPrimaryButtonLoading,
  children,
}: LuDialogProps) {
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
      <OverlayBody contentContainerStyle={styles.body}>{children}</OverlayBody>
      <OverlayFooter>
        {onPressSecondary && (
          <LuButton variant="outline" testID={testIdOf(secondaryBtnText)} onPress={onPressSecondary}>
            {secondaryBtnText}
          </LuButton>
        )}
        <LuButton testID={testIdOf(primaryBtnText)} isLoading={isPrimaryButtonLoading} onPress={onPressPrimary}>
          {primaryBtnText}
        </LuButton>
      </OverlayFooter>
    </View>
  )
}

/** "Save as draft" gives "Saveas draftBtn": the tests of the screens know the buttons by this. */
const testIdOf = (text: string) => `${translate(text).replace(' ', '')}Btn`

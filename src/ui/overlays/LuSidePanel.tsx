import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { themed } from '@/ui/theme/theme'
import { FormOverlay } from './FormOverlay'
import { OverlayHeader, type OverlayHeaderProps } from './OverlayHeader'

type LuSidePanelProps = {
  isOpen: boolean
  onClose: () => void
  /** A key, or the finished text. */
  title: string
  /** Of the head. */
  tone?: OverlayHeaderProps['tone']
  icon?: IconShape
  /** Makes the icon a button that leads back. */
  onBack?: () => void
  width?: ViewStyle['width']
  /** Stand before the close mark. */
  actionButtons?: ReactNode
  children?: ReactNode
}

const useStyles = themed(theme => ({
  panel: {
    maxWidth: '100%',
    backgroundColor: theme.color('white'),
    // Nothing dims the screen beside it.
    borderLeftWidth: 1,
    borderColor: theme.color('black12'),
    ...theme.shadow(3),
  },
  disc: { padding: theme.space(1), borderRadius: theme.radius.full, backgroundColor: theme.color('gray.200') },
  actions: { flexDirection: 'row', alignItems: 'center', gap: theme.space(6) },
}))

/** Details or an editor beside the screen that they belong to. A press on that screen doesn't close the panel. */
export function LuSidePanel({
  isOpen,
  onClose,
  title,
  tone,
  icon,
  onBack,
  width = 720,
  actionButtons,
  children,
}: LuSidePanelProps) {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const heading = translate(title)
  const disc = icon && (
    <View style={styles.disc}>
      <LuIcon name={icon} color="black60" />
    </View>
  )
  return (
    <FormOverlay isOpen={isOpen} onClose={onClose} keepsOnPressOutside label={heading} at="right" veil="clear">
      <View
        style={[
          styles.panel,
          { width, paddingTop: insets.top, paddingRight: insets.right, paddingBottom: insets.bottom },
        ]}
      >
        <OverlayHeader
          title={heading}
          tone={tone}
          start={
            disc && onBack ? (
              <LuTouchableOpacity aria-label="BTN_BACK" onPress={onBack}>
                {disc}
              </LuTouchableOpacity>
            ) : (
              disc
            )
          }
          onClose={onClose}
          closeTestID="SidePanelClose"
        >
          {actionButtons && <View style={styles.actions}>{actionButtons}</View>}
        </OverlayHeader>
        <View style={{ flex: 1 }}>{children}</View>
      </View>
    </FormOverlay>
  )
}

import { useState } from 'react'
import { KeyboardAvoidingView, Modal, Pressable, type ViewStyle } from 'react-native'
import { connection } from '@/core/services/connection'
import { translate } from '@/core/texts/translate'
import { veils } from '@/ui/theme/veils'
import { ConnectionNotice } from './ConnectionNotice'
import { LayerScope } from './LayerScope'
import type { OverlayProps } from './Overlay.types'
import { ToastHost } from './ToastHost'

const positions = {
  center: { alignItems: 'center', justifyContent: 'center' },
  right: { flexDirection: 'row', alignItems: 'stretch', justifyContent: 'flex-end' },
  bottom: { alignItems: 'center', justifyContent: 'flex-end' },
  free: {},
} satisfies Record<string, ViewStyle>

/** In milliseconds. Until then a press was meant for the button that has opened the layer. */
const doublePress = 400

/** What every dialog, side panel, sheet, menu and popover lies on: it covers the page and keeps the focus. */
export function Overlay({ isOpen, ...layer }: OverlayProps) {
  return isOpen ? <Layer {...layer} /> : null
}

function Layer({
  onClose,
  onEscape = onClose,
  onBack = onEscape,
  keepsOnPressOutside,
  label,
  role = 'dialog',
  at = 'center',
  veil = 'dim',
  veilStyle,
  children,
}: Omit<OverlayProps, 'isOpen'>) {
  const [openedAt] = useState(Date.now)
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      // What stands beside its opener is there at once, and gone at once before the next layer comes.
      animationType={at === 'free' ? 'none' : at === 'bottom' ? 'slide' : 'fade'}
      onRequestClose={() => (connection.isLost() ? undefined : onBack?.())}
    >
      <KeyboardAvoidingView
        role={role as 'dialog'}
        aria-label={label && translate(label)}
        aria-modal
        // What those who use VoiceOver have for a back key.
        onAccessibilityEscape={onEscape}
        onStartShouldSetResponderCapture={() => Date.now() - openedAt < doublePress}
        behavior="padding"
        style={[{ flex: 1, backgroundColor: veils[veil] }, positions[at], veilStyle]}
      >
        <Pressable
          accessible={false}
          onPress={keepsOnPressOutside ? undefined : onEscape}
          style={{ position: 'absolute', inset: 0 }}
        />
        <LayerScope>{children}</LayerScope>
        {/* Those of the page lie below. */}
        <ConnectionNotice />
        <ToastHost />
      </KeyboardAvoidingView>
    </Modal>
  )
}

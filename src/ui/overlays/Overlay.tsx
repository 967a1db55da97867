import { useState } from 'react'
import { KeyboardAvoidingView, Modal, Platform, Pressable, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { connection } from '@/core/services/connection'
import { translate } from '@/core/texts/translate'
import { veils } from '@/ui/theme/veils'
import { ConnectionNotice } from './ConnectionNotice'
import { Entrance } from './Entrance'
import { LayerScope } from './LayerScope'
import type { OverlayProps } from './Overlay.types'
import { ToastHost } from './ToastHost'
import { useTurn } from './turns'

const positions = {
  center: { alignItems: 'center', justifyContent: 'center' },
  right: { flexDirection: 'row', alignItems: 'stretch', justifyContent: 'flex-end' },
  bottom: { alignItems: 'center', justifyContent: 'flex-end' },
  free: {},
} satisfies Record<string, ViewStyle>

const isIPhone = Platform.OS === 'ios'

/** In milliseconds. Until then a press was meant for the button that has opened the layer. */
const doublePress = 400

/** What every dialog, side panel, sheet, menu and popover lies on: it covers the page and keeps the focus. */
export function Overlay({ isOpen, ...layer }: OverlayProps) {
  const { stage, ...told } = useTurn(isOpen)
  const { at = 'center', onClose, onEscape = onClose, onBack = onEscape } = layer
  if (stage === 'out') return null
  const content = isOpen && stage !== 'leaving' && <Layer {...layer} />
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'portrait-upside-down', 'landscape']}
      visible={stage !== 'leaving'}
      // While an iPhone moves a layer itself, it drops the next one, and freezes when this one closes.
      animationType={isIPhone || at === 'free' ? 'none' : at === 'bottom' ? 'slide' : 'fade'}
      onRequestClose={() => (connection.isLost() ? undefined : onBack?.())}
      {...told}
    >
      {isIPhone && content ? <Entrance at={at}>{content}</Entrance> : content}
    </Modal>
  )
}

function Layer({
  onClose,
  onEscape = onClose,
  keepsOnPressOutside,
  label,
  role = 'dialog',
  at = 'center',
  veil = 'dim',
  veilStyle,
  children,
}: Omit<OverlayProps, 'isOpen'>) {
  const [openedAt] = useState(Date.now)
  // Held sideways, a phone has its own bar or its camera there.
  const { left, right } = useSafeAreaInsets()
  return (
    <KeyboardAvoidingView
      role={role as 'dialog'}
      aria-label={label && translate(label)}
      aria-modal
      // What those who use VoiceOver have for a back key.
      onAccessibilityEscape={onEscape}
      onStartShouldSetResponderCapture={() => Date.now() - openedAt < doublePress}
      behavior="padding"
      style={[
        { flex: 1, backgroundColor: veils[veil] },
        positions[at],
        at === 'center' && { paddingLeft: left, paddingRight: right },
        veilStyle,
      ]}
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
  )
}

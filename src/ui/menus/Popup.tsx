import { createContext, type ReactNode, type Ref, use, useEffect, useRef, useState } from 'react'
import { type HostInstance, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import type { Words } from '@/core/texts/translate'
import { knownRole } from '@/ui/basics/knownRole'
import { Overlay } from '@/ui/overlays/Overlay'
import type { OverlayProps } from '@/ui/overlays/Overlay.types'
import { Path, Svg } from '@/ui/theme/drawing'
import { useFreeHeight } from '@/ui/theme/responsive'
import { type ColorToken, themed, useTheme } from '@/ui/theme/theme'
import { type Box, type Placement, place, type Spot } from './place'

/** What makes an element open a popup: to be spread onto anything pressable. */
export type TriggerProps = {
  ref: Ref<HostInstance>
  onPress: () => void
  'aria-haspopup': 'dialog' | 'menu' | 'listbox'
  'aria-expanded': boolean
}

export type PopupProps = {
  trigger: (props: TriggerProps) => ReactNode
  placement?: Placement
  /** How far from its trigger it stands. */
  gap?: number
  /** Adds an arrow that points at the trigger, in the colour of the content's upper edge. */
  arrow?: ColorToken
  role?: TriggerProps['aria-haspopup']
  /** What the popup is, for those who listen to the page. */
  label?: Words
  /** "trigger" makes it exactly as wide as its trigger. */
  width?: ViewStyle['width'] | 'trigger'
  maxWidth?: number
  style?: ViewStyle
  onOpen?: () => void
  onClose?: () => void
  /** Built anew at every opening; what ends the choice itself may be given as a function of `close`. */
  children: ReactNode | ((close: () => void) => ReactNode)
}

const ClosePopupContext = createContext(() => {})
/** Closes the popup around the caller. */
export const useClosePopup = () => use(ClosePopupContext)

const useStyles = themed(theme => ({
  box: {
    position: 'absolute',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: theme.color('gray.300'),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
}))

/** Something that opens beside what was pressed. Escape, a press elsewhere and `useClosePopup` close it. */
export function Popup({ trigger, role = 'dialog', label, onOpen, onClose, children, ...box }: PopupProps) {
  const anchor = useRef<HostInstance>(null)
  const [isOpen, setOpen] = useState(false)

  function open() {
    setOpen(true)
    onOpen?.()
  }
  function close() {
    setOpen(false)
    onClose?.()
  }

  return (
    <>
      {trigger({ ref: anchor, onPress: open, 'aria-haspopup': role, 'aria-expanded': isOpen })}
      <Overlay
        isOpen={isOpen}
        onClose={close}
        role={knownRole(role) as OverlayProps['role']}
        label={label}
        at="free"
        veil="clear"
      >
        <ClosePopupContext.Provider value={close}>
          <PopupBox anchor={anchor} {...box}>
            {typeof children === 'function' ? children(close) : children}
          </PopupBox>
        </ClosePopupContext.Provider>
      </Overlay>
    </>
  )
}

type PopupBoxProps = Pick<PopupProps, 'placement' | 'gap' | 'arrow' | 'width' | 'maxWidth' | 'style'> & {
  anchor: { current: HostInstance | null }
  children: ReactNode
}

function PopupBox({
  anchor,
  placement = 'bottom left',
  arrow,
  gap = arrow ? 12 : 8,
  width,
  maxWidth = 480,
  style,
  children,
}: PopupBoxProps) {
  const styles = useStyles()
  const { onLayout, spot, opener, window } = usePlace(anchor, placement, gap)
  return (
    <>
      <View
        onLayout={onLayout}
        style={[
          styles.box,
          { width: width === 'trigger' ? opener?.width : width, maxWidth: Math.min(maxWidth, window.width - 16) },
          style,
          spot ? { left: spot.x, top: spot.y, maxHeight: spot.maxHeight } : { opacity: 0 },
        ]}
      >
        {children}
      </View>
      {arrow && spot && <Arrow spot={spot} color={spot.side === 'bottom' ? arrow : 'white'} />}
    </>
  )
}

const turns = { bottom: 0, left: 90, top: 180, right: 270 }

/** Lies over the border of the popup, so that the two make one shape. */
function Arrow({ spot, color }: { spot: Spot; color: ColorToken }) {
  const theme = useTheme()
  return (
    <View style={{ position: 'absolute', left: spot.tip.x - 8, top: spot.tip.y - 8, pointerEvents: 'none' }}>
      <Svg width={16} height={16} viewBox="0 0 16 16" fill={theme.color(color)} aria-hidden>
        {/* Turned inside the drawing: around a turned box browsers draw the popup's shadow twice. */}
        <Path d="M0 12 8 5l8 7" transform={`rotate(${turns[spot.side]} 8 8)`} stroke={theme.color('gray.300')} />
      </Svg>
    </View>
  )
}

/** Keeps something beside its opener; its place is known as soon as both have been measured. */
export function usePlace(anchor: { current: HostInstance | null }, placement: Placement, gap?: number) {
  const whole = useWindowDimensions()
  const edges = useSafeAreaInsets()
  const width = whole.width - edges.right
  const height = Math.min(useFreeHeight(), whole.height - edges.bottom)
  const [opener, setOpener] = useState<Box>()
  const [size, setSize] = useState<{ width: number; height: number }>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a window of another size moves the opener, and so does the keyboard
  useEffect(() => {
    anchor.current?.measureInWindow((x, y, w, h) => setOpener({ x, y, width: w, height: h }))
  }, [width, height])

  const window = { width, height }
  return {
    window,
    opener,
    spot: opener && size && place(opener, size, window, placement, gap),
    onLayout: (event: { nativeEvent: { layout: Box } }) => setSize(event.nativeEvent.layout),
  }
}

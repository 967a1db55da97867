import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  Animated,
  PanResponder,
  Pressable,
  type ScrollViewProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { useMdMediaQuery } from '@/ui/theme/responsive'
import { themed, useTheme } from '@/ui/theme/theme'
import { FormOverlay } from './FormOverlay'
import { useFoot } from './foot'
import { OverlayBody } from './OverlayBody'

type LuActionSheetProps = {
  isOpen: boolean
  onClose?: () => void
  /** For a sheet that holds what somebody has typed. */
  keepsOnPressOutside?: boolean
  /** Leaves out the handle by which the sheet is pulled down. */
  hideDragIndicator?: boolean
  /** What the sheet is for, for those who listen. */
  label?: string
  children: ReactNode
}

const useStyles = themed(theme => ({
  sheet: {
    width: '100%',
    maxWidth: 560,
    maxHeight: '90%',
    borderTopLeftRadius: theme.radius.lg,
    borderTopRightRadius: theme.radius.lg,
    backgroundColor: theme.color('white'),
    ...theme.shadow(3),
  },
  dialog: { borderRadius: theme.radius.lg },
  handle: { height: 32, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 4, borderRadius: theme.radius.full, backgroundColor: theme.color('gray.300') },
  content: { paddingVertical: theme.space(2) },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(4),
    minHeight: 52,
    paddingHorizontal: theme.space(6),
    paddingVertical: theme.space(3),
  },
}))

/** A few choices or a small form that comes up from the lower edge, close to the thumb; where no thumb is, a dialog. */
export function LuActionSheet({
  isOpen,
  onClose,
  keepsOnPressOutside,
  label = 'Actions',
  ...sheet
}: LuActionSheetProps) {
  const isWide = useMdMediaQuery()
  return (
    <FormOverlay
      isOpen={isOpen}
      onClose={onClose}
      keepsOnPressOutside={keepsOnPressOutside}
      label={label}
      at={isWide ? 'center' : 'bottom'}
    >
      {leave => <Sheet {...sheet} onPullDown={leave} />}
    </FormOverlay>
  )
}

type SheetProps = Pick<LuActionSheetProps, 'hideDragIndicator' | 'children'> & { onPullDown?: () => void }

function Sheet({ onPullDown, hideDragIndicator, children }: SheetProps) {
  const styles = useStyles()
  const insets = useSafeAreaInsets()
  const isWide = useMdMediaQuery()
  const { panHandlers, offset } = usePullDown(onPullDown)
  return (
    <Animated.View
      style={[
        styles.sheet,
        isWide ? styles.dialog : { paddingBottom: insets.bottom, transform: [{ translateY: offset }] },
      ]}
    >
      {!hideDragIndicator && !isWide && (
        // The browser leaves the movement to the sheet.
        <View {...panHandlers} aria-hidden style={[styles.handle, { touchAction: 'none' } as ViewStyle]}>
          <View style={styles.bar} />
        </View>
      )}
      {children}
    </Animated.View>
  )
}

/** Follows the finger down; far or fast enough means away with it. */
function usePullDown(onClose?: () => void) {
  const [offset] = useState(() => new Animated.Value(0))
  const close = useRef(onClose)
  useEffect(() => {
    close.current = onClose
  })
  const [{ panHandlers }] = useState(() => {
    const back = () => Animated.timing(offset, { toValue: 0, duration: 140, useNativeDriver: false }).start()
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(dy, 0)),
      onPanResponderRelease: (_, { dy, vy }) => {
        if (dy > 80 || vy > 0.8) close.current?.()
        back()
      },
      onPanResponderTerminate: back,
    })
  })
  return { panHandlers, offset }
}

type LuActionSheetContentProps = Omit<ScrollViewProps, 'style'> & { style?: StyleProp<ViewStyle> }

/** What the sheet holds; it scrolls when it is longer than the screen. */
export function LuActionSheetContent({ style, ...content }: LuActionSheetContentProps) {
  const styles = useStyles()
  const isWide = useMdMediaQuery()
  const [height, setHeight] = useState(0)
  useFoot(isWide ? 0 : height)
  return (
    <View onLayout={event => setHeight(event.nativeEvent.layout.height)} style={{ flexShrink: 1 }}>
      <OverlayBody {...content} style={{ flexGrow: 0 }} contentContainerStyle={[styles.content, style]} />
    </View>
  )
}

type LuActionSheetItemProps = { icon: IconShape; testID?: string; onPress: () => void; children: string }

/** One thing to do. Whether the sheet closes then is up to its owner. */
export function LuActionSheetItem({ icon, children, ...item }: LuActionSheetItemProps) {
  const theme = useTheme()
  const styles = useStyles()
  return (
    <Pressable
      role="button"
      {...item}
      style={state => [styles.item, isLit(state) && { backgroundColor: theme.color('primary.50') }]}
    >
      <LuIcon name={icon} size={20} color="black60" />
      <UIText text={children} size={16} color="black60" style={{ flexShrink: 1 }} />
    </Pressable>
  )
}

LuActionSheet.Content = LuActionSheetContent
LuActionSheet.Item = LuActionSheetItem

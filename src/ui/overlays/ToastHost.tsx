import { useRef, useSyncExternalStore } from 'react'
import { type HostInstance, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useLift } from '@/ui/basics/clearOfNotices'
import { useSmMediaQuery } from '@/ui/theme/responsive'
import { useTheme } from '@/ui/theme/theme'
import { useFootHeight } from './foot'
import { LuToast } from './LuToast'
import { TopLayer } from './TopLayer'
import { type ToastPlacement, toasts } from './toasts'

/** The highest bar at the top of a page. The way back, the notices and the way out stay in reach below it. */
const highestBar = 72

/** Draws the toasts over every screen, without keeping the page below from being used. */
export function ToastHost() {
  const theme = useTheme()
  const insets = useSafeAreaInsets()
  const foot = useFootHeight()
  return (
    <TopLayer>
      <View pointerEvents="box-none" style={{ position: 'absolute', inset: 0, zIndex: 1000 }}>
        <Stack placement="top-right" edge="top" distance={insets.top + highestBar + theme.space(2)} />
        <Stack placement="bottom-right" edge="bottom" distance={insets.bottom + foot + theme.space(4)} />
      </View>
    </TopLayer>
  )
}

type StackProps = { placement: ToastPlacement; edge: 'top' | 'bottom'; distance: number }

/** The toasts at one edge, clear of what people press there. */
function Stack({ placement, edge, distance }: StackProps) {
  const all = useSyncExternalStore(toasts.subscribe, toasts.list, toasts.list)
  const list = all.filter(toast => toast.placement === placement)
  const theme = useTheme()
  const { right } = useSafeAreaInsets()
  const isSmall = useSmMediaQuery()
  const stack = useRef<HostInstance>(null)
  const lift = useLift(stack, edge, distance, list.length > 0)
  return (
    <View
      ref={stack}
      pointerEvents="box-none"
      style={{
        position: 'absolute',
        right: right + theme.space(4),
        left: isSmall ? theme.space(4) : undefined,
        width: isSmall ? undefined : 360,
        gap: theme.space(2),
        alignItems: 'flex-end',
        [edge]: distance + lift,
      }}
    >
      {list.map(({ id, placement: _, ...toast }) => (
        <LuToast key={id} {...toast} />
      ))}
    </View>
  )
}

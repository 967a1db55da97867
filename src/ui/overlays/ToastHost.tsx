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
  const list = useSyncExternalStore(toasts.subscribe, toasts.list, toasts.list)
  const theme = useTheme()
  const insets = useSafeAreaInsets()
  const isSmall = useSmMediaQuery()
  const place = insets.bottom + useFootHeight() + theme.space(4)
  const atFoot = useRef<HostInstance>(null)
  const lift = useLift(
    atFoot,
    place,
    list.some(({ placement }) => placement === 'bottom-right'),
  )

  const stack = (placement: ToastPlacement) => (
    <View
      key={placement}
      ref={placement === 'bottom-right' ? atFoot : undefined}
      pointerEvents="box-none"
      style={{
        position: 'absolute',
        right: theme.space(4),
        left: isSmall ? theme.space(4) : undefined,
        width: isSmall ? undefined : 360,
        gap: theme.space(2),
        alignItems: 'flex-end',
        ...(placement === 'top-right' ? { top: insets.top + highestBar + theme.space(2) } : { bottom: place + lift }),
      }}
    >
      {list
        .filter(toast => toast.placement === placement)
        .map(({ id, placement: _, ...toast }) => (
          <LuToast key={id} {...toast} />
        ))}
    </View>
  )

  return (
    <TopLayer>
      <View pointerEvents="box-none" style={{ position: 'absolute', inset: 0, zIndex: 1000 }}>
        {stack('top-right')}
        {stack('bottom-right')}
      </View>
    </TopLayer>
  )
}

import { useRef, useState } from 'react'
import { type HostInstance, View } from 'react-native'
import { Overlay } from '@/ui/overlays/Overlay'
import type { LuTooltipProps } from './LuTooltip.types'
import { TooltipBox } from './TooltipBox'

const longPress = 500
/** A finger never lies quite still; beyond this many pixels it scrolls. */
const tremor = 10

/** Says more about its children to who holds a finger on them; the next touch takes it away. */
export function LuTooltip({ style, children, ...tooltip }: LuTooltipProps) {
  const anchor = useRef<HostInstance>(null)
  const held = useRef<ReturnType<typeof setTimeout>>(undefined)
  const start = useRef({ x: 0, y: 0 })
  const [isShown, setShown] = useState(false)
  const release = () => clearTimeout(held.current)
  return (
    <View
      ref={anchor}
      style={style}
      // Touches are only watched, not taken: the children may be pressable.
      onTouchStart={({ nativeEvent: { pageX: x, pageY: y } }) => {
        start.current = { x, y }
        held.current = setTimeout(() => setShown(true), longPress)
      }}
      onTouchMove={({ nativeEvent: { pageX, pageY } }) => {
        if (Math.hypot(pageX - start.current.x, pageY - start.current.y) > tremor) release()
      }}
      onTouchEnd={release}
      onTouchCancel={release}
    >
      {children}
      <Overlay
        isOpen={isShown && !!tooltip.label}
        onClose={() => setShown(false)}
        at="free"
        veil="clear"
        label={tooltip.label}
      >
        <TooltipBox anchor={anchor} {...tooltip} />
      </Overlay>
    </View>
  )
}

import { useRef, useState } from 'react'
import { type HostInstance, View } from 'react-native'
import type { LuTooltipProps } from './LuTooltip.types'
import { Overlay } from './Overlay'
import { TooltipBox } from './TooltipBox'

const longPress = 500

/** Says more about its children to who holds a finger on them; the next touch takes it away. */
export function LuTooltip({ style, children, ...tooltip }: LuTooltipProps) {
  const anchor = useRef<HostInstance>(null)
  const held = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [isShown, setShown] = useState(false)
  const release = () => clearTimeout(held.current)
  return (
    <View
      ref={anchor}
      style={style}
      // Touches are only watched, not taken: the children may be pressable.
      onTouchStart={() => {
        held.current = setTimeout(() => setShown(true), longPress)
      }}
      onTouchMove={release}
      onTouchEnd={release}
      onTouchCancel={release}
    >
      {children}
      <Overlay isOpen={isShown} onClose={() => setShown(false)} at="free" veil="clear" label={tooltip.label}>
        <TooltipBox anchor={anchor} {...tooltip} />
      </Overlay>
    </View>
  )
}

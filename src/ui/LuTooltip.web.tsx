import { useEffect, useRef, useState } from 'react'
import { type HostInstance, View } from 'react-native'
import type { LuTooltipProps } from './LuTooltip.types'
import { TooltipBox } from './TooltipBox'
import { TopLayer } from './TopLayer'

/** Says more about its children while the pointer rests on them or the keyboard has reached them. */
export function LuTooltip({ children, ...tooltip }: LuTooltipProps) {
  const anchor = useRef<HostInstance>(null)
  const [isShown, setShown] = useState(false)

  useEffect(() => {
    if (!isShown) return
    const hide = (event: KeyboardEvent) => event.key === 'Escape' && setShown(false)
    document.addEventListener('keydown', hide)
    return () => document.removeEventListener('keydown', hide)
  }, [isShown])

  return (
    <View
      ref={anchor}
      onPointerEnter={() => setShown(true)}
      onPointerLeave={() => setShown(false)}
      onFocus={event => setShown((event.target as unknown as HTMLElement).matches(':focus-visible'))}
      onBlur={() => setShown(false)}
    >
      {children}
      {isShown && (
        <TopLayer>
          <TooltipBox anchor={anchor} {...tooltip} />
        </TopLayer>
      )}
    </View>
  )
}

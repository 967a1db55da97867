import { useEffect, useRef, useState } from 'react'
import { type HostInstance, View } from 'react-native'
import { TopLayer } from '@/ui/overlays/TopLayer'
import type { LuTooltipProps } from './LuTooltip.types'
import { TooltipBox } from './TooltipBox'

/** Says more about its children while the pointer rests on them or the keyboard has reached them. */
export function LuTooltip({ isRepeat = false, style, children, ...tooltip }: LuTooltipProps) {
  const anchor = useRef<HostInstance>(null)
  const [isShown, setShown] = useState(false)

  useEffect(() => {
    if (!isShown) return
    const hide = (event: KeyboardEvent) => event.key === 'Escape' && setShown(false)
    document.addEventListener('keydown', hide)
    return () => document.removeEventListener('keydown', hide)
  }, [isShown])

  const show = () => setShown(!isRepeat || isCut(anchor.current as unknown as HTMLElement))

  return (
    <View
      ref={anchor}
      style={style}
      onPointerEnter={show}
      onPointerLeave={() => setShown(false)}
      onFocus={event => (event.target as unknown as HTMLElement).matches(':focus-visible') && show()}
      onBlur={() => setShown(false)}
    >
      {children}
      {isShown && tooltip.label && (
        <TopLayer>
          <TooltipBox anchor={anchor} {...tooltip} />
        </TopLayer>
      )}
    </View>
  )
}

const isCut = ({ firstElementChild: line }: HTMLElement) => line !== null && line.scrollWidth > line.clientWidth

import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { HostInstance } from 'react-native'

type Box = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right'>

/** What people press on the pages in sight, where a notice may come to lie. */
const pressed = new Set<HostInstance>()

/** Keeps the notices at the lower edge off what gets this as its `ref`, wherever that stands in the window. */
export function useClearOfNotices() {
  const element = useRef<HostInstance>(null)
  // A page that waits behind another one has no such effects.
  useLayoutEffect(() => {
    const own = element.current!
    pressed.add(own)
    return () => void pressed.delete(own)
  }, [])
  return element
}

const gap = 8

/** How far notices go up from their own place, so that none of the boxes lies below them. */
export function liftOver(notices: Box, boxes: Box[]) {
  let lift = 0
  for (const { top, bottom, left, right } of [...boxes].sort((a, b) => b.bottom - a.bottom)) {
    const isBeside = right <= notices.left || left >= notices.right
    const isApart = top >= notices.bottom - lift || bottom <= notices.top - lift
    if (!isBeside && !isApart) lift = notices.bottom - top + gap
  }
  return lift
}

/** The same for a stack of notices whose own place is that high above the lower edge, for as long as it holds some. */
export function useLift(stack: RefObject<HostInstance | null>, height: number, isFilled: boolean) {
  const [lift, setLift] = useState(0)
  useEffect(() => {
    if (!isFilled) return
    let frame = requestAnimationFrame(follow)
    // Pages scroll, grow and give way to others: whatever moves the buttons, the notices move along.
    function follow() {
      frame = requestAnimationFrame(follow)
      const ground = stack.current?.parentElement?.getBoundingClientRect()
      if (!ground || pressed.size === 0) return setLift(0)
      const { left, right, height: ownHeight } = stack.current!.getBoundingClientRect()
      const bottom = ground.bottom - height
      const boxes = [...pressed].map(element => element.getBoundingClientRect())
      setLift(liftOver({ top: bottom - ownHeight, bottom, left, right }, boxes))
    }
    return () => cancelAnimationFrame(frame)
  }, [stack, height, isFilled])
  return isFilled ? lift : 0
}

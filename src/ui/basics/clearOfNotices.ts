import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react'
import type { HostInstance } from 'react-native'

type Box = Pick<DOMRect, 'top' | 'bottom' | 'left' | 'right'>

/** What people press where the notices at one of the window’s edges may come to lie. */
const pressed = { top: new Set<HostInstance>(), bottom: new Set<HostInstance>() }

/** Keeps the notices at the lower edge, or the upper one, off what gets this as its `ref`, wherever it stands. */
export function useClearOfNotices(edge: keyof typeof pressed = 'bottom') {
  const element = useRef<HostInstance>(null)
  // A page that waits behind another one has no such effects.
  useLayoutEffect(() => {
    const own = element.current!
    pressed[edge].add(own)
    return () => void pressed[edge].delete(own)
  }, [edge])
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

/** The same for a stack of notices whose own place is that far from an edge, for as long as it holds some. */
export function useLift(
  stack: RefObject<HostInstance | null>,
  edge: keyof typeof pressed,
  distance: number,
  isFilled: boolean,
) {
  const [lift, setLift] = useState(0)
  useEffect(() => {
    if (!isFilled) return
    // As seen from the edge, which is always the lower one.
    const boxOf = (element: HostInstance) => {
      const { top, bottom, left, right } = element.getBoundingClientRect()
      return edge === 'top' ? { top: -bottom, bottom: -top, left, right } : { top, bottom, left, right }
    }
    let frame = requestAnimationFrame(follow)
    // Pages scroll, grow and give way to others: whatever moves the buttons, the notices move along.
    function follow() {
      frame = requestAnimationFrame(follow)
      const ground = stack.current?.parentElement as HostInstance | null | undefined
      if (!ground || pressed[edge].size === 0) return setLift(0)
      const own = boxOf(stack.current!)
      const bottom = boxOf(ground).bottom - distance
      const place = { ...own, top: bottom - (own.bottom - own.top), bottom }
      setLift(liftOver(place, [...pressed[edge]].map(boxOf)))
    }
    return () => cancelAnimationFrame(frame)
  }, [stack, edge, distance, isFilled])
  return isFilled ? lift : 0
}

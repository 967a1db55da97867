import { useEffect, useRef } from 'react'
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

/** How much of the entry before the open one stays in view. */
const peek = 48

/** Keeps the open entry of a horizontal row in view: it may lie beyond the edge. Each entry tells its place. */
export function useOpenInView(openIndex: number) {
  const isReduced = useReducedMotion()
  const row = useRef<ScrollViewInstance>(null)
  const places = useRef<number[]>([])

  useEffect(() => {
    const x = places.current[openIndex]
    if (x !== undefined) row.current?.scrollTo({ x: x - peek, animated: !isReduced })
  }, [openIndex, isReduced])

  return {
    row,
    /** The `onLayout` of an entry. */
    place: (i: number) => (event: LayoutChangeEvent) => {
      const { x } = event.nativeEvent.layout
      places.current[i] = x
      if (i === openIndex) row.current?.scrollTo({ x: x - peek, animated: false })
    },
  }
}

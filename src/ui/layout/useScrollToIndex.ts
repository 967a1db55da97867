import { type RefObject, useRef } from 'react'
import type { LayoutChangeEvent, ScrollViewInstance } from 'react-native'

type ScrollToIndexOptions = { scrollViewRef: RefObject<ScrollViewInstance | null>; length: number }

/** Brings an entry of a horizontal row of `length` chips or tabs into view. */
export function useScrollToIndex({ scrollViewRef, length }: ScrollToIndexOptions) {
  const width = useRef(1)
  return {
    handleUpdateViewWidth: (event: LayoutChangeEvent) => {
      width.current = event.nativeEvent.layout.width
    },
    // Entries are somewhat wider than their share of the view, as the row is longer than what shows of it.
    scrollToIndex: (i: number | undefined) => {
      if (i !== undefined)
        scrollViewRef.current?.scrollTo({ x: i * (width.current / length) * 1.21, y: 0, animated: true })
    },
  }
}

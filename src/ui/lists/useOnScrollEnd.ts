import { useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'

/** So far before its end a list counts as scrolled to the end. */
const nearness = 20

/** What a scrolling list takes to call `onScrollEnd` each time its end is reached, such as for the next page. */
export function useOnScrollEnd(onScrollEnd: () => void) {
  /** How long the content was whose end has been reached; a longer one has a new end, also for who jumps to it. */
  const reached = useRef<number>(undefined)
  return {
    scrollEventThrottle: 400,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { layoutMeasurement, contentOffset, contentSize } = nativeEvent
      const isNear = layoutMeasurement.height + contentOffset.y >= contentSize.height - nearness
      if (isNear && reached.current !== contentSize.height) onScrollEnd()
      reached.current = isNear ? contentSize.height : undefined
    },
  }
}

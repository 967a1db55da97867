import { type ReactNode, useRef } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { ArrowButton } from '@/ui/basics/ArrowButton'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type ChipStripProps = {
  /** Brings the arrows that lead to what lies beyond the edges. */
  hasArrows?: boolean
  /** The chips, in one line. */
  children: ReactNode
}

const arrow = { color: 'primary.700', disabledColor: 'black38' } as const

/** Chips in a line that may be longer than the screen is wide, such as those of all rooms. */
export function ChipStrip({ hasArrows = true, children }: ChipStripProps) {
  const isReduced = useReducedMotion()
  const strip = useRef<ScrollViewInstance>(null)
  const place = useRef({ x: 0, width: 0 })
  // What stood at one edge stands near the other one afterwards.
  const turn = (by: 1 | -1) => {
    const { x, width } = place.current
    strip.current?.scrollTo({ x: Math.max(0, x + by * width * 0.8), animated: !isReduced })
  }
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      {hasArrows && (
        <ArrowButton {...arrow} to="left" aria-label="Previous" testID="angleLeft" onPress={() => turn(-1)} />
      )}
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => {
          place.current.width = nativeEvent.layout.width
        }}
        onScroll={({ nativeEvent }) => {
          place.current.x = nativeEvent.contentOffset.x
        }}
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={{ paddingVertical: 4 }}
      >
        {children}
      </ScrollView>
      {hasArrows && <ArrowButton {...arrow} to="right" aria-label="Next" testID="angleRight" onPress={() => turn(1)} />}
    </View>
  )
}

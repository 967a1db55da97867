import { type ReactNode, type RefObject, useRef, useState } from 'react'
import { ScrollView, type ScrollViewInstance, View } from 'react-native'
import { ArrowButton } from '@/ui/basics/ArrowButton'
import { useReducedMotion } from '@/ui/theme/useReducedMotion'

type ChipStripProps = {
  /** Brings the arrows that lead to what lies beyond the edges. */
  hasArrows?: boolean
  ref?: RefObject<ScrollViewInstance | null>
  /** The chips, in one line. */
  children: ReactNode
}

const arrow = { color: 'primary.700', disabledColor: 'black38' } as const
/** However long the line is, it leaves them their room. */
const beside = { flexShrink: 0, width: 44 }

/** Chips in a line that may be longer than the screen is wide, such as those of all rooms. */
export function ChipStrip({ hasArrows = true, ref, children }: ChipStripProps) {
  const isReduced = useReducedMotion()
  const own = useRef<ScrollViewInstance>(null)
  const strip = ref ?? own
  const [x, setX] = useState(0)
  const [width, setWidth] = useState(0)
  const [length, setLength] = useState(0)
  // What stood at one edge stands near the other one afterwards.
  const turn = (by: 1 | -1) => strip.current?.scrollTo({ x: Math.max(0, x + by * width * 0.8), animated: !isReduced })
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center', flexShrink: 1 }}>
      {hasArrows && (
        <View style={beside}>
          <ArrowButton
            {...arrow}
            to="left"
            aria-label="Previous"
            testID="angleLeft"
            isDisabled={x <= 0}
            onPress={() => turn(-1)}
          />
        </View>
      )}
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={setLength}
        onScroll={({ nativeEvent }) => setX(nativeEvent.contentOffset.x)}
        style={{ flexGrow: 0, flexShrink: 1 }}
        contentContainerStyle={{ gap: 8, paddingVertical: 4 }}
      >
        {children}
      </ScrollView>
      {hasArrows && (
        <View style={beside}>
          <ArrowButton
            {...arrow}
            to="right"
            aria-label="Next"
            testID="angleRight"
            isDisabled={x + width >= length - 1}
            onPress={() => turn(1)}
          />
        </View>
      )}
    </View>
  )
}

import { useCallback, useRef, useState } from 'react'
import { type HostInstance, ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native'
import { RevealContext } from './useRevealed'

/** What scrolls in a dialog, panel or sheet that is longer than the screen; the arrow keys scroll it, too. */
export function OverlayBody({ style, children, ...body }: ScrollViewProps) {
  const [height, setHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  const area = useRef<ScrollViewInstance>(null)
  const top = useRef(0)

  const reveal = useCallback(
    (element: HostInstance | null) => {
      const content = area.current?.getInnerViewRef()
      if (!content) return
      element?.measureLayout(content, (_left, y, _width, ownHeight) => {
        const needed = y + ownHeight + 16 - height
        if (needed > top.current) area.current?.scrollTo({ y: needed })
      })
    },
    [height],
  )

  return (
    <ScrollView
      ref={area}
      keyboardShouldPersistTaps="handled"
      // Rounding alone is no reason to stop here.
      tabIndex={contentHeight > height + 1 ? 0 : undefined}
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      onContentSizeChange={(_, contentHeight) => setContentHeight(contentHeight)}
      scrollEventThrottle={16}
      onScroll={event => {
        top.current = event.nativeEvent.contentOffset.y
      }}
      {...body}
      style={[{ outlineOffset: -2 }, style]}
    >
      <RevealContext value={reveal}>{children}</RevealContext>
    </ScrollView>
  )
}

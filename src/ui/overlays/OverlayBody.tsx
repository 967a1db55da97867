import { use, useCallback, useRef, useState } from 'react'
import { type HostInstance, ScrollView, type ScrollViewInstance, type ScrollViewProps } from 'react-native'
import { showField } from '@/ui/basics/intoView'
import { LayerNameContext } from './LayerScope'
import { RevealContext } from './useRevealed'

/** Between what is brought into view and the edge. */
const margin = 16

/** What scrolls in a dialog, panel or sheet that is longer than the screen; the arrow keys scroll it, too. */
export function OverlayBody({ style, children, ...body }: ScrollViewProps) {
  const [height, setHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  // Rounding alone is no reason to stop here.
  const isLong = contentHeight > height + 1
  const layerName = use(LayerNameContext)
  const area = useRef<ScrollViewInstance>(null)
  const top = useRef(0)

  const reveal = useCallback(
    (element: HostInstance | null) => {
      const content = area.current?.getInnerViewRef()
      if (!content || height === 0) return
      element?.measureLayout(content, (_left, y, _width, ownHeight) => {
        // What is higher than the area is read from its beginning.
        const highest = Math.max(y - margin, 0)
        const lowest = Math.min(y + ownHeight + margin - height, highest)
        if (top.current < lowest) area.current?.scrollTo({ y: lowest })
        if (top.current > highest) area.current?.scrollTo({ y: highest })
      })
    },
    [height],
  )

  return (
    <ScrollView
      ref={area}
      keyboardShouldPersistTaps="handled"
      {...(isLong && { tabIndex: 0, ...(layerName && { role: 'group' as const, ...layerName }) })}
      onLayout={event => {
        setHeight(event.nativeEvent.layout.height)
        showField()
      }}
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

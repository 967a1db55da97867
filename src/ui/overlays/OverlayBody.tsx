import { useState } from 'react'
import { ScrollView, type ScrollViewProps } from 'react-native'

/** What scrolls in a dialog, panel or sheet that is longer than the screen; the arrow keys scroll it, too. */
export function OverlayBody({ style, ...body }: ScrollViewProps) {
  const [height, setHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      // Rounding alone is no reason to stop here.
      tabIndex={contentHeight > height + 1 ? 0 : undefined}
      onLayout={event => setHeight(event.nativeEvent.layout.height)}
      onContentSizeChange={(_, contentHeight) => setContentHeight(contentHeight)}
      {...body}
      style={[{ outlineOffset: -2 }, style]}
    />
  )
}

import { useState } from 'react'
import { useWindowDimensions, View } from 'react-native'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { useExpandedState } from '@/ui/basics/useExpandedState'

type FoldedTextProps = {
  /** What the link under a long text says, as keys. */
  more?: string
  less?: string
  /** What somebody wrote. */
  children?: string
}

/** Three lines of a text. */
const foldedHeight = 60

/** A text of any length, of which three lines show until its reader wants them all. */
export function FoldedText({ more = 'LABEL_SHOW_MORE', less = 'LABEL_SHOW_LESS', children }: FoldedTextProps) {
  const { isExpanded, toggleExpand } = useExpandedState()
  const [height, setHeight] = useState(0)
  const maxHeight = foldedHeight * useWindowDimensions().fontScale
  return (
    <View>
      <View style={!isExpanded && { maxHeight, overflow: 'hidden' }}>
        <UIText onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</UIText>
      </View>
      {height > maxHeight + 1 && (
        <LuTouchableOpacity aria-expanded={isExpanded} onPress={toggleExpand} style={{ alignSelf: 'flex-end' }}>
          <UIText text={isExpanded ? less : more} weight="semiBold" color="primary.700" />
        </LuTouchableOpacity>
      )}
    </View>
  )
}

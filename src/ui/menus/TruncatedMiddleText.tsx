import { Platform, Text, type TextStyle } from 'react-native'
import { written } from '@/core/texts/translate'
import { UIText, type UITextProps } from '@/ui/basics/UIText'
import { LuTooltip } from './LuTooltip'

type TruncatedMiddleTextProps = Omit<UITextProps, 'children' | 'text'> & { text: string; maxLength: number }

const unseen: TextStyle = { position: 'absolute', width: 1, height: 1, overflow: 'hidden', userSelect: 'none' }

/** A person's name, or another text whose start and end tell most: what is too long loses its middle. */
export function TruncatedMiddleText({ text, maxLength, ...look }: TruncatedMiddleTextProps) {
  if (text.length <= maxLength) return <UIText {...look}>{text}</UIText>
  const short = shortenMiddle(text, maxLength)
  return (
    <LuTooltip label={written(text)} placement="bottom left" style={{ flexShrink: 1 }}>
      {Platform.OS === 'web' ? (
        // Browsers give a plain text no name of its own, so the whole one stands there, unseen.
        <UIText numberOfLines={1} {...look}>
          <Text aria-hidden>{short}</Text>
          <Text style={unseen}>{text}</Text>
        </UIText>
      ) : (
        <UIText numberOfLines={1} {...look} aria-label={text}>
          {short}
        </UIText>
      )}
    </LuTooltip>
  )
}

/** Never cuts a character that takes two units, such as an emoji, in half. */
function shortenMiddle(text: string, maxLength: number) {
  const kept = Math.max(maxLength - 3, 2)
  const start = text.slice(0, Math.ceil(kept / 2)).replace(/[\ud800-\udbff]$/, '')
  const end = text.slice(-Math.floor(kept / 2)).replace(/^[\udc00-\udfff]/, '')
  return `${start.trimEnd()}...${end.trimStart()}`
}

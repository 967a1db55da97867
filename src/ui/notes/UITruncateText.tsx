import type { UITextProps } from '@/ui/basics/UIText'
import { RichText } from './RichText'

type UITruncateTextProps = {
  text?: string | null
  textColor?: UITextProps['color']
  textSize?: UITextProps['size']
  textWeight?: UITextProps['weight']
}

/** The notes of an event request, as their author formatted them. */
export function UITruncateText({ text, textColor, textSize, textWeight }: UITruncateTextProps) {
  return text ? <RichText html={text} color={textColor} size={textSize} weight={textWeight} /> : null
}

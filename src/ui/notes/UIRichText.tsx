import { type TextValues, translateRuns } from '@/core/texts/translate'
import { UIText, type UITextProps } from '@/ui/basics/UIText'

type UIRichTextProps = Omit<UITextProps, 'children'> & {
  /** The key of a text with numbered tags. */
  text: string
  values?: TextValues
  /** The look of each tag, by its number; what stands outside the tags looks like the text itself. */
  tags: Omit<UITextProps, 'children'>[]
}

/** One paragraph whose parts look different, such as a plain run followed by a bold one. */
export function UIRichText({ text, values, tags, ...paragraph }: UIRichTextProps) {
  return (
    <UIText {...paragraph}>
      {translateRuns(text, values).map(({ tag, words }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the runs of a text never change places
        <UIText key={i} {...paragraph} {...(tag !== undefined && tags[tag])}>
          {words}
        </UIText>
      ))}
    </UIText>
  )
}

import { UIText } from '@/ui/basics/UIText'
import type { ColorToken } from '@/ui/theme/theme'
import { NoteBox } from './NoteBox'

type ShortNoteProps = {
  emoji: string
  description?: string
  /** "error.50" is for what the school has refused. */
  backgroundColor?: ColorToken
}

/**
 * What to do in a part of a form, or why the school refuses what was chosen there; the emoji says which. What one
 * only has to know there is a `UIInfoCard`.
 */
export const ShortNote = ({ emoji, description, backgroundColor = 'turquoiseBlue' }: ShortNoteProps) => (
  <NoteBox testID="childGroupDiscription" ground={backgroundColor}>
    <UIText aria-hidden size={16} color="gray.500">
      {emoji}
    </UIText>
    <UIText text={description} size={12} style={{ flex: 1 }} />
  </NoteBox>
)

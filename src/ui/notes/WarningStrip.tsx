import warning from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import type { Words } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { NoteBox } from './NoteBox'

const strip = {
  justifyContent: 'center',
  gap: 8,
  width: '100%',
  paddingHorizontal: 16,
  paddingVertical: 12,
  borderRadius: 0,
} as const

/**
 * Why nothing can be done with a record any more, or not everything, such as an event that is over: above the rest and over
 * its whole width. What hinders a single step is the `warning` of a `UIInfoCard`.
 */
export const WarningStrip = ({ text }: { text: Words }) => (
  <NoteBox ground="warning.100" style={strip}>
    <LuIcon name={warning} size={18} color="error.500" />
    <UIText text={text} weight="semiBold" color="error.700" align="center" style={{ flexShrink: 1 }} />
  </NoteBox>
)

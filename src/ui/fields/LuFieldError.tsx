import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { useLiveText } from '@/ui/basics/announce'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'

/** What the form knows of one field. */
export type FieldMeta = { error?: string; touched?: boolean; dirty?: boolean }

export const hasShownError = (meta: FieldMeta) => Boolean(meta.error && meta.touched)

/** The line under a field: its error once the field was touched, else blank, so that nothing moves. */
export function LuFieldError({ meta, id }: { meta: FieldMeta; id?: string }) {
  const theme = useTheme()
  const isShown = hasShownError(meta)
  const error = isShown ? translate(meta.error) : ''
  useLiveText(error)
  return (
    <View id={id} aria-live="polite" style={{ flexDirection: 'row', gap: theme.space(1), paddingTop: theme.space(1) }}>
      {isShown && (
        <View style={{ paddingTop: 1 }}>
          <LuIcon name={info} size={14} color="error.700" />
        </View>
      )}
      <UIText size={12} color="error.700" style={{ flexShrink: 1 }}>
        {error || ' '}
      </UIText>
    </View>
  )
}

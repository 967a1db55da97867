import exclamation from 'lucide/dist/esm/icons/circle-exclamation-point.mjs'
import { View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useTheme } from '@/ui/theme/theme'
import { LuNote } from './LuNote'

/**
 * What staff should know before they settle something for a family, such as another date. Families read a `DetailNote`.
 */
export function Note({ label, info }: { label?: string; info: string }) {
  const theme = useTheme()
  return (
    <View style={{ gap: theme.space(2) }}>
      {label && <UIText text={label} weight="semiBold" />}
      <LuNote style={{ gap: theme.space(3) }}>
        <LuIcon name={exclamation} color="info.900" size={24} />
        <UIText text={info} size={12} style={{ flexShrink: 1 }} />
      </LuNote>
    </View>
  )
}

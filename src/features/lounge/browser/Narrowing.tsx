import x from 'lucide/dist/esm/icons/x.mjs'
import { View } from 'react-native'
import { UIText } from '@/ui/basics/UIText'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { themed } from '@/ui/theme/theme'
import type { useContentChoice } from './useContentChoice'

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  words: { flexShrink: 1 },
}))

/** Tells why something may be missing below, and takes the period away. */
export function Narrowing({ query, created, choose }: ReturnType<typeof useContentChoice>) {
  const styles = useStyles()
  if (!query && !created) return null
  return (
    <View style={styles.line}>
      {created && (
        <LuChipItem
          variant="outline"
          rightIconName={x}
          iconDisabled
          onSelectionChange={() => choose({ created: undefined })}
          hitSlop={8}
        >
          {`Only the last ${created} days`}
        </LuChipItem>
      )}
      {query !== '' && (
        <UIText size={12} color="black60" style={styles.words}>
          Only this folder is searched, not what lies in others.
        </UIText>
      )}
    </View>
  )
}

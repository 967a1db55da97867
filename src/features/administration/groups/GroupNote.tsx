import fileText from 'lucide/dist/esm/icons/file-text.mjs'
import info from 'lucide/dist/esm/icons/info.mjs'
import { View } from 'react-native'
import { PageSheet } from '@/shell/pages/StaffPage'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { useXlMediaQuery } from '@/ui/theme/responsive'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  wide: { width: 316 },
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(3) },
  strip: {
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    backgroundColor: theme.color('primary.50'),
  },
  hints: { gap: theme.space(3), padding: theme.space(4) },
}))

/** What makes a good group. */
export function GroupNote() {
  const styles = useStyles()
  const isWide = useXlMediaQuery()
  return (
    <PageSheet style={isWide && styles.wide}>
      <View style={[styles.line, styles.strip]}>
        <LuIcon name={info} size={20} color="primary.500" />
        <UIText text="HINT_NOTE" weight="semiBold" style={{ flexShrink: 1 }} />
      </View>
      <View style={styles.hints}>
        {['HINT_CHOOSE_NAME', 'HINT_ADD_STUDENT_STAFF'].map(hint => (
          <View key={hint} style={styles.line}>
            <LuIcon name={fileText} color="black54" />
            <UIText text={hint} color="black60" style={{ flexShrink: 1 }} />
          </View>
        ))}
      </View>
    </PageSheet>
  )
}

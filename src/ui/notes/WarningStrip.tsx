import warning from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import { View } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: theme.space(2),
    width: '100%',
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    backgroundColor: theme.color('warning.100'),
  },
  text: { flexShrink: 1 },
}))

/** What has to be known before anything else of a record, over its whole width: that an event is over, for instance. */
export function WarningStrip({ text }: { text: Words }) {
  const styles = useStyles()
  return (
    <View style={styles.strip}>
      <LuIcon name={warning} size={18} color="error.500" />
      <UIText text={text} weight="semiBold" color="error.700" align="center" style={styles.text} />
    </View>
  )
}

import warning from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs'
import { View } from 'react-native'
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
}))

/** Stands over an event that is over, as `isExpired` tells. */
export function EventExpiredBanner() {
  const styles = useStyles()
  return (
    <View style={styles.strip}>
      <LuIcon name={warning} size={18} color="error.500" />
      <UIText text="LABEL_EXPIRED_EVENT" weight="semiBold" color="error.700" align="center" style={{ flexShrink: 1 }} />
    </View>
  )
}

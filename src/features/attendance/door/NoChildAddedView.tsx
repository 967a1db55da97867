import { View } from 'react-native'
import babyHead from '@/assets/images/baby-head.svg'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(4),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  words: { flex: 1, gap: theme.space(1) },
}))

/** What somebody without a child at the school reads at the door. */
export function NoChildAddedView() {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      <LuAvatar aria-hidden>
        <UIImage source={babyHead} width={48} height={48} />
      </LuAvatar>
      <View style={styles.words}>
        <UIText text="LABEL_NO_CHILD_ADDED" heading={1} weight="semiBold" />
        <UIText text="HINT_NO_CHILD_ADDED" size={12} color="black60" />
      </View>
    </View>
  )
}

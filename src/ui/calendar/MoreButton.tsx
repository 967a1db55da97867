import { Pressable, type ViewStyle } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type MoreButtonProps = { count: number; spokenDay: string; onPress: () => void; style: ViewStyle }

const useStyles = themed(theme => ({
  button: { paddingHorizontal: 2, borderRadius: theme.radius.sm, backgroundColor: theme.color('primary.50') },
  lit: { backgroundColor: theme.color('primary.100') },
}))

/** Leads to the day on which the items show that found no room. */
export function MoreButton({ count, spokenDay, onPress, style }: MoreButtonProps) {
  const styles = useStyles()
  return (
    <Pressable
      role="button"
      aria-label={`${count} more, ${spokenDay}`}
      onPress={onPress}
      style={state => [styles.button, isLit(state) && styles.lit, style]}
    >
      <UIText size={10} weight="semiBold" color="primary.800" align="center">
        {count} more
      </UIText>
    </Pressable>
  )
}

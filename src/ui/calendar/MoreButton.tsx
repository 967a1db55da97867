import { Pressable, type StyleProp, type ViewStyle } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type MoreButtonProps = { count: number; spokenDay: string; onPress: () => void; style: StyleProp<ViewStyle> }

const useStyles = themed(theme => ({
  button: { borderRadius: theme.radius.sm },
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
      style={state => [styles.button, style, isLit(state) && styles.lit]}
    >
      <UIText size={10} weight="semiBold" color="primary.800">
        {count} more
      </UIText>
    </Pressable>
  )
}

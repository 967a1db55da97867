import type { ReactNode } from 'react'
import { type DimensionValue, Pressable, View } from 'react-native'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type CategoryCardRowProps = {
  title: string
  subtitle?: string
  icon?: IconShape
  /** In place of an icon. */
  picture?: ReactNode
  isSelected: boolean
  onPress: () => void
  width?: DimensionValue
  testID?: string
}

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(6),
    padding: theme.space(2),
    paddingRight: theme.space(8),
    marginBottom: theme.space(3),
    borderLeftWidth: 4,
    borderLeftColor: 'transparent',
    borderTopRightRadius: theme.radius.sm,
    borderBottomRightRadius: theme.radius.sm,
  },
  litRow: { backgroundColor: theme.color('primary.50'), borderLeftColor: theme.color('primary.600') },
  badge: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('blueLight'),
  },
  litBadge: { backgroundColor: theme.color('white') },
}))

/** One of the cards that choose what stands beside them, such as a category of the store. */
export function CategoryCardRow({
  title,
  subtitle,
  icon,
  picture,
  isSelected,
  onPress,
  width,
  testID = 'clickableCard',
}: CategoryCardRowProps) {
  const styles = useStyles()
  const isLit = (state: { pressed: boolean; hovered?: boolean; focused?: boolean }) =>
    isSelected || state.pressed || state.hovered || state.focused
  return (
    <Pressable
      role="button"
      aria-current={isSelected}
      accessibilityState={{ selected: isSelected }}
      testID={testID}
      onPress={onPress}
      style={state => [
        styles.row,
        { width },
        isLit(state) && styles.litRow,
        state.pressed && { transform: [{ scale: 0.96 }] },
      ]}
    >
      {state => (
        <>
          <View style={[styles.badge, isLit(state) && styles.litBadge]}>
            {picture ?? (icon && <LuIcon name={icon} size={20} color={isLit(state) ? 'primary.600' : 'black54'} />)}
          </View>
          <View style={{ flexShrink: 1 }}>
            <UIText text={title} weight="semiBold" color={isLit(state) ? 'black87' : 'black60'} />
            {subtitle && <UIText text={subtitle} size={12} color="black60" />}
          </View>
        </>
      )}
    </Pressable>
  )
}

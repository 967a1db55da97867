import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { isLit } from '@/ui/basics/LuButton'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import type { MenuAction, MenuComponent } from './LuMenu'
import { Menu, MenuItem, type MenuProps } from './Menu'

const useStyles = themed(theme => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: theme.space(2) },
  tile: {
    justifyContent: 'center',
    paddingHorizontal: theme.space(1),
    paddingVertical: theme.space(1),
    borderWidth: 1,
    borderColor: theme.color('primary24'),
    borderRadius: theme.radius.sm,
    backgroundColor: 'transparent',
  },
  pointed: { backgroundColor: theme.color('primary24') },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 72, gap: 10 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('primary24'),
  },
  pointedBadge: { backgroundColor: theme.color('primary.500') },
}))

type LuGridMenuProps = Omit<MenuProps, 'role' | 'children'> & { items: (MenuAction | MenuComponent)[] }

/** A menu of tiles, for the places that a header leads to. */
export function LuGridMenu({ items, ...menu }: LuGridMenuProps) {
  const styles = useStyles()
  const columns = items.length > 4 ? 3 : 2
  return (
    <Menu contentStyle={[styles.grid, { width: columns === 3 ? 320 : 220 }]} {...menu}>
      {items.map((item, i) => {
        if ('Component' in item) return null
        const label = translate(item.name)
        return (
          <MenuItem
            key={String(item.name)}
            testID={label}
            onPress={item.onPress}
            style={state => [
              styles.tile,
              isLit(state) && !state.pressed && styles.pointed,
              {
                width: columns === 3 ? '32%' : '49%',
                marginLeft: i % columns === 0 ? 0 : 4,
                marginTop: i < columns ? 0 : 4,
              },
            ]}
          >
            {state => (
              <View style={styles.content}>
                {item.icon && (
                  <View style={[styles.badge, isLit(state) && styles.pointedBadge]}>
                    <LuIcon name={item.icon} color={isLit(state) ? 'white' : 'black60'} />
                  </View>
                )}
                <UIText
                  size={12}
                  align="center"
                  numberOfLines={2}
                  color={isLit(state) ? 'primary.700' : undefined}
                  style={{ lineHeight: 14 }}
                >
                  {label}
                </UIText>
              </View>
            )}
          </MenuItem>
        )
      })}
    </Menu>
  )
}

import { View } from 'react-native'
import { isLit } from '@/ui/basics/LuButton'
import { UIText } from '@/ui/basics/UIText'
import { RadioMark } from '@/ui/choices/LuGroupRadio'
import { useTheme } from '@/ui/theme/theme'
import { Menu, MenuItem, type MenuProps } from './Menu'

export type LuRadioMenuProps = Omit<MenuProps, 'role' | 'children'> & {
  /** The labels are text keys. */
  items: { label: string; value: string }[]
  value?: string
  onChange?: (value: string) => void
  title?: string
}

/** A menu in which one entry holds, such as a state or a filter. */
export function LuRadioMenu({ items, value, onChange, title, ...menu }: LuRadioMenuProps) {
  const theme = useTheme()
  return (
    <Menu label={title} gap={0} contentStyle={{ padding: theme.space(2) }} {...menu}>
      {title && (
        <View style={{ padding: theme.space(2) }}>
          <UIText text={title} size={16} weight="semiBold" />
        </View>
      )}
      {items.map(item => (
        <MenuItem
          key={item.value}
          role="menuitemradio"
          aria-checked={item.value === value}
          testID={`${item.value}Item`}
          onPress={() => onChange?.(item.value)}
          style={{
            gap: theme.space(2),
            paddingHorizontal: theme.space(2),
            paddingVertical: theme.space(3),
            borderRadius: theme.radius.sm,
          }}
        >
          {state => (
            <>
              <RadioMark isChosen={item.value === value} color={isLit(state) ? 'primary.600' : undefined} />
              <UIText text={item.label} style={{ flexShrink: 1 }} />
            </>
          )}
        </MenuItem>
      ))}
    </Menu>
  )
}

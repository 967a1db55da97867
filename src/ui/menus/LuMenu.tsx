import type { ComponentType } from 'react'
import type { Words } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIText } from '@/ui/basics/UIText'
import type { ColorToken } from '@/ui/theme/theme'
import { Menu, MenuItem, type MenuProps } from './Menu'

export type MenuAction = {
  name: Words
  icon?: IconShape
  color?: ColorToken
  /** Ticks the one that holds now; the others of its menu then say "false". */
  isChosen?: boolean
  onPress?: () => void
  testID?: string
}
/** Draws something of its own in the menu's row. */
export type MenuComponent = { key: string; Component: ComponentType }

type LuMenuProps = Omit<MenuProps, 'role' | 'children'> & {
  items: (MenuAction | MenuComponent)[]
  showIfEmpty?: boolean
}

/** A menu of things to do. Without any it is not there, and neither is its trigger. */
export function LuMenu({ items, showIfEmpty = false, ...menu }: LuMenuProps) {
  if (items.length === 0 && !showIfEmpty) return null
  return (
    <Menu width={190} {...menu}>
      {items.map(item =>
        'Component' in item ? (
          <MenuItem key={item.key} style={{ paddingHorizontal: 0 }}>
            <item.Component />
          </MenuItem>
        ) : (
          <MenuItem
            key={String(item.name)}
            role={item.isChosen === undefined ? 'menuitem' : 'menuitemradio'}
            testID={item.testID ?? String(item.name)}
            isChosen={item.isChosen}
            onPress={item.onPress}
          >
            {item.icon && <LuIcon name={item.icon} color={item.color ?? 'black60'} />}
            <UIText text={item.name} style={{ flexShrink: 1 }} />
          </MenuItem>
        ),
      )}
    </Menu>
  )
}

import ellipsis from 'lucide/dist/esm/icons/ellipsis-vertical.mjs'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuMenu, type MenuAction } from './LuMenu'
import type { MenuProps } from './Menu'

type ActionMenuProps = Pick<MenuProps, 'onOpen' | 'onClose'> & {
  actions: MenuAction[]
  disabled?: boolean
  iconName?: IconShape
  iconSize?: number
  /** Whom the actions are for, such as "Actions for Mia", as every row of a list has such a menu. */
  'aria-label'?: string
}

/** What can be done with a row of a list. Where there is nothing, there is no menu. */
export function ActionMenu({
  actions,
  disabled = false,
  iconName = ellipsis,
  iconSize,
  'aria-label': label = 'Actions',
  ...menu
}: ActionMenuProps) {
  return (
    <LuMenu
      {...menu}
      items={actions}
      label={label}
      placement="bottom right"
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          testID="actionBtn"
          aria-label={label}
          disabled={disabled}
          style={{ minWidth: 28, minHeight: 28, alignItems: 'center' }}
        >
          <LuIcon name={iconName} size={iconSize} color={disabled ? 'black12' : 'black54'} />
        </LuTouchableOpacity>
      )}
    />
  )
}

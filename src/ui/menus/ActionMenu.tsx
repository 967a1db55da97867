import ellipsis from 'lucide/dist/esm/icons/ellipsis-vertical.mjs'
import { View } from 'react-native'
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

const place = { minWidth: 28, minHeight: 28, alignItems: 'center', justifyContent: 'center' } as const

/** What can be done with a row of a list. Where there is nothing, its mark is greyed, and there only for the eye. */
export function ActionMenu({
  actions,
  disabled = false,
  iconName = ellipsis,
  iconSize,
  'aria-label': label = 'Actions',
  ...menu
}: ActionMenuProps) {
  const isInert = disabled || actions.length === 0
  const icon = <LuIcon name={iconName} size={iconSize} color={isInert ? 'black12' : 'black54'} />
  if (actions.length === 0) return <View style={place}>{icon}</View>
  return (
    <LuMenu
      {...menu}
      items={actions}
      label={label}
      placement="bottom right"
      trigger={trigger => (
        <LuTouchableOpacity {...trigger} testID="actionBtn" aria-label={label} disabled={disabled} style={place}>
          {icon}
        </LuTouchableOpacity>
      )}
    />
  )
}

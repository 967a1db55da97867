import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { type ImageSourcePropType, View } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { LuIcon } from '@/ui/basics/LuIcon'
import type { IconShape } from '@/ui/basics/LuIcon.types'
import { UIImage } from '@/ui/basics/UIImage'
import { UIText } from '@/ui/basics/UIText'
import { Menu, MenuItem } from '@/ui/menus/Menu'
import type { Placement } from '@/ui/menus/place'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { useTheme } from '@/ui/theme/theme'
import { LuInput } from './LuInput'
import { TriggerField } from './TriggerField'

export type DropdownItem<Value> = {
  name: Words
  value: Value
  img?: string | ImageSourcePropType
  icon?: IconShape
  /** The address of a photo; the items without one then show their first letter. */
  avatar?: string | null
}

type LuDropdownProps<Value> = {
  items: DropdownItem<Value>[]
  value?: Value | null
  onChange?: (value: Value) => void
  /** The field was left, or its list closed. */
  onBlur?: () => void
  label?: string
  /** What is chosen, where the label alone doesn’t tell. */
  'aria-label'?: string
  testID?: string
  disabled?: boolean
  placement?: Placement
  emptyListMessage?: string
}

/** A field whose value is chosen from a list. */
export function LuDropdown<Value>({
  items,
  value,
  onChange,
  onBlur,
  label,
  'aria-label': name = translate(label),
  testID,
  disabled = false,
  placement,
  emptyListMessage,
}: LuDropdownProps<Value>) {
  const theme = useTheme()
  const field = {
    testID,
    label: translate(label),
    'aria-label': name,
    value: translate(items.find(item => item.value === value)?.name),
  }
  if (disabled) return <LuInput {...field} rightIcon={chevronDown} disabled />

  const hasAvatars = items.some(item => item.avatar)
  return (
    <Menu
      role="listbox"
      label={name}
      placement={placement}
      width="trigger"
      maxWidth={Number.POSITIVE_INFINITY}
      maxHeight={300}
      onClose={onBlur}
      trigger={opener => <TriggerField {...opener} {...field} onBlur={onBlur} />}
    >
      <LuEmptyStateView isEmpty={items.length === 0} message={emptyListMessage} noFlex role="option" aria-disabled>
        {items.map(item => {
          const itemName = translate(item.name)
          return (
            <MenuItem
              key={String(item.value)}
              role="option"
              isChosen={item.value === value}
              onPress={() => onChange?.(item.value)}
              style={{ gap: theme.space(2) }}
            >
              {(item.img || item.icon || hasAvatars) && (
                <View aria-hidden style={{ flexDirection: 'row', alignItems: 'center', gap: theme.space(2) }}>
                  {item.img && <UIImage source={item.img} width={18} height={18} />}
                  {item.icon && <LuIcon name={item.icon} color="black60" />}
                  {hasAvatars && <LuAvatar size="sm" source={item.avatar} name={itemName} />}
                </View>
              )}
              <UIText style={{ flexShrink: 1 }}>{itemName}</UIText>
            </MenuItem>
          )
        })}
      </LuEmptyStateView>
    </Menu>
  )
}

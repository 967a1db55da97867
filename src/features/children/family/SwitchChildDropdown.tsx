import sync from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { Menu, MenuItem } from '@/ui/menus/Menu'
import { AcronymLogo } from '@/ui/people/AcronymLogo'
import { Person } from '@/ui/people/Person'
import { useTheme } from '@/ui/theme/theme'

type SwitchChildDropdownProps = {
  items: { id: string; name: string; imageUrl?: string }[]
  /** The child whose page it is. */
  chosenId: string
  onChange: (id: string) => void
}

/** Leads from one child's page to that of a sibling. */
export function SwitchChildDropdown({ items, chosenId, onChange }: SwitchChildDropdownProps) {
  const theme = useTheme()
  return (
    <Menu
      placement="bottom right"
      label="LABEL_SWITCH_CHILD"
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          aria-label="LABEL_SWITCH_CHILD"
          style={{
            width: 44,
            height: 44,
            alignItems: 'center',
            borderRadius: theme.radius.full,
            backgroundColor: theme.color('primary.50'),
          }}
        >
          <LuIcon name={sync} size={20} color="primary.700" />
        </LuTouchableOpacity>
      )}
    >
      {items.map(({ id, name, imageUrl }) => (
        <MenuItem key={id} role="menuitemradio" isChosen={id === chosenId} onPress={() => onChange(id)}>
          <Person name={name} photo={imageUrl || <AcronymLogo text={name} />} />
        </MenuItem>
      ))}
    </Menu>
  )
}

import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { UIText } from '@/ui/basics/UIText'
import { Menu, MenuItem } from '@/ui/menus/Menu'
import { useTheme } from '@/ui/theme/theme'

type PeriodMenuProps = {
  testID: string
  /** What is chosen here, such as "Year". */
  label: string
  options: { value: number; text: string; testID?: string }[]
  value: number
  onChange: (value: number) => void
  /** Of the trigger; the same for all its texts, so that nothing beside it moves. */
  width: number
  menuWidth: number
  maxHeight: number
}

/** The year or the month of a calendar as a word that opens the others. */
export function PeriodMenu({ testID, label, options, value, onChange, width, menuWidth, maxHeight }: PeriodMenuProps) {
  const theme = useTheme()
  const chosen = options.findIndex(option => option.value === value)
  const text = options[chosen]?.text ?? String(value)
  return (
    <Menu
      role="listbox"
      label={label}
      placement="bottom"
      width={menuWidth}
      maxHeight={maxHeight}
      // The chosen entry in the middle of those on show.
      startsAt={Math.max(0, chosen * 44 - (maxHeight - 44) / 2)}
      trigger={trigger => (
        <LuTouchableOpacity {...trigger} testID={testID} aria-label={`${label}: ${text}`} style={{ width }}>
          <UIText weight="semiBold" color="primary.700" align="center" numberOfLines={1} adjustsFontSizeToFit>
            {text}
          </UIText>
        </LuTouchableOpacity>
      )}
    >
      {options.map(option => (
        <MenuItem
          key={option.value}
          role="option"
          testID={option.testID}
          aria-selected={option.value === value}
          onPress={() => onChange(option.value)}
          style={[
            { justifyContent: 'center' },
            option.value === value && { backgroundColor: theme.color('primary.100') },
          ]}
        >
          <UIText weight={option.value === value ? 'semiBold' : 'regular'}>{option.text}</UIText>
        </MenuItem>
      ))}
    </Menu>
  )
}

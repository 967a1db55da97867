import { Platform, Switch } from 'react-native'
import { translate } from '@/core/texts/translate'
import { useTheme } from '@/ui/theme/theme'

type UISwitchProps = {
  isChecked?: boolean
  /** The same as `isChecked`, for a form field. */
  value?: boolean
  onValueChange?: (isOn: boolean) => void
  /** The same as `onValueChange`. */
  onToggle?: (isOn: boolean) => void
  isDisabled?: boolean
  testID?: string
  /** What it turns on. */
  'aria-label': string
}

/** Turns something on and off at once. */
export function UISwitch({
  isChecked = false,
  value = isChecked,
  onToggle,
  onValueChange = onToggle,
  isDisabled,
  testID,
  'aria-label': label,
}: UISwitchProps) {
  const theme = useTheme()
  return (
    <Switch
      testID={testID}
      accessibilityLabel={translate(label)}
      value={value}
      onValueChange={onValueChange}
      disabled={isDisabled}
      thumbColor={theme.color('white')}
      trackColor={{ false: theme.color('gray.400'), true: theme.color('primary.500') }}
      {...(Platform.OS === 'web' && {
        activeThumbColor: theme.color('white'),
        style: { height: 24, opacity: isDisabled ? 0.48 : 1 },
      })}
    />
  )
}

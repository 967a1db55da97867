import { Platform, Pressable, Switch, View } from 'react-native'
import { translate, type Words } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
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
} & (
  | {
      /** What it turns on, in words beside it. */
      children: Words
      'aria-label'?: undefined
    }
  | { children?: undefined; 'aria-label': Words }
)

/** Turns something on and off at once. */
export function UISwitch({
  isChecked = false,
  value = isChecked,
  onToggle,
  onValueChange = onToggle,
  isDisabled,
  testID,
  children: words,
  'aria-label': label = words,
}: UISwitchProps) {
  const theme = useTheme()
  const control = (
    <Switch
      testID={testID}
      accessibilityLabel={translate(label)}
      value={value}
      onValueChange={onValueChange}
      disabled={isDisabled}
      thumbColor={theme.color('white')}
      trackColor={{ false: theme.color('gray.400'), true: theme.color('primary.600') }}
      {...(Platform.OS === 'web' && {
        activeThumbColor: theme.color('white'),
        style: { height: 24, opacity: isDisabled ? 0.48 : 1 },
      })}
    />
  )
  if (!words) return control
  return (
    <View style={{ flexDirection: 'row', alignItems: 'center' }}>
      {/* Only for the finger and the mouse: the switch goes by these words already. */}
      <Pressable
        aria-hidden
        tabIndex={-1}
        disabled={isDisabled}
        onPress={() => onValueChange?.(!value)}
        style={{ flexShrink: 1, paddingVertical: 8, paddingRight: 12 }}
      >
        <UIText text={words} size={12} />
      </Pressable>
      {control}
    </View>
  )
}

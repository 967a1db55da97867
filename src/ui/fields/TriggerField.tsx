import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { View } from 'react-native'
import type { TriggerProps } from '@/ui/menus/Popup'
import { LuInput, type LuInputProps } from './LuInput'

type TriggerFieldProps = TriggerProps &
  Pick<LuInputProps, 'label' | 'aria-label' | 'value' | 'testID' | 'onBlur' | 'rightIcon'>

/** A field that shows a choice, as the trigger of the popup in which it is made. */
export const TriggerField = ({ ref, onBlur, rightIcon = chevronDown, ...field }: TriggerFieldProps) => (
  <View ref={ref}>
    {/* The focus that goes into the popup has not left the field. */}
    <LuInput {...field} rightIcon={rightIcon} disabled onBlur={field['aria-expanded'] ? undefined : onBlur} />
  </View>
)

import { View, type ViewProps } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { themed } from '@/ui/theme/theme'
import { LuChipItem } from './LuChipItem'

type ChipChoiceProps<Value> = Omit<ViewProps, 'children'> & {
  items: readonly { value: Value; label: Words; testID?: string }[]
  value: Value
  /** What holds again after a press on the chosen chip; the first one if left out. */
  fallback?: Value
  onChange: (value: Value) => void
}

const useStyles = themed(theme => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
}))

/** Chips of which one holds at a time, such as the view of a list. */
export function ChipChoice<Value extends string>({
  items,
  value: chosen,
  fallback = items[0]!.value,
  onChange,
  style,
  ...group
}: ChipChoiceProps<Value>) {
  const styles = useStyles()
  return (
    <View role="group" {...group} style={[styles.chips, style]}>
      {items.map(({ value, label, testID }) => (
        <LuChipItem
          key={value}
          testID={testID}
          selected={value === chosen}
          onSelectionChange={isChosen => onChange(isChosen ? value : fallback)}
        >
          {label}
        </LuChipItem>
      ))}
    </View>
  )
}

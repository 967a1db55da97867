import { View } from 'react-native'
import { tabStop } from '@/ui/basics/tabStop'
import { themed } from '@/ui/theme/theme'
import { LuChipItem } from './LuChipItem'

type ChipChoiceProps<Value> = {
  /** What is chosen. */
  label: string
  options: readonly { label: string; value: Value }[]
  value: Value
  onChange: (value: Value) => void
}

const useStyles = themed(theme => ({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3), padding: theme.space(4) },
}))

/** Chips above what they switch between. One is always chosen. */
export function ChipChoice<Value extends string>({ label, options, value, onChange }: ChipChoiceProps<Value>) {
  const styles = useStyles()
  const chosen = options.findIndex(option => option.value === value)
  return (
    <View role="radiogroup" aria-label={label} style={styles.chips}>
      {options.map((option, i) => (
        <LuChipItem
          key={option.value}
          testID={option.label}
          role="radio"
          aria-checked={i === chosen}
          {...tabStop(i, chosen)}
          selected={i === chosen}
          onSelectionChange={() => onChange(option.value)}
        >
          {option.label}
        </LuChipItem>
      ))}
    </View>
  )
}

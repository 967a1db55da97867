import type { ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import type { Words } from '@/core/texts/translate'
import { tabStop } from '@/ui/basics/tabStop'
import { themed } from '@/ui/theme/theme'
import { LuChipItem } from './LuChipItem'

type ChipChoiceProps<Value> = Omit<ViewProps, 'children'> & {
  items: readonly { value: Value; label: Words; testID?: string; picture?: ReactNode }[]
  value: Value
  /** What holds again after a press on the chosen chip. Without it, one is always chosen, and the arrow keys lead on. */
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
  fallback,
  onChange,
  style,
  ...group
}: ChipChoiceProps<Value>) {
  const styles = useStyles()
  const position = items.findIndex(({ value }) => value === chosen)
  return (
    <View role={fallback ? 'group' : 'radiogroup'} {...group} style={[styles.chips, style]}>
      {items.map(({ value, label, testID, picture }, i) => (
        <LuChipItem
          key={value}
          testID={testID}
          leftChipProfile={picture}
          {...(!fallback && { role: 'radio', 'aria-checked': i === position, ...tabStop(i, position) })}
          selected={i === position}
          onSelectionChange={isChosen => onChange(isChosen ? value : (fallback ?? value))}
        >
          {label}
        </LuChipItem>
      ))}
    </View>
  )
}

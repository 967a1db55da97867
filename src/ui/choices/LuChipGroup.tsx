import { Children, cloneElement, type ReactElement, type ReactNode, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { useTheme } from '@/ui/theme/theme'
import type { LuChipItemProps } from './LuChipItem'

type LuChipGroupProps = Omit<ViewProps, 'children'> & {
  /** The positions that are chosen at first. Another `key` makes the group take them anew. */
  indexes?: number[]
  /** At most one at a time; a press on the chosen one leaves none. */
  singular?: boolean
  /** How many can be chosen. */
  max?: number
  onSelectionChange?: (indexes: number[]) => void
  variant?: LuChipItemProps['variant']
  /** The `LuChipItem`s. */
  children?: ReactNode
}

/** Chips to choose from; the group remembers which are chosen, in the order of choice. */
export function LuChipGroup({
  indexes = [],
  singular,
  max,
  onSelectionChange,
  variant,
  children,
  style,
  ...group
}: LuChipGroupProps) {
  const theme = useTheme()
  const [selection, setSelection] = useState(indexes)

  function select(i: number, isSelected: boolean) {
    const others = singular ? [] : selection.filter(position => position !== i)
    const next = isSelected ? [...others, i] : others
    setSelection(next)
    onSelectionChange?.(next)
  }

  return (
    <View role="group" {...group} style={[{ flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(3) }, style]}>
      {(Children.toArray(children) as ReactElement<LuChipItemProps>[]).map((chip, i) => {
        const selected = selection.includes(i)
        return cloneElement(chip, {
          ...(variant && { variant }),
          selected,
          disabled: chip.props.disabled || (selection.length === max && !selected),
          onSelectionChange: isSelected => select(i, isSelected),
        })
      })}
    </View>
  )
}

import { Children, cloneElement, type ReactElement, type ReactNode, useState } from 'react'
import { View, type ViewProps } from 'react-native'
import { tabStop } from '@/ui/basics/tabStop'
import type { LuExpandableItemProps } from './LuExpandableItem'

type LuExpandableProps = Omit<ViewProps, 'children'> & {
  /** The card that is open at first. Another `key` makes it count anew. */
  index?: number
  /** The position of the option that holds, -1 for none, where closing its card doesn’t give it up. */
  chosen?: number
  /** Told the position of the open card, or nothing when none is. */
  onChange?: (index: number | undefined) => void
  /** Lets a press on the open card close it. */
  allowToggle?: boolean
  /** The `LuExpandableItem`s. */
  children?: ReactNode
}

/** Options on cards: the chosen one opens. */
export function LuExpandable({ index, chosen, onChange, allowToggle, children, ...group }: LuExpandableProps) {
  const [open, setOpen] = useState(index)
  const held = chosen ?? open ?? -1
  const cards = Children.toArray(children) as ReactElement<LuExpandableItemProps>[]

  function press(i: number) {
    if (i === open && !allowToggle) return
    const next = i === open ? undefined : i
    setOpen(next)
    onChange?.(next)
  }

  return (
    <View role="radiogroup" {...group}>
      {cards.map((card, i) =>
        cloneElement(card, {
          expanded: i === open,
          radio: { 'aria-checked': i === held, onPress: () => press(i), ...tabStop(i, held) },
        }),
      )}
    </View>
  )
}

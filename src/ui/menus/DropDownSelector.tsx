import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import chevronUp from 'lucide/dist/esm/icons/chevron-up.mjs'
import type { DimensionValue } from 'react-native'
import { LuButton } from '@/ui/basics/LuButton'
import { LuMenu, type MenuAction } from './LuMenu'

type DropDownSelectorProps = {
  items: Omit<MenuAction, 'onPress' | 'isChosen'>[]
  /** The first one is the position of the item that holds now. */
  activeFilterIndexes: number[]
  onPress: (indexes: number[]) => void
  width?: DimensionValue
  maxWidth?: number
}

/** A button that shows which of a few views or filters holds, and offers the others. */
export function DropDownSelector({ items, activeFilterIndexes, onPress, width, maxWidth }: DropDownSelectorProps) {
  const [active] = activeFilterIndexes
  return (
    <LuMenu
      items={items.map((item, i) => ({ ...item, isChosen: i === active, onPress: () => onPress([i]) }))}
      width={width}
      maxWidth={maxWidth}
      trigger={trigger => (
        <LuButton
          {...trigger}
          variant="outline"
          width={width}
          endIconName={trigger['aria-expanded'] ? chevronUp : chevronDown}
          style={{ paddingHorizontal: 16 }}
        >
          {items[active ?? -1]?.name}
        </LuButton>
      )}
    />
  )
}

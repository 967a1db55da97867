import { Children, isValidElement, type ReactNode } from 'react'
import { View, type ViewProps } from 'react-native'
import { Entry } from '@/ui/basics/Entry'
import { useResponsiveValue } from '@/ui/theme/responsive'

type CardGridProps = ViewProps & {
  /** How many cards stand side by side, by the width of the window. */
  columns: Parameters<typeof useResponsiveValue<number>>[0]
  children: ReactNode
}

const gap = 12

/** Cards of equal width: one column under the thumb, several where there is room. */
export function CardGrid({ columns, role, style, children, ...grid }: CardGridProps) {
  const count = useResponsiveValue(columns)
  return (
    <View style={style}>
      <View {...grid} role={role} style={{ flexDirection: 'row', flexWrap: 'wrap', margin: -gap / 2 }}>
        {Children.map(children, card => (
          <View
            key={isValidElement(card) ? card.key : undefined}
            role={role === 'list' ? 'listitem' : undefined}
            style={{ width: `${100 / count}%`, padding: gap / 2 }}
          >
            {role === 'list' ? <Entry item={card}>{() => card}</Entry> : card}
          </View>
        ))}
      </View>
    </View>
  )
}

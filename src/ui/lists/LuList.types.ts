import type { ReactElement } from 'react'
import type { ScrollViewProps } from 'react-native'

export type LuListProps<Item> = Omit<ScrollViewProps, 'children'> & {
  data: readonly Item[]
  /** Draws a row. With a `memo` row, a refetch draws only those whose record has changed. */
  children: (item: Item) => ReactElement
  /** Stands above the rows and scrolls with them. */
  header?: ReactElement
  /** How many rows stand side by side. */
  columns?: number
  /** Said in place of the rows when there are none. */
  empty?: string
}

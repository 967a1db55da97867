import {
  Children,
  cloneElement,
  createContext,
  Fragment,
  memo,
  type ReactElement,
  type ReactNode,
  use,
  useMemo,
} from 'react'
import { Platform, Pressable, ScrollView, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { EmptyState } from '@/ui/basics/EmptyState'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { type FilterItem, LuFilterPopover } from './LuFilterPopover'
import { LuList } from './LuList'
import type { LuListProps } from './LuList.types'
import { TableHeaderCell } from './TableHeaderCell'

export type TableColumn = {
  /** A text key. */
  title: string
  /** In pixels, and its share of the room that a wide window has to spare. */
  width: number
  filter?: { key: string; title?: string; filterItems: FilterItem[]; initialValues?: string[] }
  /** Stands beside the title in place of a filter, such as a menu. */
  control?: ReactNode
}

type LuTableProps<Item> = Pick<LuListProps<Item>, 'data' | 'empty' | 'children'> & {
  /** What it lists, for those who listen to the page. */
  label: string
  columns: TableColumn[]
  /** Told of the column's filter `key` and its values; of null when the filter is cleared. */
  onFilter?: (key: string, values: string[] | null) => void
  /** For long lists: the rows scroll under the head in the height that the table is given. */
  scrolls?: boolean
  /** For wide tables: in a browser the first column stays in view while the others scroll sideways. */
  keepsFirst?: boolean
}

/** The widths of the columns, as one text: it stays the same while they do, and no row is drawn anew. */
const WidthsContext = createContext('')
const KeepsFirstContext = createContext(false)

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
    backgroundColor: theme.color('white'),
  },
  title: {
    gap: theme.space(6),
    justifyContent: 'space-between',
    paddingHorizontal: theme.space(4),
    backgroundColor: theme.color('whiteSmoke'),
  },
  kept: {
    position: 'sticky' as never,
    left: 0,
    zIndex: 1,
    borderRightWidth: 1,
    borderColor: theme.color('gray.200'),
  },
}))

/** A table of the staff: its columns and, one under the other, an `LuTableRow` for each record. */
export function LuTable<Item extends { _id: string }>({
  label,
  columns,
  data,
  empty,
  onFilter,
  scrolls = false,
  keepsFirst = false,
  children,
}: LuTableProps<Item>) {
  const widths = columns.map(column => column.width)
  const fills = scrolls && data.length > 0 && { flex: 1 }
  return (
    <View style={fills}>
      <ScrollView horizontal style={fills} contentContainerStyle={{ flexGrow: 1 }}>
        <View
          role="table"
          aria-label={translate(label)}
          // What stands in the cells wraps, however much there is of it.
          style={{ flexGrow: 1, width: widths.reduce((sum, width) => sum + width, 0) }}
        >
          <WidthsContext value={widths.join(' ')}>
            <KeepsFirstContext value={keepsFirst}>
              <TableHead columns={columns} onFilter={onFilter} />
              {scrolls && data.length > 0 ? (
                <LuList role="rowgroup" data={data}>
                  {children}
                </LuList>
              ) : (
                data.map(item => <Fragment key={item._id}>{children(item)}</Fragment>)
              )}
            </KeepsFirstContext>
          </WidthsContext>
        </View>
      </ScrollView>
      {data.length === 0 && <EmptyState msg={empty} noFlex />}
    </View>
  )
}

/** Whoever hands in the same columns at every drawing has their titles and filters drawn once. */
const TableHead = memo(function TableHead({ columns, onFilter }: Pick<LuTableProps<never>, 'columns' | 'onFilter'>) {
  const styles = useStyles()
  return (
    <LuTableRow>
      {columns.map(({ title, filter, control }, i) => (
        <TableHeaderCell key={title} style={[styles.title, i === columns.length - 1 && centered]}>
          <UIText size={12} weight="semiBold" color="black60">
            {translate(title).toUpperCase()}
          </UIText>
          {filter && (
            <LuFilterPopover
              title={filter.title}
              filterItems={filter.filterItems}
              initialValues={filter.initialValues}
              onApply={values => onFilter?.(filter.key, values)}
              onClear={() => onFilter?.(filter.key, null)}
            />
          )}
          {control}
        </TableHeaderCell>
      ))}
    </LuTableRow>
  )
})

const centered: ViewStyle = { alignItems: 'center', justifyContent: 'center' }

type LuTableRowProps = ViewProps & {
  /** Told of a press anywhere in the row. For the keyboard the row holds a button or link that does the same. */
  onPress?: () => void
}

/** One row of an `LuTable`: a cell for each column, in their order. */
export function LuTableRow({ children, style, onPress, ...row }: LuTableRowProps) {
  const styles = useStyles()
  const widths = use(WidthsContext)
  const keepsFirst = use(KeepsFirstContext) && Platform.OS === 'web'
  // The same at every drawing, so that a `memo` cell is drawn again only for what it shows.
  const columns = useMemo(
    () =>
      widths
        .split(' ')
        .map((width, i, { length }) => [
          { flexGrow: Number(width), flexBasis: Number(width), marginRight: 0 },
          i === length - 1 && centered,
          keepsFirst && i === 0 && styles.kept,
        ]),
    [widths, keepsFirst, styles],
  )
  const cells = Children.toArray(children) as ReactElement<{ style?: StyleProp<ViewStyle> }>[]
  const Row = (onPress ? Pressable : View) as typeof View
  return (
    <Row role="row" {...(onPress && { onPress, tabIndex: -1 })} {...row} style={[styles.row, style]}>
      {cells.map((cell, i) =>
        cloneElement(cell, { style: cell.props.style ? [columns[i], cell.props.style] : columns[i] }),
      )}
    </Row>
  )
}

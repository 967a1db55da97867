import { Children, cloneElement, createContext, Fragment, type ReactElement, type ReactNode, use } from 'react'
import { ScrollView, type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native'
import { translate } from '@/core/texts/translate'
import { EmptyState } from './EmptyState'
import { type FilterItem, LuFilterPopover } from './LuFilterPopover'
import { LuList } from './LuList'
import type { LuListProps } from './LuList.types'
import { TableHeaderCell } from './TableHeaderCell'
import { themed } from './theme'
import { UIText } from './UIText'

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
}

/** The widths of the columns, as one text: it stays the same while they do, and no row is drawn anew. */
const WidthsContext = createContext('')

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
    backgroundColor: theme.color('white'),
  },
  head: { backgroundColor: theme.color('whiteSmoke') },
  title: { gap: theme.space(6), justifyContent: 'space-between', paddingHorizontal: theme.space(4) },
}))

/** A table of the staff: its columns and, one under the other, an `LuTableRow` for each record. */
export function LuTable<Item extends { _id: string }>({
  label,
  columns,
  data,
  empty,
  onFilter,
  scrolls = false,
  children,
}: LuTableProps<Item>) {
  const styles = useStyles()
  const widths = columns.map(column => column.width)
  const fills = scrolls && data.length > 0 && { flex: 1 }
  return (
    <View style={fills}>
      <ScrollView horizontal style={fills} contentContainerStyle={{ flexGrow: 1 }}>
        <View
          role="table"
          aria-label={label}
          style={{ flexGrow: 1, minWidth: widths.reduce((sum, width) => sum + width, 0) }}
        >
          <WidthsContext.Provider value={widths.join(' ')}>
            <LuTableRow style={styles.head}>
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
            {scrolls && data.length > 0 ? (
              <LuList role="rowgroup" data={data}>
                {children}
              </LuList>
            ) : (
              data.map(item => <Fragment key={item._id}>{children(item)}</Fragment>)
            )}
          </WidthsContext.Provider>
        </View>
      </ScrollView>
      {data.length === 0 && <EmptyState msg={empty} noFlex />}
    </View>
  )
}

const centered: ViewStyle = { alignItems: 'center', justifyContent: 'center' }

/** One row of an `LuTable`: a cell for each column, in their order. */
export function LuTableRow({ children, style, ...row }: ViewProps) {
  const styles = useStyles()
  const widths = use(WidthsContext).split(' ').map(Number)
  const cells = Children.toArray(children) as ReactElement<{ style?: StyleProp<ViewStyle> }>[]
  return (
    <View role="row" {...row} style={[styles.row, style]}>
      {cells.map((cell, i) => {
        const isLast = i === cells.length - 1
        const column: ViewStyle = { flexGrow: widths[i], flexBasis: widths[i], marginRight: 0 }
        return cloneElement(cell, { style: [column, isLast && centered, cell.props.style] })
      })}
    </View>
  )
}

import { createContext, memo, type ReactNode, use, useCallback, useLayoutEffect, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  Pressable,
  ScrollView,
  type ScrollViewInstance,
  View,
  type ViewStyle,
} from 'react-native'
import { translate } from '@/core/texts/translate'
import { EmptyState } from '@/ui/basics/EmptyState'
import { Entry } from '@/ui/basics/Entry'
import { isLit } from '@/ui/basics/LuButton'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { showFocused } from '@/ui/basics/showFocused'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { drawsTheSame } from './drawsTheSame'
import { type FilterItem, LuFilterPopover } from './LuFilterPopover'
import { LuList } from './LuList'
import { TableHeaderCell } from './TableHeaderCell'
import { UITableCell } from './UITableCell'

/** A column of a table: its title, and what stands under it in the row of a record. */
export type TableColumn<Item> = {
  /** A key, or a finished text. */
  title: string
  /** The least that it takes, in pixels, and its share of the room that a wide window has to spare. */
  width: number
  /** What a row shows there. A text stands as it is, and a dash in place of nothing. */
  cell: (item: Item) => ReactNode
  /** Amounts stand at the right. */
  align?: 'center' | 'right'
  filter?: { key: string; title?: string; filterItems: FilterItem[]; initialValues?: string[] }
  /** Stands beside the title in place of a filter, such as a menu. */
  control?: ReactNode
  /** Its cells draw the button that does for the keyboard what a press on the row does, in place of the first column. */
  opens?: boolean
  /** Its cells say whom or what a row is about, in place of those of the first column. */
  names?: boolean
}

type LuTableProps<Item> = {
  /** What it lists, for those who listen to the page: a key, or a finished text. */
  label: string
  /** Stand outside of the component or in a `useMemo`: other columns draw every row anew. */
  columns: TableColumn<Item>[]
  data: readonly Item[]
  /** Said in place of the rows when there are none. */
  empty?: string
  /** Told of the column's filter `key` and its values; of null when the filter is cleared. */
  onFilter?: (key: string, values: string[] | null) => void
  /** Told of a press anywhere in a row. For the keyboard, what stands in the first column is a button that does the same. */
  onPressRow?: (item: Item) => void
  /** For long lists: the rows scroll under the titles in the height that the table is given. */
  scrolls?: boolean
  /** The `_id` of a row that stands out, such as the one to which a notice has led. */
  marked?: string
  /** For wide tables: in a browser the column that names the rows stays in view while the others scroll sideways. */
  keepsNames?: boolean
}

const isWeb = Platform.OS === 'web'

const useStyles = themed(theme => ({
  // The titles lie in a scroll area of their own: in that of the rows they would stay with the rows, not in view.
  titles: { flexGrow: 0, flexShrink: 0, ...(isWeb && { position: 'sticky' as never, top: 0, zIndex: 1 }) },
  // They follow the rows, and are no place of their own to those who work by keyboard.
  following: (isWeb ? { overflowX: 'hidden' } : {}) as ViewStyle,
  row: {
    flexDirection: 'row',
    minHeight: 65,
    borderBottomWidth: 1,
    borderColor: theme.color('gray.200'),
    backgroundColor: theme.color('white'),
  },
  head: { minHeight: 41 },
  cell: { marginRight: 0, paddingHorizontal: theme.space(2), paddingVertical: theme.space(1) },
  title: { gap: theme.space(2), backgroundColor: theme.color('whiteSmoke') },
  start: { paddingLeft: theme.space(4) },
  end: { paddingRight: theme.space(4) },
  // The room at the edges is what wide tables need for their columns.
  tightStart: { paddingLeft: theme.space(2.5) },
  tightEnd: { paddingRight: theme.space(2.5) },
  // An amount keeps clear of the text that begins beside it.
  right: { paddingRight: theme.space(6) },
  lit: { backgroundColor: theme.color('gray.50') },
  marked: { backgroundColor: theme.color('primary24'), boxShadow: `inset 3px 0 ${theme.color('primary.500')}` },
  kept: { position: 'sticky' as never, left: 0, zIndex: 1, backgroundColor: 'inherit' as never },
  // Takes no room of its own.
  edge: { boxShadow: `inset -1px 0 ${theme.color('gray.200')}` },
}))

const spread: ViewStyle = { flexGrow: 1 }

const CutContext = createContext(false)

/** Asked by what stands in a table: whether it is wider than its place, and some columns are out of view. */
export const useIsTableCut = () => use(CutContext)

/** A table of the staff. Its titles stay in view while the page scrolls. */
export function LuTable<Item extends { _id: string }>({
  label,
  columns,
  data,
  empty,
  onFilter,
  onPressRow,
  scrolls = false,
  marked,
  keepsNames = false,
}: LuTableProps<Item>) {
  const styles = useStyles()
  const [titles, rows] = useScrollTogether()
  const [room, setRoom] = useState(Number.POSITIVE_INFINITY)
  const width = columns.reduce((sum, column) => sum + column.width, 0)
  const isCut = room < width
  // On a page enlarged for weak sight it would leave no room for the others.
  const namesWidth = columns[namesIn(columns)]!.width
  const isRoomy = room > 2 * namesWidth
  const names = keepsNames && isWeb && isRoomy ? (isCut ? 'edged' : 'kept') : undefined
  // What is brought into view comes out from below the names.
  const clear = names && ({ scrollPaddingLeft: namesWidth } as ViewStyle)
  const fills = scrolls && data.length > 0 && { flex: 1 }
  const filterBy = useSteady(onFilter)
  const press = useSteady(onPressRow)
  const drawRow = (item: Item) => (
    <TableRow
      key={item._id}
      item={item}
      isMarked={item._id === marked}
      columns={columns}
      names={names}
      onPress={onPressRow && press}
    />
  )

  return (
    <CutContext value={isCut}>
      <View
        role="table"
        aria-label={translate(label)}
        onLayout={event => setRoom(event.nativeEvent.layout.width)}
        style={fills}
      >
        <ScrollView
          {...titles}
          role="rowgroup"
          tabIndex={-1}
          showsHorizontalScrollIndicator={false}
          style={[styles.titles, data.length > 0 && styles.following, clear]}
          contentContainerStyle={spread}
        >
          <View style={{ flexGrow: 1, width }}>
            <TableHead columns={columns} names={names} onFilter={filterBy} />
          </View>
        </ScrollView>
        {data.length > 0 && (
          <ScrollView {...rows} style={[fills, clear]} contentContainerStyle={spread}>
            <View role={scrolls ? undefined : 'rowgroup'} style={{ flexGrow: 1, width }}>
              {scrolls ? (
                <LuList role="rowgroup" data={data}>
                  {drawRow}
                </LuList>
              ) : (
                data.map(drawRow)
              )}
            </View>
          </ScrollView>
        )}
      </View>
      {data.length === 0 && <EmptyState msg={empty} noFlex />}
    </CutContext>
  )
}

type LineProps = {
  columns: TableColumn<never>[]
  /** How the cell that names the row stays in view: with an edge where others pass beneath it. */
  names?: 'kept' | 'edged'
}

const namesIn = (columns: TableColumn<never>[]) =>
  Math.max(
    columns.findIndex(({ names }) => names),
    0,
  )

/** What a cell takes from its column. */
const cellPlace = ({ columns, names }: LineProps, i: number) => ({
  isHeader: i === namesIn(columns),
  width: columns[i]!.width,
  align: columns[i]!.align,
  isFirst: i === 0,
  isLast: i === columns.length - 1,
  isTight: names !== undefined,
  kept: i === namesIn(columns) ? names : undefined,
})

function useCellStyle({ width, align, isFirst, isLast, isTight, kept }: ReturnType<typeof cellPlace>) {
  const styles = useStyles()
  return [
    styles.cell,
    { flexGrow: width, flexBasis: width },
    align === 'right' && styles.right,
    isFirst && (isTight ? styles.tightStart : styles.start),
    isLast && (isTight ? styles.tightEnd : styles.end),
    kept && styles.kept,
    kept === 'edged' && styles.edge,
  ]
}

/** Whoever hands in the same columns at every drawing has their titles and filters drawn once. */
const TableHead = memo(function TableHead({ onFilter, ...line }: LineProps & Pick<LuTableProps<never>, 'onFilter'>) {
  const styles = useStyles()
  return (
    <View role="row" style={[styles.row, styles.head]}>
      {line.columns.map((column, i) => (
        <ColumnTitle key={column.title} column={column} place={cellPlace(line, i)} onFilter={onFilter} />
      ))}
    </View>
  )
})

const sides = { center: 'center', right: 'flex-end' } as const

type ColumnTitleProps = Pick<LuTableProps<never>, 'onFilter'> & {
  column: TableColumn<never>
  place: ReturnType<typeof cellPlace>
}

function ColumnTitle({ column: { title, align, filter, control }, place, onFilter }: ColumnTitleProps) {
  const styles = useStyles()
  return (
    <TableHeaderCell
      style={[useCellStyle(place), styles.title, { justifyContent: align ? sides[align] : 'space-between' }]}
    >
      <UIText size={12} weight="semiBold" color="black60" align={align} style={{ flexShrink: 1 }}>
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
  )
}

type TableRowProps = LineProps & { item: { _id: string }; isMarked: boolean; onPress?: (item: never) => void }

/** A refetch draws a row again only when its record has changed, and of its cells those that show it. */
const TableRow = memo((row: TableRowProps) => (
  <Entry item={row.item} isRow>
    {() => <Cells {...row} />}
  </Entry>
))

function Cells({ item, isMarked, onPress, ...line }: TableRowProps) {
  const styles = useStyles()
  const press = useCallback(() => onPress?.(item as never), [onPress, item])
  const isFirstButton = onPress && !line.columns.some(({ opens }) => opens)
  const cells = line.columns.map((column, i) => (
    <TableCell key={column.title} {...cellPlace(line, i)} onPress={isFirstButton && i === 0 ? press : undefined}>
      {column.cell(item as never)}
    </TableCell>
  ))
  if (!onPress) {
    return (
      <View role="row" style={[styles.row, isMarked && styles.marked]}>
        {cells}
      </View>
    )
  }
  return (
    <Pressable
      role="row"
      tabIndex={-1}
      onPress={press}
      style={state => [styles.row, isMarked && styles.marked, isLit(state) && styles.lit]}
    >
      {cells}
    </Pressable>
  )
}

type TableCellProps = ReturnType<typeof cellPlace> & { onPress?: () => void; children: ReactNode }

const TableCell = memo(function TableCell({ onPress, children, ...place }: TableCellProps) {
  const { align } = place
  const isText = typeof children !== 'object' || children === null
  const content = isText ? <UIText align={align}>{children || children === 0 ? children : '-'}</UIText> : children
  return (
    <UITableCell
      // Whoever goes down a column hears whose cell it is.
      role={place.isHeader ? 'rowheader' : 'cell'}
      bgColor="transparent"
      style={[useCellStyle(place), align && { alignItems: sides[align] }]}
    >
      {onPress ? <LuTouchableOpacity onPress={onPress}>{content}</LuTouchableOpacity> : content}
    </UITableCell>
  )
}, drawsTheSame)

/** Two areas that scroll sideways as one. */
function useScrollTogether() {
  const areas = [useRef<ScrollViewInstance>(null), useRef<ScrollViewInstance>(null)]
  const place = useRef(0)
  function lead(i: number, x: number) {
    place.current = x
    areas[1 - i]!.current?.scrollTo({ x, animated: false })
  }
  return areas.map((ref, i) => ({
    ref,
    horizontal: true,
    scrollEventThrottle: 1,
    onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { x } = nativeEvent.contentOffset
      // The area that follows tells of it, too. By then the other one may be further on.
      if (Math.abs(x - place.current) >= 1) lead(i, x)
    },
    onFocus({ target }: { target: unknown }) {
      if (!isWeb) return
      showFocused(target as HTMLElement)
      // The other area may just have been scrolled itself, and would tell of it only now.
      lead(i, (ref.current!.getScrollableNode() as unknown as HTMLElement).scrollLeft)
    },
  }))
}

/** The same function at every drawing, which calls the latest one: whatever takes it needn't be drawn anew. */
function useSteady<Values extends unknown[]>(callback?: (...values: Values) => void) {
  const latest = useRef(callback)
  useLayoutEffect(() => {
    latest.current = callback
  })
  return useCallback((...values: Values) => latest.current?.(...values), [])
}

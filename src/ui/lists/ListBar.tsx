import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { DateUtils } from '@/core/utils/DateUtils'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { LuSearchInput, SearchEntry } from '@/ui/fields/LuSearchInput'
import { themed } from '@/ui/theme/theme'

type ListTime = Pick<ComponentProps<typeof UIDateBar>, 'mode' | 'date' | 'noFuture'> & {
  /** Told the day as "YYYY-MM-DD". */
  onDateChange: (date: string) => void
}

type ListBarProps = {
  /** Says what is searched for: a key, or a finished text. */
  placeholder: string
  /** What the search begins with. */
  query?: string
  onQueryChange: (query: string) => void
  isSearchDisabled?: boolean
  /** What else narrows the list, or is done about it. */
  children?: ReactNode
} & (ListTime | { mode?: undefined })

const useStyles = themed(theme => ({
  // What doesn't fit beside the search, such as long names of groups, goes to a line of its own.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(2),
    padding: theme.space(2),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  group: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, alignItems: 'center', gap: theme.space(2) },
  main: { flexGrow: 1 },
  // Has room for what it says of itself, "Search for student".
  search: { flexGrow: 1, width: 210 },
}))

/** Stands above a list of the staff: the search, and the time if the list is one of a day or a longer period. */
export function ListBar({ placeholder, query, onQueryChange, isSearchDisabled, children, ...time }: ListBarProps) {
  const styles = useStyles()
  return (
    <View style={styles.bar}>
      <View style={[styles.group, styles.main]}>
        {time.mode && (
          <View style={{ maxWidth: '100%' }}>
            <UIDateBar
              mode={time.mode}
              date={time.date}
              noFuture={time.noFuture}
              onDateChange={date => time.onDateChange(DateUtils.serializeDate(date))}
            />
          </View>
        )}
        {isSearchDisabled ? (
          // Empty, as it doesn't count. What was searched for is there again with the search.
          <SearchEntry placeholder={placeholder} isDisabled value="" style={[styles.search, { opacity: 0.48 }]} />
        ) : (
          <LuSearchInput placeholder={placeholder} value={query} onChange={onQueryChange} style={styles.search} />
        )}
      </View>
      {children && <View style={styles.group}>{children}</View>}
    </View>
  )
}

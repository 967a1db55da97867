import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { DateUtils } from '@/core/utils/DateUtils'
import { UIDateBar } from '@/ui/dates/UIDateBar'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { themed } from '@/ui/theme/theme'

type ListBarProps = Pick<ComponentProps<typeof UIDateBar>, 'mode' | 'date'> & {
  /** Told the day as "YYYY-MM-DD". */
  onDateChange: (date: string) => void
  onQueryChange: (query: string) => void
  isSearchDisabled?: boolean
  /** What else narrows the list, or is done about it. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  // What doesn't fit beside the search, such as long names of groups, goes to a line of its own.
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: theme.space(3),
    padding: theme.space(3),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  group: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  main: { flexGrow: 1, flexShrink: 1, flexBasis: 480 },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: 150, width: 'auto' },
}))

/** Stands above a list of the staff and chooses its time and its children. */
export function ListBar({ mode, date, onDateChange, onQueryChange, isSearchDisabled, children }: ListBarProps) {
  const styles = useStyles()
  return (
    <View style={styles.bar}>
      <View style={[styles.group, styles.main]}>
        <View>
          <UIDateBar mode={mode} date={date} onDateChange={date => onDateChange(DateUtils.serializeDate(date))} />
        </View>
        <LuSearchInput
          placeholder="LABEL_SEARCH_STUDENT"
          isDisabled={isSearchDisabled}
          onChange={onQueryChange}
          style={[styles.search, isSearchDisabled && { opacity: 0.48 }]}
        />
      </View>
      <View style={styles.group}>{children}</View>
    </View>
  )
}

import type { ComponentProps, ReactNode } from 'react'
import { View } from 'react-native'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { LuSearchInput } from './LuSearchInput'
import { useXlMediaQuery } from './responsive'
import { themed } from './theme'
import { UIDateBar } from './UIDateBar'

type ListBarProps = Pick<ComponentProps<typeof UIDateBar>, 'mode' | 'date'> & {
  /** Told the day as "YYYY-MM-DD". */
  onDateChange: (date: string) => void
  onQueryChange: (query: string) => void
  /** What else narrows the list, or is done about it. */
  children: ReactNode
}

const useStyles = themed(theme => ({
  bar: {
    gap: theme.space(3),
    padding: theme.space(3),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  half: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: 200, width: 'auto' },
}))

/** Stands above a list of the staff and chooses its time and its children. */
export function ListBar({ mode, date, onDateChange, onQueryChange, children }: ListBarProps) {
  const styles = useStyles()
  const isWide = useXlMediaQuery()
  return (
    <View style={[styles.bar, isWide && { flexDirection: 'row', alignItems: 'center' }]}>
      <View style={[styles.half, isWide && { flex: 1 }]}>
        <View>
          <UIDateBar mode={mode} date={date} onDateChange={date => onDateChange(DateUtils.serializeDate(date))} />
        </View>
        <LuSearchInput placeholder={translate('LABEL_SEARCH_STUDENT')} onChange={onQueryChange} style={styles.search} />
      </View>
      <View style={styles.half}>{children}</View>
    </View>
  )
}

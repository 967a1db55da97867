/*
 * Draws the controls for a list of bills: date, search, a button that starts reconciling, period
 * and kind of bill. It keeps no filters of its own. Each control reports just the field it
 * changes, and `filters` as the caller passes it decides what appears as chosen. The search text
 * goes its own way, through a separate callback.
 */
import sync from 'lucide/dist/esm/icons/refresh-cw.mjs'
import { View } from 'react-native'
import { type BillFilter, useReconcileBillsMutation } from '@/core/api/bills'
import { TimePeriods } from '@/core/enums/attendance'
import { BillTag } from '@/core/enums/bills'
import { translate } from '@/core/texts/translate'
import { DateUtils } from '@/core/utils/DateUtils'
import { DropDownSelector } from '@/ui/DropDownSelector'
import { LuButton } from '@/ui/LuButton'
import { LuSearchInput } from '@/ui/LuSearchInput'
import { LuTooltip } from '@/ui/LuTooltip'
import { useXlMediaQuery } from '@/ui/responsive'
import { themed } from '@/ui/theme'
import { UIDateBar } from '@/ui/UIDateBar'

/**
 * The dropdown works with positions in this list, in both directions. A period that isn't in it,
 * such as daily, gives -1 as the active index.
 */
const periods = [
  { name: 'LABEL_MONTHLY', period: TimePeriods.MONTHLY },
  { name: 'LABEL_YEARLY', period: TimePeriods.YEARLY },
]

/**
 * A kind is recognised by its first tag alone, so no two may begin with the same one, or the
 * earlier would appear as chosen. An empty list has undefined in first place, which matches an
 * empty filter: `[]` gives index 0, and `[BillTag.BOOKING]` gives 3.
 */
const kinds: { name: string; tag: BillTag[] }[] = [
  { name: 'LABEL_ALL', tag: [] },
  { name: 'LABEL_TUITION_FEES', tag: [BillTag.TUITION] },
  { name: 'LABEL_CHANGE_REQUEST', tag: [BillTag.CHANGE_REQUEST] },
  { name: 'LABEL_BOOKING', tag: [BillTag.BOOKING] },
  { name: 'LABEL_ENROLLMENT', tag: [BillTag.ENROLLMENT] },
  { name: 'LABEL_WAIT_LIST', tag: [BillTag.WAIT_LIST] },
]

type BillingActionsProps = {
  /**
   * Its `tag` has to be a list, even if an empty one, since its first entry is read on each
   * render.
   */
  filters: BillFilter
  /** Told only of what changes. */
  onFiltersChange: (change: Partial<BillFilter>) => void
  onQueryChange: (query: string) => void
}

const useStyles = themed(theme => ({
  bar: {
    gap: theme.space(3),
    padding: theme.space(3),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
  },
  group: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: theme.space(3) },
  search: { flexGrow: 1, flexShrink: 1, flexBasis: 200, width: 'auto' },
}))

/** Chooses which bills are listed, and has the school look for payments that have arrived. */
export function BillingActions({ filters, onFiltersChange, onQueryChange }: BillingActionsProps) {
  const styles = useStyles()
  // On a wide window both groups share one row, and the first takes the room that is left.
  // Otherwise they stand one above the other, and each wraps by itself.
  const isWide = useXlMediaQuery()
  // Only the trigger is taken. The press doesn't wait for the answer, and the bar keeps nothing of
  // it.
  const [reconcile] = useReconcileBillsMutation()
  return (
    <View style={[styles.bar, isWide && { flexDirection: 'row', alignItems: 'center' }]}>
      <View style={[styles.group, isWide && { flex: 1 }]}>
        <View>
          <UIDateBar
            mode={filters.period}
            date={filters.billing_start_date}
            onDateChange={date => onFiltersChange({ billing_start_date: DateUtils.serializeDate(date) })}
          />
        </View>
        <LuSearchInput placeholder={translate('LABEL_SEARCH_STUDENT')} onChange={onQueryChange} style={styles.search} />
      </View>
      <View style={styles.group}>
        <LuTooltip label={translate('HINT_RECONCILE_INVOICES')}>
          <LuButton
            LeftIconName={sync}
            aria-label={translate('HINT_RECONCILE_INVOICES')}
            onPress={() => void reconcile()}
          >
            {translate('BTN_RECONCILE')}
          </LuButton>
        </LuTooltip>
        <DropDownSelector
          items={periods}
          activeFilterIndexes={[periods.findIndex(({ period }) => period === filters.period)]}
          onPress={([i]) => onFiltersChange({ period: periods[i!]!.period })}
          width={124}
        />
        <DropDownSelector
          items={kinds}
          activeFilterIndexes={[kinds.findIndex(({ tag }) => tag[0] === filters.tag[0])]}
          onPress={([i]) => onFiltersChange({ tag: kinds[i!]!.tag })}
          maxWidth={194}
        />
      </View>
    </View>
  )
}

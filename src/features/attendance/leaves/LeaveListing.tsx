import { useState } from 'react'
import { ScrollView, View } from 'react-native'
import { useLeavesQuery } from '@/core/api/leaves'
import { TimePeriods } from '@/core/enums/attendance'
import { ListAnswer, ListPages } from '@/shell/pages/ListAnswer'
import { useListQuery } from '@/shell/pages/useListQuery'
import { useKeptState } from '@/shell/router/kept'
import { useKeptPlace } from '@/shell/router/useKeptPlace'
import { LuEmptyStateView } from '@/ui/basics/LuEmptyStateView'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'
import { LeaveDetailsSlide } from './LeaveDetailsSlide'
import { LeaveListCards } from './LeaveListCards'
import { LeaveListTable } from './LeaveListTable'
import { type LeaveFilters, LeaveManagerActions, type LeaveView } from './LeaveManagerActions'

const useStyles = themed(theme => ({
  page: { flexGrow: 1, gap: theme.space(4), padding: theme.space(4) },
  sheet: { borderRadius: theme.radius.md, backgroundColor: theme.color('white') },
}))

/** The leaves that touch a day or a longer time, nine at once. */
export function LeaveListing() {
  const styles = useStyles()
  const list = useListQuery<LeaveFilters>({
    filters: today => ({ period: TimePeriods.DAILY, room: null, start_date: today }),
    keptAs: 'leaves',
    perPage: 9,
  })
  const [view, setView] = useKeptState<LeaveView>('view', 'cards')
  const [openLeave, setOpenLeave] = useState<string>()
  const read = useLeavesQuery({ ...list.params, sort_by: { number_of_days: null } })
  const LeaveList = view === 'cards' ? LeaveListCards : LeaveListTable

  return (
    <ScrollView {...useKeptPlace()} contentContainerStyle={styles.page}>
      <HeaderBanner title="LABEL_LEAVE_SUBMISSIONS" description="HINT_LEAVE_SUBMISSIONS" />
      <LeaveManagerActions
        listViewMode={view}
        onListViewModeChange={setView}
        filters={list.filters}
        onFiltersChange={list.changeFilters}
        {...list.searchField}
      />
      <View style={view === 'table' && styles.sheet}>
        <ListAnswer read={read}>
          {({ leaves }) => (
            <LuEmptyStateView isEmpty={leaves.length === 0}>
              <LeaveList leaves={leaves} onPressLeaveItem={setOpenLeave} />
            </LuEmptyStateView>
          )}
        </ListAnswer>
        <ListPages read={read} {...list.pages} />
      </View>
      <LeaveDetailsSlide leaveId={openLeave} isOpen={openLeave !== undefined} onClose={() => setOpenLeave(undefined)} />
    </ScrollView>
  )
}

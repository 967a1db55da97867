import { View } from 'react-native'
import { nameValue } from '@/core/texts/nameValue'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { ChipChoice } from '@/ui/choices/ChipChoice'
import { ListBar } from '@/ui/lists/ListBar'
import { useStages } from '@/ui/lists/stages'
import { themed } from '@/ui/theme/theme'
import { StudentListing } from './StudentListing'
import { type Chip, chipOf, filtersOf, leaverStates, startingFilters } from './studentFilters'

const useStyles = themed(theme => ({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: theme.space(3),
    padding: theme.space(2.5),
  },
}))

const toItem = (value: Chip) => ({ value, label: nameValue(value) })

/** All students of the school, for the office. */
export default function StudentsScreen() {
  const styles = useStyles()
  const list = useListQuery({ filters: startingFilters, keptAs: 'students' })
  const stages = useStages().map(({ name }) => name)
  const chips = {
    value: chipOf(list.filters),
    fallback: 'all' as const,
    onChange: (chip: Chip) => list.changeFilters(filtersOf(chip)),
  }

  return (
    <StaffPage title="LABEL_STUDENTS" description="HINT_MANAGE_STUDENTS">
      <ListBar placeholder="LABEL_SEARCH_STUDENT" {...list.searchField} />
      <PageSheet>
        <View style={styles.chips}>
          <ChipChoice {...chips} items={['all' as const, ...stages].map(toItem)} />
          <ChipChoice {...chips} items={leaverStates.map(toItem)} />
        </View>
        <StudentListing list={list} />
      </PageSheet>
    </StaffPage>
  )
}

import { View } from 'react-native'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import { nameValue } from '@/core/texts/nameValue'
import { PageSheet, StaffPage } from '@/shell/pages/StaffPage'
import { useListQuery } from '@/shell/pages/useListQuery'
import { LuChipItem } from '@/ui/choices/LuChipItem'
import { ListBar } from '@/ui/lists/ListBar'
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
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space(2) },
}))

/** All students of the school, for the office. */
export default function StudentsScreen() {
  const styles = useStyles()
  const list = useListQuery({ filters: startingFilters, keptAs: 'students' })
  const { data: ageGroups } = useAgeGroupStagesQuery()
  const chips = { chosen: chipOf(list.filters), onChoose: (chip: Chip) => list.changeFilters(filtersOf(chip)) }

  return (
    <StaffPage title="LABEL_STUDENTS" description="HINT_MANAGE_STUDENTS">
      <ListBar placeholder="LABEL_SEARCH_STUDENT" {...list.searchField} />
      <PageSheet>
        <View style={styles.chips}>
          <Chips {...chips} chips={['all', ...(ageGroups?.stages.map(({ name }) => name) ?? [])]} />
          <Chips {...chips} chips={leaverStates} />
        </View>
        <StudentListing list={list} />
      </PageSheet>
    </StaffPage>
  )
}

type ChipsProps = { chips: readonly Chip[]; chosen: Chip; onChoose: (chip: Chip) => void }

function Chips({ chips, chosen, onChoose }: ChipsProps) {
  const styles = useStyles()
  return (
    <View style={styles.row}>
      {chips.map(chip => (
        <LuChipItem
          key={chip}
          selected={chip === chosen}
          // A press on the chosen one goes back to all.
          onSelectionChange={isChosen => onChoose(isChosen ? chip : 'all')}
        >
          {nameValue(chip)}
        </LuChipItem>
      ))}
    </View>
  )
}

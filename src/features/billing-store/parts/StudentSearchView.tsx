import { skipToken } from '@reduxjs/toolkit/query'
import { useState } from 'react'
import { ActivityIndicator, Pressable, View } from 'react-native'
import { type StudentSummary, useStudentsQuery } from '@/core/api/children'
import { StudentStatus } from '@/core/enums/students'
import { isLit } from '@/ui/basics/LuButton'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { Person } from '@/ui/people/Person'
import { UIProfileCard } from '@/ui/people/UIProfileCard'
import { themed, useTheme } from '@/ui/theme/theme'

/** As much of a child of the lists as a form of the store keeps. */
export type FoundStudent = Pick<StudentSummary, 'ref_id' | 'name' | 'avatar'> &
  Partial<Pick<StudentSummary, 'stage' | 'rooms' | 'age_group_id' | 'start_date'>>

type StudentSearchViewProps = {
  /** The `ref_id` of the child that has been chosen. */
  value?: string
  /** Who is shown as chosen at first. */
  selectedStudentData?: FoundStudent
  /** Told the `ref_id` and the child, or an empty text when the choice is taken back. */
  onChange: (id: string, student?: FoundStudent) => void
}

const useStyles = themed(theme => ({
  search: { gap: theme.space(3) },
  found: {
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: theme.radius.md,
    borderColor: theme.color('black12'),
    backgroundColor: theme.color('white'),
  },
  row: { minHeight: 48, justifyContent: 'center', paddingHorizontal: theme.space(3) },
  divided: { borderTopWidth: 1, borderColor: theme.color('black12') },
  lit: { backgroundColor: theme.color('primary.50') },
  note: { padding: theme.space(3) },
}))

/** Finds one child of the school by its name, for whom staff then arrange something. */
export function StudentSearchView({ value, selectedStudentData, onChange }: StudentSearchViewProps) {
  const styles = useStyles()
  const [query, setQuery] = useState('')
  const [chosen, setChosen] = useState(selectedStudentData)
  /** Another one empties the line that was typed into. */
  const [search, setSearch] = useState(0)
  const filter = { group: null, stage: null, state: [StudentStatus.ACTIVE] }
  const read = useStudentsQuery(query === '' ? skipToken : { params: { page: 1, per_page: 5, query, filter } })
  const found = read.currentData?.children.filter(({ ref_id }) => ref_id !== value)

  function choose(student?: FoundStudent) {
    setChosen(student)
    setQuery('')
    setSearch(search + 1)
    onChange(student?.ref_id ?? '', student)
  }

  return (
    <View style={styles.search}>
      <LuSearchInput
        key={search}
        testID="searchStudent"
        placeholder="LABEL_SEARCH_STUDENT"
        onChange={setQuery}
        // Enter takes the first of those who have been found for what stands there, and never sends the form.
        onKeyPress={undefined}
        onSubmitEditing={({ nativeEvent }) => nativeEvent.text === query && found?.[0] && choose(found[0])}
        autoFocus={search > 0}
      />
      {query !== '' && (
        <FoundStudents
          found={found}
          retry={read.isError ? read.refetch : undefined}
          chosen={value ? chosen : undefined}
          onChoose={choose}
        />
      )}
      {chosen && (
        <UIProfileCard
          id={chosen.ref_id}
          name={chosen.name}
          profile={chosen.avatar?.url}
          ageGroup={chosen.stage}
          primaryRoom={chosen.rooms?.find(({ primary }) => primary)?.name}
          onDeselect={() => choose()}
        />
      )}
    </View>
  )
}

type FoundStudentsProps = {
  /** Missing until the school has answered. */
  found?: StudentSummary[]
  /** When it couldn't. */
  retry?: () => unknown
  /** Who would go for another. */
  chosen?: FoundStudent
  onChoose: (student: FoundStudent) => void
}

function FoundStudents({ found, retry, chosen, onChoose }: FoundStudentsProps) {
  const theme = useTheme()
  const styles = useStyles()
  if (!found) {
    return retry ? (
      <RetryButton onPress={retry} />
    ) : (
      <ActivityIndicator color={theme.color('primary.500')} aria-label="Loading" style={styles.note} />
    )
  }
  return (
    <View aria-live="polite" style={styles.found}>
      {found.length === 0 && <UIText text="HINT_EMPTYSTATE_CHILDREN_MESSAGE" color="black60" style={styles.note} />}
      {chosen && found.length > 0 && (
        <UIText size={12} color="black60" style={[styles.note, { paddingBottom: 0 }]}>
          {`In place of ${chosen.name}:`}
        </UIText>
      )}
      {found.map((student, i) => (
        <Pressable
          key={student._id}
          role="button"
          onPress={() => onChoose(student)}
          style={state => [styles.row, i > 0 && styles.divided, isLit(state) && styles.lit]}
        >
          <Person size="xs" name={student.name} photo={student.avatar?.url} />
        </Pressable>
      ))}
    </View>
  )
}

import { type ReactNode, useState } from 'react'
import { Pressable, View } from 'react-native'
import type { PagedList } from '@/core/api/lists'
import {
  type TeacherSummary,
  type User,
  useGetAdminListingQuery,
  useGetParentListingQuery,
  useGetTeacherListingQuery,
} from '@/core/api/users'
import { factsOf } from '@/core/utils/factsOf'
import { answerOf, type ListRead } from '@/shell/pages/ListAnswer'
import { isLit } from '@/ui/basics/LuButton'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuSearchInput } from '@/ui/fields/LuSearchInput'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

// Whom a new lead is for: each kind of people is searched by itself.

type OnSelect<Row> = { onSelectUser: (person: Row) => void }

export function ParentsSearchView({ selectedParents = [], ...rest }: OnSelect<User> & { selectedParents?: User[] }) {
  const [query, setQuery] = useState('')
  const read = useGetParentListingQuery(matches(query))
  const field = { placeholder: 'LABEL_SEARCH_PARENTS', testID: 'searchParents', query, onQueryChange: setQuery }
  return <PersonSearch {...field} read={read} chosen={selectedParents} {...rest} />
}

export function AdminsSearchView({ selectedAdmins = [], ...rest }: OnSelect<User> & { selectedAdmins?: User[] }) {
  const [query, setQuery] = useState('')
  const read = useGetAdminListingQuery(matches(query))
  const field = { placeholder: 'LABEL_SEARCH_ADMINS', testID: 'searchAdmins', query, onQueryChange: setQuery }
  return <PersonSearch {...field} read={read} chosen={selectedAdmins} {...rest} />
}

type TeachersSearchViewProps = OnSelect<TeacherSummary> & { selectedTeachers?: TeacherSummary[] }

export function TeachersSearchView({ selectedTeachers = [], ...rest }: TeachersSearchViewProps) {
  const [query, setQuery] = useState('')
  const read = useGetTeacherListingQuery(matches(query))
  const field = { placeholder: 'LABEL_SEARCH_TEACHERS', testID: 'searchTeachers', query, onQueryChange: setQuery }
  return <PersonSearch {...field} read={read} chosen={selectedTeachers} {...rest} />
}

const matches = (query: string) => ({ page: 1, per_page: 5, query })

const useStyles = themed(theme => ({
  person: {
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: theme.space(3),
    borderBottomWidth: 1,
    borderColor: theme.color('black12'),
  },
  waiting: { opacity: 0.4, pointerEvents: 'none' },
  nobody: { padding: theme.space(3) },
  lit: { backgroundColor: theme.color('primary.50') },
}))

type PersonSearchProps<Row> = OnSelect<Row> & {
  placeholder: string
  testID: string
  query: string
  onQueryChange: (query: string) => void
  read: ListRead<PagedList<'users', Row>>
  /** Aren't offered again. */
  chosen: Row[]
}

function PersonSearch<Row extends User | TeacherSummary>(props: PersonSearchProps<Row>): ReactNode {
  const { placeholder, testID, query, onQueryChange, read, chosen, onSelectUser } = props
  /** Each choice brings an empty field, in which the next name can be typed at once. */
  const [count, setCount] = useState(0)

  function select(person: Row) {
    onSelectUser(person)
    onQueryChange('')
    setCount(count + 1)
  }

  return (
    <View style={{ gap: 4 }}>
      <LuSearchInput
        key={count}
        nativeID={testID}
        testID={testID}
        placeholder={placeholder}
        onChange={onQueryChange}
        autoFocus={count > 0}
      />
      {query !== '' && <People read={read} chosen={chosen} onSelectUser={select} />}
    </View>
  )
}

type PeopleProps<Row> = Pick<PersonSearchProps<Row>, 'read' | 'chosen' | 'onSelectUser'>

/** Whoever was found. Until the next answer is there, the last one can only be looked at. */
function People<Row extends User | TeacherSummary>({ read, chosen, onSelectUser }: PeopleProps<Row>): ReactNode {
  const styles = useStyles()
  const users = answerOf(read)?.users
  if (!users) return read.isError && <RetryButton onPress={read.refetch} />
  const offered = users.filter(person => !chosen.some(other => factsOf(other).id === factsOf(person).id))
  return (
    <View aria-busy={!read.currentData} style={!read.currentData && styles.waiting}>
      {offered.length === 0 && <UIText text="Nobody found" color="black60" style={styles.nobody} />}
      {offered.map(person => {
        const { id, name, photo } = factsOf(person)
        return (
          <Pressable
            key={id}
            role="button"
            onPress={() => onSelectUser(person)}
            style={state => [styles.person, isLit(state) && styles.lit]}
          >
            <Person name={name} photo={photo} />
          </Pressable>
        )
      })}
    </View>
  )
}

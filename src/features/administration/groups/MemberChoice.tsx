import type { ReactNode } from 'react'
import { View } from 'react-native'
import { written } from '@/core/texts/translate'
import { UIText } from '@/ui/basics/UIText'
import { LuCheckbox } from '@/ui/choices/LuCheckbox'
import { searchNote } from '@/ui/fields/autocomplete'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { isAmong, type Member } from './groupForm'
import type { useSelection } from './selection'

type MemberChoiceProps<Somebody extends Member> = {
  /** The first ones who fit the search, and how many do. */
  people: Somebody[]
  total: number
  selection: ReturnType<typeof useSelection>
  /** Said in place of "Select All" when nobody is found. */
  empty?: string
  /** Stands below a name: where somebody is now. */
  roomOf?: (person: Somebody) => string
  /** Stands at the end of each line. */
  about?: (person: Somebody) => ReactNode
}

const useStyles = themed(theme => ({
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(2),
    minHeight: 48,
  },
  line: { justifyContent: 'center', minHeight: 52, borderTopWidth: 1, borderColor: theme.color('black12') },
  person: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: theme.space(4),
    marginLeft: theme.space(1),
  },
}))

/** The people who were found, to tick one by one or all at once. */
export function MemberChoice<Somebody extends Member>({
  people,
  total,
  selection: { chosen, onTick },
  empty,
  roomOf,
  about,
}: MemberChoiceProps<Somebody>) {
  const styles = useStyles()
  return (
    <View>
      <View style={styles.all}>
        {empty && people.length === 0 ? (
          <UIText text={empty} color="black60" />
        ) : (
          <LuCheckbox
            isChecked={chosen.length > 0 && people.every(person => isAmong(chosen, person))}
            onChange={isTicked => onTick(people, isTicked)}
            textColor="primary.700"
          >
            LABEL_SELECT_ALL
          </LuCheckbox>
        )}
        {total > people.length && <UIText text={searchNote(people, people, total)} size={12} color="black60" />}
      </View>
      {people.map(person => (
        <View key={person.ref_id} style={styles.line}>
          <LuCheckbox isCentered isChecked={isAmong(chosen, person)} onChange={isTicked => onTick([person], isTicked)}>
            <View style={styles.person}>
              <Person name={person.name} photo={person.avatar?.url} about={roomOf && written(roomOf(person))} />
              {about?.(person)}
            </View>
          </LuCheckbox>
        </View>
      ))}
    </View>
  )
}

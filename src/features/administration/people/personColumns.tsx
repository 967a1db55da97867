import check from 'lucide/dist/esm/icons/check.mjs'
import loader from 'lucide/dist/esm/icons/loader.mjs'
import { View } from 'react-native'
import type { User } from '@/core/api/users'
import { UserState } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { factsOf } from '@/core/utils/factsOf'
import { ownEmail } from '@/core/utils/ownEmail'
import { StringUtils } from '@/core/utils/StringUtils'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import type { TableColumn } from '@/ui/lists/LuTable'
import { PhoneLine } from '@/ui/people/PhoneLine'
import { themed, useTheme } from '@/ui/theme/theme'
import { FamilyChildren } from './FamilyChildren'
import { PersonLink } from './PersonLink'
import type { ListedRole, PersonRow } from './peopleLists'

// The columns that the lists of people share. A window of 1024 pixels has just room for those of one list.

/** The word for what a faded photo shows. */
const inactiveWord = ({ state }: PersonRow) => state === UserState.INACTIVE && nameValue(state)

export const nameColumn = (roleName: ListedRole, width: number): TableColumn<PersonRow> => ({
  title: 'LABEL_NAME',
  width,
  cell: person => <PersonLink roleName={roleName} person={person} />,
})

/** Families are also told apart by their addresses. */
export const nameAndEmailColumn = (roleName: ListedRole, title: string, width: number): TableColumn<User> => ({
  title,
  width,
  cell: person => (
    <PersonLink
      roleName={roleName}
      person={person}
      about={ArrayUtils.joinTruthyStrings([ownEmail(person.email), inactiveWord(person)], ' | ')}
    />
  ),
})

export const phoneColumn: TableColumn<PersonRow> = {
  title: 'LABEL_PHONE_NUMBER',
  width: 182,
  cell: person => {
    const { name, phone } = factsOf(person)
    return <PhoneLine name={name} phone={phone} none="N/A" />
  },
}

/** Whether the invitation was accepted. */
export const statusColumn: TableColumn<PersonRow> = {
  title: 'LABEL_STATUS',
  width: 115,
  cell: person => <Status person={person} />,
}

export const childrenColumn = (width: number): TableColumn<User> => ({
  title: 'LABEL_CHILDRENS',
  width,
  cell: person => <FamilyChildren parent={person} />,
})

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  badge: { alignItems: 'center', justifyContent: 'center', width: 20, height: 20, borderRadius: theme.radius.full },
}))

function Status({ person }: { person: PersonRow }) {
  const theme = useTheme()
  const styles = useStyles()
  const { invitation_status: invitation = 'pending' } = person
  const inactive = inactiveWord(person)
  const isAccepted = invitation === 'accepted'
  return (
    <View style={styles.line}>
      <View style={[styles.badge, { backgroundColor: theme.color(isAccepted ? 'success.500' : 'primary24') }]}>
        <LuIcon name={isAccepted ? check : loader} size={12} color={isAccepted ? 'white' : 'primary.700'} />
      </View>
      <View style={{ flexShrink: 1 }}>
        <UIText>{invitation.split(' ').map(StringUtils.capitalizeFirstLetter).join(' ')}</UIText>
        {inactive && (
          <UIText size={12} color="black60">
            {inactive}
          </UIText>
        )}
      </View>
    </View>
  )
}

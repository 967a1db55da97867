import { UserState } from '@/core/enums/users'
import { written } from '@/core/texts/translate'
import { factsOf } from '@/core/utils/factsOf'
import { AppLink } from '@/shell/router/AppLink'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { Person } from '@/ui/people/Person'
import { addressOf, type ListedRole, type PersonRow } from './peopleLists'

/** The photos of people who are inactive, and of their children. */
export const photoStyle = ({ state }: PersonRow) => (state === UserState.INACTIVE ? { opacity: 0.24 } : undefined)

type PersonLinkProps = {
  roleName: ListedRole
  person: PersonRow
  /** A second line, as it was written. */
  about?: string
}

/** Somebody in a list, as the way to their page. */
export function PersonLink({ roleName, person, about }: PersonLinkProps) {
  const { id, name, photo } = factsOf(person)
  return (
    <AppLink href={addressOf(roleName, id)} style={{ alignSelf: 'flex-start', maxWidth: '100%' }}>
      <Person
        name={name}
        photo={<LuAvatar aria-hidden size="sm" source={photo} name={name} style={photoStyle(person)} />}
        about={about && written(about)}
      />
    </AppLink>
  )
}

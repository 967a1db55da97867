import x from 'lucide/dist/esm/icons/x.mjs'
import type { DimensionValue } from 'react-native'
import { translate } from '@/core/texts/translate'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { AcronymLogo } from './AcronymLogo'
import { Person } from './Person'
import { ProfileCardContainer } from './ProfileCardContainer'
import type { Room } from './SelectRoom'

type UIProfileCardProps = {
  id: string
  name?: string
  /** The photo's address. */
  profile?: string | null
  email?: string
  ageGroup?: string
  primaryRoom?: string
  /** Names the card when it stands for a room. */
  room?: Room
  relation?: string
  noBorderWidth?: boolean
  paddingHorizontal?: number
  paddingVertical?: number
  width?: DimensionValue
  /** Adds the button that takes the person from the chosen ones. */
  onDeselect?: (id: string) => void
}

/** A person or a room to choose from, or one that has been chosen. */
export function UIProfileCard({
  id,
  name,
  profile,
  room,
  noBorderWidth,
  paddingHorizontal = 16,
  paddingVertical = 16,
  width,
  onDeselect,
  ...about
}: UIProfileCardProps) {
  const title = name || translate(room?.name)
  return (
    <ProfileCardContainer
      borderWidth={noBorderWidth ? 0 : 1}
      paddingHorizontal={paddingHorizontal}
      paddingVertical={paddingVertical}
      style={{ width }}
    >
      <Person
        name={title}
        photo={profile ?? (room && <AcronymLogo text={room.name} />)}
        about={secondLine({ name, ...about })}
      />
      {onDeselect && (
        <LuTouchableOpacity
          testID="closeIcon"
          aria-label={`${translate('LABEL_REMOVE')} ${title}`}
          onPress={() => onDeselect(id)}
        >
          <LuIcon name={x} size={20} color="primary.500" />
        </LuTouchableOpacity>
      )}
    </ProfileCardContainer>
  )
}

type About = Pick<UIProfileCardProps, 'name' | 'email' | 'ageGroup' | 'primaryRoom' | 'relation'>

/** A room without an e-mail address hands in a blank, and the line stays empty. */
function secondLine({ name, email, ageGroup, primaryRoom, relation }: About) {
  if (email) return email
  const parts = [ageGroup, primaryRoom || name || 'NA']
  if (relation) parts.push(relation)
  return parts.join(' | ')
}

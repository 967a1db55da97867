import { View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import { useAssetVisibilityDetailsQuery, type VisibilityDetails } from '@/core/api/lounge'
import { UserRole } from '@/core/enums/users'
import { Loader } from '@/ui/basics/Loader'
import { RetryButton } from '@/ui/basics/RetryButton'
import { UIText } from '@/ui/basics/UIText'
import { LuAccordion } from '@/ui/layout/LuAccordion'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

/** They see everything, so it isn't told of them. */
const unnamed: string[] = [UserRole.SUPER_ADMIN, UserRole.ADMIN]

/** The people for whom something was made visible, by their roles. */
export const groupsOf = ({ users }: VisibilityDetails) =>
  Object.entries(users).filter(([role]) => !unnamed.includes(role))

type VisibleToProps = {
  /** By its `ref_id`. Without it, the ids alone tell whom they stand for. */
  itemId?: string
  viewerIds: string[]
  /** Stands above the people, and like them only if there are any. */
  heading?: string
}

const useStyles = themed(theme => ({
  groups: { gap: theme.space(3) },
  people: { gap: theme.space(3) },
}))

/** Who sees a file or folder, or will see it. */
export function VisibleTo({ itemId, viewerIds, heading }: VisibleToProps) {
  const styles = useStyles()
  const { currentData, isError, refetch } = useAssetVisibilityDetailsQuery(
    { assetId: itemId, params: { user_ids: viewerIds } },
    readOnReturn,
  )
  if (!currentData) return isError ? <RetryButton onPress={refetch} /> : <Loader />
  const groups = groupsOf(currentData)
  if (heading && groups.length === 0) return null
  return (
    <View style={styles.groups}>
      {heading && <UIText text={heading} weight="semiBold" />}
      <UIText>{`Roles: ${currentData.roles}`}</UIText>
      {groups.map(([role, people]) => (
        <LuAccordion key={role} title={`LABEL_${role.toUpperCase()}`} initiallyOpen borderColor="black12">
          <View role="list" style={styles.people}>
            {people.map(({ _id, name, email, avatar }) => (
              <View key={_id} role="listitem">
                <Person name={name} photo={avatar?.url} about={email} />
              </View>
            ))}
          </View>
        </LuAccordion>
      ))}
    </View>
  )
}

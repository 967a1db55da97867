import user from 'lucide/dist/esm/icons/user.mjs'
import { View } from 'react-native'
import type { FamilyChild } from '@/core/api/users'
import { translate } from '@/core/texts/translate'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { StudentUtils } from '@/core/utils/StudentUtils'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'

type ChildInformationListProps = {
  /** A text key with a place for the `count`. */
  label: string
  childDetails: { id: string; name: string; description?: string }[]
}

const useStyles = themed(theme => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space(3),
    marginTop: theme.space(3),
    padding: theme.space(2),
    borderWidth: 1,
    borderColor: theme.color('black12'),
    borderRadius: theme.radius.sm,
  },
  picture: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('black12'),
  },
}))

/** Each child with a line such as "toddler, 3rd Mar, 2021 (2 years, 5 months)". */
export const listChildDetails = (children: Pick<FamilyChild, '_id' | 'name' | 'stage' | 'dob'>[]) =>
  children.map(({ _id, name, stage, dob }) => ({
    id: _id,
    name,
    description: ArrayUtils.joinTruthyStrings([stage, StudentUtils.birthAndAge(dob)], ', '),
  }))

/**
 * Counts and lists children of a family. Each leads to the child's page, which the staff and the family have apart, if the
 * reader may open it.
 */
export function ChildInformationList({ label, childDetails }: ChildInformationListProps) {
  const styles = useStyles()
  const { isExternalUser, currentUser, currentUserHasPermission } = useUserAuthority()
  const mayOpen = isExternalUser || currentUserHasPermission(['school.student.view'])
  const hrefOf = (id: string) => (isExternalUser ? `/my-child/${id}?parentId=${currentUser?._id}` : `/students/${id}`)
  return (
    <View>
      <UIText heading={2} weight="semiBold" color="black60">
        {translate(label, { count: childDetails.length })}
      </UIText>
      <View role="list">
        {childDetails.map(({ id, name, description }) => {
          const child = (
            <View style={styles.row}>
              <View style={styles.picture}>
                <LuIcon name={user} size={20} color="primary.500" />
              </View>
              <View style={{ flexShrink: 1 }}>
                <UIText weight="semiBold">{name}</UIText>
                <UIText size={12} color="black60">
                  {description || '-'}
                </UIText>
              </View>
            </View>
          )
          return (
            <View key={id} role="listitem">
              {mayOpen ? <AppLink href={hrefOf(id)}>{child}</AppLink> : child}
            </View>
          )
        })}
      </View>
    </View>
  )
}

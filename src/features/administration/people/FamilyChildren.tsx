import chevronDown from 'lucide/dist/esm/icons/chevron-down.mjs'
import { View } from 'react-native'
import type { FamilyChild, User } from '@/core/api/users'
import { nameValue } from '@/core/texts/nameValue'
import { translate, written } from '@/core/texts/translate'
import { factsOf } from '@/core/utils/factsOf'
import { LuIcon } from '@/ui/basics/LuIcon'
import { LuTouchableOpacity } from '@/ui/basics/LuTouchableOpacity'
import { LuAvatar } from '@/ui/people/LuAvatar'
import { LuGroupAvatar } from '@/ui/people/LuGroupAvatar'
import { Person } from '@/ui/people/Person'
import { UIProfileMenu } from '@/ui/people/UIProfileMenu'
import { themed } from '@/ui/theme/theme'
import { photoStyle } from './PersonLink'

const useStyles = themed(theme => ({
  children: { gap: theme.space(2) },
  trigger: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: theme.space(2) },
}))

/** "Toddler | Beech": the stage of a child, and the group where it spends its day. */
const stageAndGroup = ({ stage, groups = [] }: FamilyChild) =>
  [nameValue(stage), groups.find(({ primary }) => primary)?.name].map(text => text || 'N/A').join(' | ')

/** The children of a parent or a pickup person: one or two as they are, more behind their photos. */
export function FamilyChildren({ parent }: { parent: User }) {
  const styles = useStyles()
  const { children = [] } = parent
  const photoOf = ({ _id, name, avatar }: FamilyChild) => (
    <LuAvatar key={_id} aria-hidden size="xs" source={avatar?.url} name={name} style={photoStyle(parent)} />
  )

  if (children.length < 3) {
    return (
      <View style={styles.children}>
        {children.map(child => (
          <Person
            key={child._id}
            size="xs"
            name={child.name}
            photo={photoOf(child)}
            about={written(stageAndGroup(child))}
          />
        ))}
      </View>
    )
  }
  return (
    <UIProfileMenu
      label="LABEL_CHILDRENS"
      placement="bottom right"
      items={children.map(child => ({ name: child.name, avatar: child.avatar?.url, relation: stageAndGroup(child) }))}
      trigger={trigger => (
        <LuTouchableOpacity
          {...trigger}
          testID="profileAvatarMenu"
          aria-label={`${translate('LABEL_CHILDRENS')}: ${factsOf(parent).name}`}
          style={styles.trigger}
        >
          <LuGroupAvatar max={4} _avatar={{ size: 'xs' }}>
            {children.map(photoOf)}
          </LuGroupAvatar>
          <LuIcon name={chevronDown} color="primary.500" />
        </LuTouchableOpacity>
      )}
    />
  )
}

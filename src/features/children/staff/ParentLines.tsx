import { View } from 'react-native'
import { path } from '@/core/api/path'
import type { UserSummary } from '@/core/api/records'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  parents: { gap: theme.space(2), paddingVertical: theme.space(1) },
  // Below the name, clear of the photo.
  contact: { paddingLeft: theme.space(8) },
  phone: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
}))

/** Whom to call about a child. Who may see parents gets to their pages from here. */
export function ParentLines({ parents }: { parents: UserSummary[] }) {
  const styles = useStyles()
  const mayOpen = useUserAuthority().currentUserHasPermission(['user.view.parent'])
  if (parents.length === 0) return <UIText>-</UIText>
  return (
    <View style={styles.parents}>
      {parents.map(({ _id, name, avatar, phone, email }) => {
        const person = <Person size="xs" name={name} photo={avatar?.url} />
        return (
          <View key={_id}>
            {mayOpen ? <AppLink href={path`/uam/parents/${_id}`}>{person}</AppLink> : person}
            <View style={styles.contact}>
              {phone && (
                <View style={styles.phone}>
                  <UIText size={12} color="black60">
                    {PhoneUtils.formatPhoneNumber(phone)}
                  </UIText>
                  <CopyIcon value={phone} iconSize={14} />
                </View>
              )}
              {email && (
                <UIText size={12} color="black60">
                  {email}
                </UIText>
              )}
            </View>
          </View>
        )
      })}
    </View>
  )
}

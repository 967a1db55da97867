import { View } from 'react-native'
import type { UserSummary } from '@/core/api/records'
import { ownEmail } from '@/core/utils/ownEmail'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { UIText } from '@/ui/basics/UIText'
import { CopyIcon } from '@/ui/menus/CopyIcon'
import { Person } from '@/ui/people/Person'
import { themed } from '@/ui/theme/theme'
import { ParentLink } from './ParentLink'

const useStyles = themed(theme => ({
  parents: { gap: theme.space(2), paddingVertical: theme.space(1) },
  // Below the name, clear of the photo. What doesn't fit beside the number goes to a line of its own.
  contact: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space(4), paddingLeft: theme.space(8) },
  phone: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
}))

/** Whom to call about a child. */
export function ParentLines({ parents }: { parents: UserSummary[] }) {
  const styles = useStyles()
  if (parents.length === 0) return <UIText>-</UIText>
  return (
    <View style={styles.parents}>
      {parents.map(({ _id, name, avatar, phone, email }) => (
        <View key={_id}>
          <ParentLink parentId={_id}>
            <Person size="xs" name={name} photo={avatar?.url} />
          </ParentLink>
          <View style={styles.contact}>
            {phone && (
              <View style={styles.phone}>
                <UIText size={12} color="black60">
                  {PhoneUtils.formatPhoneNumber(phone)}
                </UIText>
                <CopyIcon value={phone} iconSize={14} />
              </View>
            )}
            {ownEmail(email) && (
              <UIText size={12} color="black60">
                {email}
              </UIText>
            )}
          </View>
        </View>
      ))}
    </View>
  )
}

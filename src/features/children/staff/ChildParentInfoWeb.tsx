import { View } from 'react-native'
import type { Student } from '@/core/api/children'
import type { UserSummary } from '@/core/api/records'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { themed } from '@/ui/theme/theme'
import { ParentLink } from './ParentLink'

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(5),
    padding: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
  },
  strip: {
    paddingHorizontal: theme.space(4),
    paddingVertical: theme.space(3),
    borderRadius: theme.radius.sm,
    backgroundColor: theme.color('blueLight'),
  },
  rows: { padding: theme.space(4), paddingBottom: 0 },
}))

/** How to reach the parents of a child. */
export function ChildParentInfoWeb({ child: { parents = [] } }: { child: Student }) {
  const styles = useStyles()
  return (
    <View style={styles.panel}>
      <UIText text="LABEL_PARENTS" heading={2} size={18} weight="semiBold" />
      {parents.map(parent => (
        <View key={parent._id}>
          <ParentLink parentId={parent._id}>
            <View style={styles.strip}>
              <UIText weight="semiBold">{parent.relation ? `${parent.name} (${parent.relation})` : parent.name}</UIText>
            </View>
          </ParentLink>
          {parent.email && (
            <View style={styles.rows}>
              <InformationRows rows={listContacts(parent)} />
            </View>
          )}
        </View>
      ))}
    </View>
  )
}

const listContacts = ({ email, phone }: UserSummary) => [
  { title: 'LABEL_EMAIL', value: email },
  { title: 'LABEL_PHONE_NUMBER', value: PhoneUtils.formatPhoneNumber(phone) || '-' },
]

import { View } from 'react-native'
import type { Student } from '@/core/api/children'
import type { UserSummary } from '@/core/api/records'
import { written } from '@/core/texts/translate'
import { ownEmail } from '@/core/utils/ownEmail'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { ParentLink } from '@/shell/pages/ParentLink'
import { UIText } from '@/ui/basics/UIText'
import { InformationRows } from '@/ui/layout/InformationRows'
import { InformationStrip } from '@/ui/layout/InformationSheet'
import { themed } from '@/ui/theme/theme'

const useStyles = themed(theme => ({
  panel: {
    gap: theme.space(5),
    padding: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('white'),
    ...theme.shadow(1),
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
            <InformationStrip>
              {written(parent.relation ? `${parent.name} (${parent.relation})` : parent.name)}
            </InformationStrip>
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
  { title: 'LABEL_EMAIL', value: ownEmail(email) || '-' },
  { title: 'LABEL_PHONE_NUMBER', value: PhoneUtils.formatPhoneNumber(phone) || '-' },
]

import check from 'lucide/dist/esm/icons/check.mjs'
import { View } from 'react-native'
import type { Applicant, Lead } from '@/core/api/leads'
import { money } from '@/core/utils/money'
import { LuIcon } from '@/ui/basics/LuIcon'
import { UIText } from '@/ui/basics/UIText'
import { themed } from '@/ui/theme/theme'
import { getStudentLeadPaidAmount } from './leadRecords'

const useStyles = themed(theme => ({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space(2) },
  badge: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: theme.radius.full,
    backgroundColor: theme.color('success.50'),
  },
}))

/** What a family has paid for one of its children. */
export function PaidAmount({ lead, student }: { lead: Lead; student: Applicant }) {
  const styles = useStyles()
  const amount = getStudentLeadPaidAmount(lead, student)
  if (!amount) return <UIText text="LABEL_UNPAID" />
  return (
    <View style={styles.line}>
      <View style={styles.badge}>
        <LuIcon name={check} color="success.500" />
      </View>
      <View>
        <UIText>{money(amount)}</UIText>
        <UIText text="LABEL_PAID" size={12} color="black60" />
      </View>
    </View>
  )
}

/*
 * Shows the office page for bills: a page title, a banner and BillingTabs beneath it, in one
 * scroll view. It keeps no bills or filters itself; what is chosen and changed is left to
 * BillingTabs.
 */
import { ScrollView } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'
import { BillingTabs } from './BillingTabs'

const useStyles = themed(theme => ({
  page: { flexGrow: 1, gap: theme.space(3), padding: theme.space(4) },
}))

/** The school's bills, for the office. */
export default function BillingScreen() {
  const styles = useStyles()
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <PageTitle>LABEL_BILLING</PageTitle>
      <HeaderBanner title="LABEL_BILLING" description="HINT_TRACK_FINANCE" />
      <BillingTabs />
    </ScrollView>
  )
}

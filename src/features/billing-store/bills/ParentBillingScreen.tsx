/*
 * Shows the family's page for bills: the title and banner on top, and MyBills in the room that is
 * left. It has no state; choosing and paying happen further down.
 */
import { View } from 'react-native'
import { PageTitle } from '@/shell/router/PageTitle'
import { HeaderBanner } from '@/ui/layout/HeaderBanner'
import { themed } from '@/ui/theme/theme'
import { MyBills } from './MyBills'

const useStyles = themed(theme => ({
  page: { flex: 1, backgroundColor: theme.color('white') },
}))

/** What a family owes and has paid. */
export default function ParentBillingScreen() {
  const styles = useStyles()
  return (
    <View style={styles.page}>
      <PageTitle>LABEL_MY_BILLS</PageTitle>
      <HeaderBanner title="LABEL_MY_BILLS" description="HINT_MANAGE_BILLS" />
      <MyBills />
    </View>
  )
}

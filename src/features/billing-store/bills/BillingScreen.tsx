import { StaffPage } from '@/shell/pages/StaffPage'
import { BillingTabs } from './BillingTabs'

/** The school's bills, for the office. */
export default function BillingScreen() {
  return (
    <StaffPage title="LABEL_BILLING" description="HINT_TRACK_FINANCE">
      <BillingTabs />
    </StaffPage>
  )
}

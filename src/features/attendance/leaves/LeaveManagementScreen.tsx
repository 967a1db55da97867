import { PageTitle } from '@/shell/router/PageTitle'
import { LeaveListing } from './LeaveListing'

/** The leaves that families have reported, for the staff. */
export default function LeaveManagementScreen() {
  return (
    <>
      <PageTitle>LABEL_LEAVE_SUBMISSIONS</PageTitle>
      <LeaveListing />
    </>
  )
}

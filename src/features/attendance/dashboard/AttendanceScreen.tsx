import { PageTitle } from '@/shell/router/PageTitle'
import { AttendanceListing } from './AttendanceListing'

/** The staff's live dashboard of who is in. */
export default function AttendanceScreen() {
  return (
    <>
      <PageTitle>LABEL_ATTENDANCE</PageTitle>
      <AttendanceListing />
    </>
  )
}

import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function PinAuthenticationDailyAttendancePage() {
  return <NotBuiltYet name="Sign-in kiosk" />
}

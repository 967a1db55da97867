import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function AttendancePage() {
  return <NotBuiltYet name="Attendance" />
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyChildDetailsAttendance() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="Attendance" />
    </AuthorityGuard>
  )
}

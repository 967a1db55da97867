import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function AttendanceLeavesPage() {
  return (
    <AuthorityGuard actions={['attendance.leave.view']}>
      <NotBuiltYet name="Leaves" />
    </AuthorityGuard>
  )
}

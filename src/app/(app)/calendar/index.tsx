import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function CalendarPage() {
  return (
    <AuthorityGuard actions={['calendar.event.view']}>
      <NotBuiltYet name="Calendar" />
    </AuthorityGuard>
  )
}

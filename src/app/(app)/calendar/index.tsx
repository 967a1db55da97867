import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function CalendarPage() {
  return (
    <AuthorityGuard actions={['calendar.event.view']}>
      <NotBuiltYet name="Calendar" />
    </AuthorityGuard>
  )
}

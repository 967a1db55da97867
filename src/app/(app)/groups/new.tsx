import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function NewGroupPage() {
  return (
    <AuthorityGuard actions={['group.create', 'group.update']}>
      <NotBuiltYet name="New group" />
    </AuthorityGuard>
  )
}

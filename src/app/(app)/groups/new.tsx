import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function NewGroupPage() {
  return (
    <AuthorityGuard actions={['group.create', 'group.update']}>
      <NotBuiltYet name="New group" />
    </AuthorityGuard>
  )
}

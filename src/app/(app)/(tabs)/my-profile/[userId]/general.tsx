import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function MyProfileGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <NotBuiltYet name="My information" />
    </AuthorityGuard>
  )
}

import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const DeleteAccountForm = lazyScreen(() => import('@/features/administration/DeleteAccountForm'))

export default function DeleteAccountPage() {
  return (
    <AuthorityGuard roleType="external">
      <DeleteAccountForm />
    </AuthorityGuard>
  )
}

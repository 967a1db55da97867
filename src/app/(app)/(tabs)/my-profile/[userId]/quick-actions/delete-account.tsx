import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const DeleteAccountForm = lazyScreen(() => import('@/features/administration/DeleteAccountForm'))

export default function DeleteAccountPage() {
  return (
    <AuthorityGuard roleType="external">
      <DeleteAccountForm />
    </AuthorityGuard>
  )
}

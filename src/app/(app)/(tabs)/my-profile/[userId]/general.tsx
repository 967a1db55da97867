import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ParentGeneral = lazyScreen(() => import('@/features/administration/ParentGeneral'))

export default function MyProfileGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentGeneral />
    </AuthorityGuard>
  )
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ParentGeneral = lazyScreen(() => import('@/features/administration/ParentGeneral'))

export default function MyProfileGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <ParentGeneral />
    </AuthorityGuard>
  )
}

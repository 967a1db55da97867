import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ChildGeneral = lazyScreen(() => import('@/features/children/family/ChildGeneral'))

export default function MyChildDetailsGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <ChildGeneral />
    </AuthorityGuard>
  )
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ChildGeneral = lazyScreen(() => import('@/features/children/ChildGeneral'))

export default function MyChildDetailsGeneralPage() {
  return (
    <AuthorityGuard roleType="external">
      <ChildGeneral />
    </AuthorityGuard>
  )
}

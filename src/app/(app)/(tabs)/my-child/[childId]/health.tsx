import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const ChildHealth = lazyScreen(() => import('@/features/children/health/ChildHealth'))

export default function MyChildDetailsHealthPage() {
  return (
    <AuthorityGuard roleType="external">
      <ChildHealth />
    </AuthorityGuard>
  )
}

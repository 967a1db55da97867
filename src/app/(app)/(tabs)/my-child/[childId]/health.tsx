import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const ChildHealth = lazyScreen(() => import('@/features/children/ChildHealth'))

export default function MyChildDetailsHealthPage() {
  return (
    <AuthorityGuard roleType="external">
      <ChildHealth />
    </AuthorityGuard>
  )
}

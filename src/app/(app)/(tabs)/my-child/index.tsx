import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const MyChildScreen = lazyScreen(() => import('@/features/children/family/MyChildScreen'))

export default function MyChildPage() {
  return (
    <AuthorityGuard roleType="external">
      <MyChildScreen />
    </AuthorityGuard>
  )
}

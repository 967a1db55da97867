import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const MyChildScreen = lazyScreen(() => import('@/features/children/MyChildScreen'))

export default function MyChildPage() {
  return (
    <AuthorityGuard roleType="external">
      <MyChildScreen />
    </AuthorityGuard>
  )
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const MyChildScreen = lazyScreen(() => import('@/features/children/MyChildScreen'))

export default function MyChildPage() {
  return (
    <AuthorityGuard roleType="external">
      <MyChildScreen />
    </AuthorityGuard>
  )
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { lazyScreen } from '@/shell/lazyScreen'

const QrDisplayScreen = lazyScreen(() => import('@/features/attendance/QrDisplayScreen'))

export default function QrPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['qr.view']}>
      <QrDisplayScreen />
    </AuthorityGuard>
  )
}

import { lazyScreen } from '@/shell/pages/lazyScreen'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

const QrDisplayScreen = lazyScreen(() => import('@/features/attendance/door/QrDisplayScreen'))

export default function QrPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['qr.view']}>
      <QrDisplayScreen />
    </AuthorityGuard>
  )
}

import { AuthorityGuard } from '@/shell/AuthorityGuard'
import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function QrPage() {
  return (
    <AuthorityGuard roleType="internal" actions={['qr.view']}>
      <NotBuiltYet name="QR code" />
    </AuthorityGuard>
  )
}

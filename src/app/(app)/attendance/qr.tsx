import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export default guarded(
  lazyScreen(() => import('@/features/attendance/door/QrDisplayScreen')),
  { roleType: 'internal', actions: ['qr.view'] },
)

import { UserRole } from '@/core/enums/users'
import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export default guarded(
  lazyScreen(() => import('@/features/calendar/requests/ParticipateActivityScreen')),
  { roles: [UserRole.PARENT] },
)

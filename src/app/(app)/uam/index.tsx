import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'
import { viewPeople } from '@/shell/session/peopleRights'

export default guarded(
  lazyScreen(() => import('@/features/administration/people/UserAccessManagement')),
  { actions: viewPeople },
)

import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'
import { viewPeople } from '@/shell/session/areaRights'

export default guarded(
  lazyScreen(() => import('@/features/administration/people/UserAccessManagement')),
  { actions: viewPeople },
)

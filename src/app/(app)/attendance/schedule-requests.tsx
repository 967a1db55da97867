import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export default guarded(
  lazyScreen(() => import('@/features/plans-meals/requests/ScheduleRequestScreen')),
  { actions: ['scheduler.change_requests.view'] },
)

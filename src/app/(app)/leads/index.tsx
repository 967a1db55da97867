import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

export default guarded(
  lazyScreen(() => import('@/features/enrolment/leads/LeadsScreen')),
  { actions: ['lead.view', 'tour.view'] },
)

import { guarded } from '@/shell/pages/guarded'
import { SlidingSlot } from '@/shell/pages/SlidingSlot'

export default guarded(
  SlidingSlot,
  { roleType: 'internal' },
  { actions: ['user.view.admin', 'user.view.teacher', 'user.view.parent', 'user.view.authorized_pickup'] },
)

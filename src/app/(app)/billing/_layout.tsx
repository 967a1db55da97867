import { familiesAt } from '@/shell/pages/familiesAt'
import { guarded } from '@/shell/pages/guarded'
import { SlidingSlot } from '@/shell/pages/SlidingSlot'

export default familiesAt('/my-bills', guarded(SlidingSlot, { roleType: 'internal' }, { actions: ['bill.view'] }))

import { guarded } from '@/shell/pages/guarded'
import { SlidingSlot } from '@/shell/pages/SlidingSlot'

export default guarded(SlidingSlot, { roleType: 'internal' })

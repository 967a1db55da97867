import { guarded } from '@/shell/pages/guarded'
import { SlidingSlot } from '@/shell/pages/SlidingSlot'

// Which people somebody may see, each page asks for itself: all staff have one of their own.
export default guarded(SlidingSlot, { roleType: 'internal' })

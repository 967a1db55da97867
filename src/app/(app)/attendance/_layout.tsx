import { guarded } from '@/shell/pages/guarded'
import { SlidingSlot } from '@/shell/pages/SlidingSlot'
import { viewAttendance } from '@/shell/session/areaRights'

export default guarded(SlidingSlot, { roleType: 'internal' }, { actions: viewAttendance })

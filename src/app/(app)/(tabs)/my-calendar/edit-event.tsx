import { guarded } from '@/shell/pages/guarded'
import { toCome } from '@/shell/pages/NotBuiltYet'

export default guarded(toCome('Edit event request'), { roleType: 'external' })

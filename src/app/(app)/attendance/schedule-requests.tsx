import { guarded } from '@/shell/pages/guarded'
import { toCome } from '@/shell/pages/NotBuiltYet'

export default guarded(toCome('Schedule requests'), { actions: ['scheduler.change_requests.view'] })

import { guarded } from '@/shell/pages/guarded'
import { toCome } from '@/shell/pages/NotBuiltYet'

export default guarded(toCome('Admins'), { roleType: 'internal', actions: ['user.view.admin'] })

import { guarded } from '@/shell/pages/guarded'
import { toCome } from '@/shell/pages/NotBuiltYet'

export default guarded(toCome('Authorized pickups'), { roleType: 'internal', actions: ['user.view.authorized_pickup'] })

import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

const RolePage = lazyScreen(() => import('@/features/administration/people/RolePage'))

export default guarded(() => <RolePage roleName="authorized_pickup" />, { actions: ['user.view.authorized_pickup'] })

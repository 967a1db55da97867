import { guarded } from '@/shell/pages/guarded'
import { lazyScreen } from '@/shell/pages/lazyScreen'

const RolePage = lazyScreen(() => import('@/features/administration/people/RolePage'))

export default guarded(() => <RolePage roleName="teacher" />, { actions: ['user.view.teacher'] })

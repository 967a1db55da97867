import { lazyScreen } from '@/shell/pages/lazyScreen'

export default lazyScreen(() => import('@/features/attendance/door/PinDoorAccessScreen'))

import { lazyScreen } from '@/shell/pages/lazyScreen'

export default lazyScreen(() => import('@/features/plans-meals/kitchen/MealScreen'))

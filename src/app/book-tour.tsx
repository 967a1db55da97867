import { lazyScreen } from '@/shell/pages/lazyScreen'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default lazyScreen(() => import('@/features/enrolment/tours/TourBookingScreen'))

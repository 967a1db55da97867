import { lazyScreen } from '@/shell/pages/lazyScreen'

const AddParentScreen = lazyScreen(() => import('@/features/enrolment/form/AddParentScreen'))

export default () => <AddParentScreen parentIndex={1} />

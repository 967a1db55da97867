import { WithSuspense } from '@/ui/basics/WithSuspense'

// Most visits only read.
export const EditStudentProfileScreen = WithSuspense(() => import('./EditStudentProfileScreen').then(m => m.default))
export const EditStudentPickerScreen = WithSuspense(() => import('./EditStudentPickerScreen').then(m => m.default))

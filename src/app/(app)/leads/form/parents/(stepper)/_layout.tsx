import { useRoute } from 'expo-router'
import { Unmatched } from '@/shell/entry/Unmatched'
import { lazyScreen } from '@/shell/pages/lazyScreen'

const ParentStepper = lazyScreen(() => import('@/features/enrolment/form/ParentStepper'))

export default function LeadFormParentsStepperLayout() {
  // The steps have no page above them. The router would open the first step there, so that only its path tells.
  return useRoute().path?.endsWith('/parents') ? <Unmatched /> : <ParentStepper />
}

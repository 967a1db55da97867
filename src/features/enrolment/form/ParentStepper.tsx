import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { Stepper } from '@/ui/layout/Stepper'
import { hasSecondParent } from '../draft/hasSecondParent'

const first = { label: 'Parent information', path: '/parents/add' }
const second = { label: 'Second parent information', path: '/parents/add-another' }
const address = { label: 'Address', path: '/parents/address' }

/** The pages about the parents of an enrolment. */
export default function ParentStepper() {
  const parents = useAppSelector(leadFormSelectors.selectParents)
  return <Stepper steps={hasSecondParent(parents) ? [first, second, address] : [first, address]} />
}

import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'
import { Stepper } from '@/ui/layout/Stepper'
import { pageNames } from '../draft/formNames'
import { hasSecondParent } from '../draft/hasSecondParent'

const first = { label: pageNames.parent, path: '/parents/add' }
const second = { label: pageNames.secondParent, path: '/parents/add-another' }
const address = { label: pageNames.address, path: '/parents/address' }

/** The pages about the parents of an enrolment. */
export default function ParentStepper() {
  const parents = useAppSelector(leadFormSelectors.selectParents)
  return <Stepper steps={hasSecondParent(parents) ? [first, second, address] : [first, address]} />
}

import { Stepper } from '@/ui/layout/Stepper'
import { pageNames } from '../draft/formNames'

const steps = [
  { label: pageNames.child, path: '/children/add' },
  { label: pageNames.health, path: '/children/add/health' },
  { label: 'Schedules', path: '/children/add/schedules' },
]

/** The pages about one child of an enrolment. */
export default function ChildStepper() {
  return <Stepper steps={steps} />
}

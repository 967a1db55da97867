import { Stepper } from '@/ui/layout/Stepper'

const steps = [
  { label: 'General Information', path: '/children/add' },
  { label: 'Health Concerns', path: '/children/add/health' },
  { label: 'Schedules', path: '/children/add/schedules' },
]

/** The pages about one child of an enrolment. */
export default function ChildStepper() {
  return <Stepper steps={steps} />
}

import { Stepper } from '@/ui/layout/Stepper'

const steps = [
  { label: 'Review', path: '/form/review' },
  { label: 'Policy and Waiver', path: '/form/review/policy-and-waiver' },
  { label: 'Payment', path: '/form/review/payment' },
]

/** The pages between the form and a place on the waiting list. */
export default function ReviewStepper() {
  return <Stepper steps={steps} />
}

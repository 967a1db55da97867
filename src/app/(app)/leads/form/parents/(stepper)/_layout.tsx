import { Slot, useSegments } from 'expo-router'
import { Unmatched } from '@/shell/Unmatched'

export default function LeadFormParentsStepperLayout() {
  const segments = useSegments() as string[]
  // The steps have no page above them; the router would open the first one there.
  return segments.at(-1) === '(stepper)' ? <Unmatched /> : <Slot />
}

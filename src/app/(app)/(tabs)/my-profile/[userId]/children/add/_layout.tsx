import { Slot } from 'expo-router'

export default function LeadFormChildStepperLayout() {
  return <Slot />
}

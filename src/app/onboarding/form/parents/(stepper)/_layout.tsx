import { Slot } from 'expo-router'

export default function LeadFormParentsStepperLayout() {
  return <Slot />
}

import { Slot } from 'expo-router'

export { ErrorBoundary } from '@/shell/ErrorPanel'

export default function OnboardingLayout() {
  return <Slot />
}

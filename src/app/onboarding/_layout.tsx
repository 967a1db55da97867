import { Slot } from 'expo-router'

export { ErrorBoundary } from '@/shell/pages/ErrorPanel'

export default function OnboardingLayout() {
  return <Slot />
}

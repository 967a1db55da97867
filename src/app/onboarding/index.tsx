import { NotBuiltYet } from '@/shell/NotBuiltYet'

export default function OnboardingPage() {
  return <NotBuiltYet name="Welcome" />
}

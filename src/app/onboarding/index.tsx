import { NotBuiltYet } from '@/shell/pages/NotBuiltYet'

export default function OnboardingPage() {
  return <NotBuiltYet name="Welcome" />
}

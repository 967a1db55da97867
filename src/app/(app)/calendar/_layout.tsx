import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/AuthorityGuard'

export default function CalendarLayout() {
  return (
    <AuthorityGuard roleType="internal">
      <Slot />
    </AuthorityGuard>
  )
}

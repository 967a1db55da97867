import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function LeadFormLayout() {
  return (
    <AuthorityGuard actions={['lead.create']}>
      <Slot />
    </AuthorityGuard>
  )
}

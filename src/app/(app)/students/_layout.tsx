import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function StudentsLayout() {
  return (
    <AuthorityGuard roleType="internal" actions={['school.student.view']}>
      <Slot />
    </AuthorityGuard>
  )
}

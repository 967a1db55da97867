import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function PinAuthenticationDailyAttendanceLayout() {
  return (
    <AuthorityGuard roleType="security">
      <AuthorityGuard actions={['pin_code_sign_in.view']}>
        <Slot />
      </AuthorityGuard>
    </AuthorityGuard>
  )
}

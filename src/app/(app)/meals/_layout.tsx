import { Slot } from 'expo-router'
import { AuthorityGuard } from '@/shell/session/AuthorityGuard'

export default function MealsLayout() {
  return (
    <AuthorityGuard actions={['meal_subscription.view']}>
      <Slot />
    </AuthorityGuard>
  )
}

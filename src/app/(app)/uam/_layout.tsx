import { Slot } from 'expo-router'
import { guarded } from '@/shell/pages/guarded'

export default guarded(
  Slot,
  { roleType: 'internal' },
  { actions: ['user.view.admin', 'user.view.teacher', 'user.view.parent', 'user.view.authorized_pickup'] },
)

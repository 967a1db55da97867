import { Redirect, useLocalSearchParams } from 'expo-router'
import { lazyScreen } from '@/shell/pages/lazyScreen'

const DoorAccessScreen = lazyScreen(() => import('@/features/attendance/door/DoorAccessScreen'))

/** The door for pickup persons without an account, who are known by their PIN alone. */
export default function PinDoorAccessPage() {
  const { pin } = useLocalSearchParams<{ pin?: string }>()
  return pin ? <DoorAccessScreen /> : <Redirect href="/pin-login" />
}

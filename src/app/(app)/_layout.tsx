import { Slot } from 'expo-router'
import { useUserAuthority } from '@/shell/useUserAuthority'

export { ErrorBoundary } from '@/shell/ErrorPanel'

/** Everything behind the sign-in. The next person to sign in finds no screen as the last one left it. */
export default function AppLayout() {
  const { currentUser } = useUserAuthority()
  return <Slot key={currentUser?._id} />
}

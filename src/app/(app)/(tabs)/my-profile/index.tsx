import { Redirect } from 'expo-router'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

export default function MyProfilePage() {
  const { currentUser } = useUserAuthority()
  return currentUser && <Redirect href={{ pathname: '/my-profile/[userId]', params: { userId: currentUser._id } }} />
}

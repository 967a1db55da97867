import { useLocalSearchParams } from 'expo-router'
import { useShownUser } from '@/features/administration/parts/useShownUser'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { ParentProfileView } from './ParentProfileView'

/** Everybody's own home in the app, of use to the rest of the family as well. */
export default function ParentProfileScreen() {
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const { user, isOwn, isError, refetch } = useShownUser(userId)

  if (!user) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return <ParentProfileView user={user} isOwn={isOwn} />
}

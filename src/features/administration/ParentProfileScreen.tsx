import { useLocalSearchParams } from 'expo-router'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Loader } from '@/ui/basics/Loader'
import { ParentProfileView } from './ParentProfileView'
import { useShownUser } from './useShownUser'

/** Everybody's own home in the app, of use to the rest of the family as well. */
export default function ParentProfileScreen() {
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const { user, isOwn, isError, refetch } = useShownUser(userId)

  if (!user) return isError ? <ErrorPanel retry={refetch} /> : <Loader />

  return <ParentProfileView user={user} isOwn={isOwn} />
}

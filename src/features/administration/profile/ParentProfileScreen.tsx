import { useLocalSearchParams } from 'expo-router'
import { useShownUser } from '@/features/administration/parts/useShownUser'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { ParentProfileView } from './ParentProfileView'

/** Everybody's own home in the app, of use to the rest of the family as well. */
export default function ParentProfileScreen() {
  const { userId } = useLocalSearchParams<{ userId: string }>()
  const { user, isOwn, read } = useShownUser(userId)

  if (!user) return <MissingAnswers reads={[read]} />

  return <ParentProfileView user={user} isOwn={isOwn} />
}

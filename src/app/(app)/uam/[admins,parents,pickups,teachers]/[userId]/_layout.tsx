import { Slot, useLocalSearchParams } from 'expo-router'
import { AuthorityGuard } from '@/shell/pages/AuthorityGuard'
import { viewPeople } from '@/shell/session/areaRights'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** One's own page, or that of a colleague or a family. From one to the next nothing open or half typed goes along. */
export default function PersonLayout() {
  const { userId = '' } = useLocalSearchParams<{ userId: string }>()
  const isOwn = useUserAuthority().userMatchesId(userId)
  return (
    <AuthorityGuard authenticated={isOwn} actions={viewPeople}>
      <Slot key={userId} />
    </AuthorityGuard>
  )
}

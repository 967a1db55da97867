import { useLocalSearchParams } from 'expo-router'
import { PageTitle } from '@/shell/router/PageTitle'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Lounge } from './Lounge'

/** The school's photos, films and papers: one's own, what a link shows, or what is open to everybody. */
export default function LoungeScreen() {
  const { isAuthenticated } = useUserAuthority()
  const isOnLink = useLocalSearchParams().mode === 'shares'
  return (
    <>
      <PageTitle>LABEL_LOUNGE</PageTitle>
      <Lounge mode={isOnLink ? 'shares' : isAuthenticated ? 'private' : 'public'} />
    </>
  )
}

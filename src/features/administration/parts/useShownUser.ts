import { useCurrentUserQuery } from '@/core/api/session'
import { useUserQuery } from '@/core/api/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** The person that a page is about. One's own record is there already. */
export function useShownUser(userId: string) {
  const isOwn = useUserAuthority().currentUser?._id === userId
  const own = useCurrentUserQuery(undefined, { skip: !isOwn })
  const other = useUserQuery(userId, { skip: isOwn })
  const { currentData: user, isError, refetch } = isOwn ? own : other
  return { user, isOwn, isError, refetch }
}

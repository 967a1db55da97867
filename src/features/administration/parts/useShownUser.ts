import type { Reading } from '@/core/api/latestOf'
import { readOnReturn } from '@/core/api/lists'
import { useCurrentUserQuery } from '@/core/api/session'
import { type User, useUserQuery } from '@/core/api/users'
import { recordOf } from '@/shell/pages/MissingAnswers'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** Handed on to the parts of the page. */
export type ShownUser = {
  user: User
  /** Reads the person anew. */
  refetch: () => Reading<User>
}

/** The person that a page is about. One's own record is there already. */
export function useShownUser(userId: string) {
  const isOwn = useUserAuthority().currentUser?._id === userId
  const own = useCurrentUserQuery(undefined, { skip: !isOwn, refetchOnFocus: true })
  const other = useUserQuery(userId, { skip: isOwn, ...readOnReturn })
  const read = isOwn ? own : other
  return { user: recordOf(read), isOwn, read }
}

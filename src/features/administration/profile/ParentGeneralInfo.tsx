import { useStudentQuery } from '@/core/api/children'
import type { User } from '@/core/api/users'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { InformationRows } from '@/ui/layout/InformationRows'
import { listPersonDetails } from './personTexts'

/** What the school knows about a parent or a pickup person, to be read. */
export function ParentGeneralInfo({ user, isOwn }: { user: User; isOwn: boolean }) {
  const { isAdminTypeUser } = useUserAuthority()
  const childId = user.children?.[0]?._id
  const { currentData: child } = useStudentQuery({ childId: childId ?? '' }, { skip: !childId })
  const billingEmail = child?.parents?.find(parent => parent.primary)?.email
  return <InformationRows rows={listPersonDetails(user, { billingEmail, seesPin: isOwn || isAdminTypeUser })} />
}

import { useStudentQuery } from '@/core/api/children'
import type { User } from '@/core/api/users'
import { ownEmail } from '@/core/utils/ownEmail'
import { personRights } from '@/features/administration/parts/personRights'
import { listBasics } from '@/features/administration/parts/personRows'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { InformationRows } from '@/ui/layout/InformationRows'
import { listPersonDetails } from './personTexts'

/** What the school knows about a person, to be read. Families know each other; colleagues find less. */
export function ParentGeneralInfo({ user }: { user: User }) {
  const viewer = useUserAuthority()
  const { seesAll } = personRights(viewer, user)
  return viewer.isInternalUser && !seesAll ? (
    <InformationRows rows={listBasics(user, { seesAll, isAdmin: false })} />
  ) : (
    <WholeInfo user={user} seesPin={seesAll} />
  )
}

function WholeInfo({ user, seesPin }: { user: User; seesPin: boolean }) {
  const childId = user.children?.[0]?._id
  const { currentData: child } = useStudentQuery({ childId: childId ?? '' }, { skip: !childId })
  const billingEmail = ownEmail(child?.parents?.find(parent => parent.primary)?.email)
  return <InformationRows rows={listPersonDetails(user, { billingEmail, seesPin })} />
}

import type { User } from '@/core/api/users'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import type { useUserAuthority } from '@/shell/session/useUserAuthority'

type Viewer = Pick<
  ReturnType<typeof useUserAuthority>,
  'userMatchesId' | 'isAdminTypeUser' | 'isSuperAdminTypeUser' | 'currentUserHasPermission'
>

/** What somebody may see and change of a person's profile; the school goes by the same rules. */
export function personRights(viewer: Viewer, { _id, role }: Pick<User, '_id' | 'role'>) {
  const isOwn = viewer.userMatchesId(_id)
  const isOfStaff = AuthorityUtils.isUserInternal(role.name)
  const seesAll = isOwn || viewer.isAdminTypeUser
  return {
    isOwn,
    /** Colleagues see no more than they need to reach each other. */
    seesAll,
    mayEdit: seesAll || viewer.currentUserHasPermission([`user.update.${role.name}`]),
    /** Employment, pay and residence. */
    editsStaffRecord: isOfStaff && seesAll,
    /** Nobody but the super admin grants a discount to themselves. */
    editsDiscount: isOfStaff && (viewer.isSuperAdminTypeUser || (viewer.isAdminTypeUser && !isOwn)),
  }
}

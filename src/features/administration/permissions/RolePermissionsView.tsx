import type { UserRole } from '@/core/enums/users'
import { PartToCome } from '@/features/administration/parts/PartToCome'

/** What everybody of a role may do. */
export const RolePermissionsView = ({ roleName }: { roleName: UserRole }) => (
  <PartToCome name={`Permissions of ${roleName}`} />
)

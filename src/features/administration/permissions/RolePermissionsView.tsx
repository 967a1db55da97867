import { View } from 'react-native'
import { readOnReturn } from '@/core/api/lists'
import { useRoleListingQuery } from '@/core/api/users'
import type { UserRole } from '@/core/enums/users'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PermissionsView } from './PermissionsView'

/** What everybody of a role may do. */
export function RolePermissionsView({ roleName }: { roleName: UserRole }) {
  const read = useRoleListingQuery({}, readOnReturn)
  const role = read.currentData?.roles.find(({ name }) => name === roleName)
  return (
    <View style={{ minHeight: 420 }}>
      {role ? <PermissionsView ownerId={role._id} roleName={roleName} /> : <MissingAnswers reads={[read]} />}
    </View>
  )
}

import { useShownUser } from '@/features/administration/parts/useShownUser'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PageSheet } from '@/shell/pages/StaffPage'
import { PermissionsView } from './PermissionsView'

/** What one person may do. Who may change that goes by the person's role. */
export function UserPermissionsView({ userId }: { userId: string }) {
  const { user, read } = useShownUser(userId)
  return (
    <PageSheet style={{ minHeight: 420, margin: 16 }}>
      {user ? <PermissionsView ownerId={userId} roleName={user.role.name} /> : <MissingAnswers reads={[read]} />}
    </PageSheet>
  )
}

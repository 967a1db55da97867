import { useShownUser } from '@/features/administration/parts/useShownUser'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { PermissionsView } from './PermissionsView'

/** What one person may do. Who may change that goes by the person's role. */
export function UserPermissionsView({ userId }: { userId: string }) {
  const { user, ...read } = useShownUser(userId)
  if (!user) return <MissingAnswers reads={[read]} />
  return <PermissionsView ownerId={userId} roleName={user.role.name} />
}

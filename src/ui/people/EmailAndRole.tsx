import type { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { UIText } from '@/ui/basics/UIText'

type EmailAndRoleProps = { email?: string; roleName?: UserRole }

/** Stands under the name at the head of somebody's profile. */
export function EmailAndRole({ email = '', roleName }: EmailAndRoleProps) {
  // Accounts without an address of their own have got one that nobody reads.
  const address = email.startsWith('migrated+') ? '' : email
  return (
    <UIText size={12} color="black60">
      {[address, nameValue(roleName)].filter(Boolean).join(' | ')}
    </UIText>
  )
}

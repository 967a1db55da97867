import type { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { ownEmail } from '@/core/utils/ownEmail'
import { UIText } from '@/ui/basics/UIText'

type EmailAndRoleProps = { email?: string; roleName?: UserRole }

/** Stands under the name at the head of somebody's profile. */
export function EmailAndRole({ email, roleName }: EmailAndRoleProps) {
  return (
    <UIText size={12} color="black60">
      {[ownEmail(email), nameValue(roleName)].filter(Boolean).join(' | ')}
    </UIText>
  )
}

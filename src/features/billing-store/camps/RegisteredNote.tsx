import type { ParticipationDetails } from '@/core/api/camps'
import { PaymentStatus } from '@/core/enums/events'
import { UserRole } from '@/core/enums/users'
import { translateRuns } from '@/core/texts/translate'
import { AppLink } from '@/shell/router/AppLink'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { UIText } from '@/ui/basics/UIText'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'

/** Says that a child has its place in a camp, and leads its parents to the bill for as long as that is open. */
export function RegisteredNote({ details }: { details: ParticipationDetails }) {
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  if (details.payment_status === PaymentStatus.PAID || !isParent)
    return <UIInfoCard info="HINT_ALREADY_REGISTERED_CAMP" />
  return (
    <UIInfoCard variant="warning">
      {translateRuns('HINT_CAMP_REGISTERED_PAYMENT_PENDING').map(({ tag, words }) =>
        tag === 1 ? (
          <AppLink key={words} href="/my-bills?activeBillChip=pending">
            <UIText size={12} weight="bold" color="primary.700" style={{ textDecorationLine: 'underline' }}>
              {words}
            </UIText>
          </AppLink>
        ) : (
          words
        ),
      )}
    </UIInfoCard>
  )
}

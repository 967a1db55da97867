import type { Camp, ParticipationDetails } from '@/core/api/camps'
import { PaymentStatus } from '@/core/enums/events'
import { CampStatus } from '@/core/enums/store'
import type { ColorToken } from '@/ui/theme/theme'

/** "late" costs the fee for late registration. */
export type Registration = 'open' | 'late' | 'closed'

const registrations: Record<CampStatus, Record<'parents' | 'staff', Registration>> = {
  [CampStatus.UPCOMING]: { parents: 'open', staff: 'open' },
  [CampStatus.UPCOMING_WEEK]: { parents: 'late', staff: 'late' },
  // Staff still find a place for somebody at the last minute.
  [CampStatus.UPCOMING_SOON]: { parents: 'closed', staff: 'late' },
  [CampStatus.STARTED]: { parents: 'closed', staff: 'closed' },
  [CampStatus.COMPLETED]: { parents: 'closed', staff: 'closed' },
}

/** Whether a child can still be registered for a camp. */
export const registrationFor = (status: CampStatus, by: 'parents' | 'staff'): Registration => registrations[status][by]

type Look = { text: string; color: ColorToken }

/** How a child's place in a camp stands, in a word. Not to be registered also stands for what isn't known yet. */
export function participationLook(details: ParticipationDetails | undefined, status: CampStatus): Look {
  if (details?.registered) {
    const isPaid = details.payment_status === PaymentStatus.PAID
    return { text: isPaid ? 'LABEL_REGISTERED' : 'LABEL_PENDING', color: 'primary.700' }
  }
  if (status === CampStatus.COMPLETED) return { text: 'LABEL_EXPIRED', color: 'error.500' }
  if (registrationFor(status, 'parents') === 'closed') return { text: 'LABEL_CLOSED', color: 'error.500' }
  return { text: 'LABEL_REGISTER', color: 'primary.700' }
}

/** What a place in a camp costs in CHF, line by line. Without a camp it costs nothing. */
export function campCosts(camp: Partial<Camp> = {}, chosen: { meal: boolean; lateFee: boolean }) {
  const { cost = 0, total_cost = cost, meal_cost = 0, late_registration_fine = 0 } = camp
  const lateFee = chosen.lateFee ? late_registration_fine : 0
  return {
    camp: cost,
    meal: chosen.meal ? meal_cost : 0,
    lateFee,
    total: (chosen.meal ? total_cost : cost) + lateFee,
  }
}

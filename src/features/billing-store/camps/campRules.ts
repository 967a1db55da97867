import type { Camp, ParticipationDetails } from '@/core/api/camps'
import { PaymentStatus } from '@/core/enums/events'
import { CampStatus } from '@/core/enums/store'
import { translate } from '@/core/texts/translate'
import { CampUtils } from '@/core/utils/CampUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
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

/** Whether only a free seat is missing for another child to register. */
export const isFull = ({ dates, slot_availability }: Camp, by: 'parents' | 'staff') =>
  slot_availability === 0 && registrationFor(CampUtils.getCampStatus(dates), by) !== 'closed'

/** What whoever isn't registered for a camp should know first. Nothing presses for a camp that has no days yet. */
export function registrationNotice(dates: readonly string[]): string | undefined {
  const first = CampUtils.getSortedDates(dates).sortedDates[0]
  if (!first) return undefined
  const notices: Record<CampStatus, string> = {
    [CampStatus.COMPLETED]: 'LABEL_CAMP_COMPLETED',
    [CampStatus.STARTED]: 'LABEL_REGISTRATION_NOT_ALLOWED_CAMP_STARTED',
    [CampStatus.UPCOMING_SOON]: 'LABEL_REGISTRATION_NOT_ALLOWED',
    [CampStatus.UPCOMING_WEEK]: 'HINT_LATE_REGISTRATION_CAMP',
    [CampStatus.UPCOMING]: translate('HINT_REGISTER_BEFORE_DATE', {
      date: DateUtils.formatDate(dayjs(first).subtract(7, 'day')),
    }),
  }
  return notices[CampUtils.getCampStatus(dates)]
}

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

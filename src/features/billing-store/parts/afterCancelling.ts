import { PaymentStatus } from '@/core/enums/events'

type By = 'parents' | 'staff'

const paid: Record<By, string> = {
  parents: 'It has been paid for. Please ask the school about the money.',
  staff: 'It has been paid for. The money isn’t paid back by itself.',
}

/** What becomes of the money for something that is cancelled. */
export const afterCancelling = (status: PaymentStatus | undefined, by: By) =>
  status === PaymentStatus.PAID ? paid[by] : 'Its bill is cancelled, too.'

import { useCallback } from 'react'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { PaymentStatus } from '@/core/enums/events'
import { priceOfExtraDays } from './extraCareRules'

type By = 'parents' | 'staff'

const paid: Record<By, string> = {
  parents: 'It has been paid for. Please ask the school about the money.',
  staff: 'It has been paid for. The money isn’t paid back by itself.',
}

/** What becomes of the money for something that is cancelled. */
export const afterCancelling = (status: PaymentStatus | undefined, by: By) =>
  status === PaymentStatus.PAID ? paid[by] : 'Its bill is cancelled, too.'

/** The same for extra days. One that costs nothing counts as paid, so that its price has to be known. */
export function useAfterCancellingDay(by: By) {
  const { data } = useAgeGroupStagesQuery()
  return useCallback(
    ({ payment_status, child_details }: ExtraCareRequest) =>
      data && priceOfExtraDays(data.stages, child_details.age_group_id, 1) > 0
        ? afterCancelling(payment_status, by)
        : undefined,
    [data, by],
  )
}

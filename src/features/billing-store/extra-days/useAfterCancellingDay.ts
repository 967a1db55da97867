import { useCallback } from 'react'
import { useAgeGroupStagesQuery } from '@/core/api/children'
import type { ExtraCareRequest } from '@/core/api/extraCare'
import { afterCancelling } from '@/features/billing-store/parts/afterCancelling'
import { priceOfExtraDays } from './extraDayRules'

/** What becomes of the money for an extra day that is cancelled. A free one counts as paid, and there is none to tell of. */
export function useAfterCancellingDay(by: 'parents' | 'staff') {
  const { data } = useAgeGroupStagesQuery()
  return useCallback(
    ({ payment_status, child_details }: ExtraCareRequest) =>
      data && priceOfExtraDays(data.stages, child_details.age_group_id, 1) > 0
        ? afterCancelling(payment_status, by)
        : undefined,
    [data, by],
  )
}

import type { ExtraCareRequest } from '@/core/api/extraCare'
import { useAvailExtraHoursMutation, useUpdateExtraHourRequestMutation } from '@/core/api/vouchers'
import type { CareValues } from '@/features/billing-store/parts/careForm'

/** Sends the extra hours of a form: new ones, or what a request is changed to. */
export function useExtraHourWrite(request?: ExtraCareRequest) {
  const [avail] = useAvailExtraHoursMutation()
  const [update] = useUpdateExtraHourRequestMutation()
  return ({ child_id = '', date_time_slots = [] }: CareValues) =>
    request
      ? update({ requestId: request.ref_id, body: { extra_hour_request: date_time_slots[0]! } })
      : avail({ childId: child_id, body: { extra_hours: { date_time_slots } } })
}

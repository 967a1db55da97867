import type { ExtraCareRequest } from '@/core/api/extraCare'
import { useExtraDayRequestsQuery, useUpdateExtraDayRequestMutation } from '@/core/api/extraDays'
import { readOnReturn } from '@/core/api/lists'
import {
  ExtraDayAndCareRequestListingView,
  useExtraCareRequestListing,
} from '@/features/billing-store/parts/ExtraDayAndCareRequestListingView'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { cancelledDay } from './extraDayRules'
import { useAfterCancellingDay } from './useAfterCancellingDay'

type ExtraDayRequestListingProps = { onEditExtraDayRequest: (request: ExtraCareRequest) => void }

/** All extra days, for the staff. */
export function ExtraDayRequestListing({ onEditExtraDayRequest }: ExtraDayRequestListingProps) {
  const list = useExtraCareRequestListing({ ofDays: true })
  const read = useExtraDayRequestsQuery({ ...list.params, sort_by: { created_at: 'asc' } }, readOnReturn)
  const [update] = useUpdateExtraDayRequestMutation()
  const mayChange = useUserAuthority().currentUserHasPermission(['store.extra_day.update'])
  return (
    <ExtraDayAndCareRequestListingView
      label="LABEL_EXTRA_DAY"
      empty="HINT_EMPTYSTATE_EXTRA_DAY_REQUESTS"
      question="HINT_CANCEL_EXTRA_DAY_REQUEST_DESCRIPTION"
      consequence={useAfterCancellingDay('staff')}
      list={list}
      read={read}
      showsPayment
      onEdit={mayChange ? onEditExtraDayRequest : undefined}
      onCancel={mayChange ? request => update({ requestId: request.ref_id, body: cancelledDay(request) }) : undefined}
    />
  )
}

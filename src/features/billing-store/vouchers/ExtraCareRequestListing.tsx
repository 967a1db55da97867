import type { ExtraCareRequest } from '@/core/api/extraCare'
import { readOnReturn } from '@/core/api/lists'
import { useCancelExtraHourMutation, useExtraHourRequestsQuery } from '@/core/api/vouchers'
import {
  ExtraDayAndCareRequestListingView,
  useExtraCareRequestListing,
} from '@/features/billing-store/parts/ExtraDayAndCareRequestListingView'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

type ExtraCareRequestListingProps = { onEditExtraHourRequest: (request: ExtraCareRequest) => void }

/** All extra hours, for the staff. */
export function ExtraCareRequestListing({ onEditExtraHourRequest }: ExtraCareRequestListingProps) {
  const list = useExtraCareRequestListing({ ofDays: false })
  const read = useExtraHourRequestsQuery({ ...list.params, sort_by: { created_at: 'asc' } }, readOnReturn)
  const [cancel] = useCancelExtraHourMutation()
  const { currentUserHasPermission: may } = useUserAuthority()
  return (
    <ExtraDayAndCareRequestListingView
      label="LABEL_EXTRA_CARE_REQUEST"
      empty="HINT_EMPTYSTATE_EXTRA_CARE_REQUESTS"
      question="HINT_CANCEL_EXTRA_HOUR_REQUEST_DESCRIPTION"
      list={list}
      read={read}
      onEdit={may(['store.voucher.update_extra_hour_request']) ? onEditExtraHourRequest : undefined}
      onCancel={
        may(['store.voucher.cancel_extra_hours']) ? request => cancel({ requestId: request.ref_id }) : undefined
      }
    />
  )
}

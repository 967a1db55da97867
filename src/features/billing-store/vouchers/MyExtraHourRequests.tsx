import { readOnReturn } from '@/core/api/lists'
import { useCancelExtraHourMutation, useExtraHourRequestsQuery } from '@/core/api/vouchers'
import { OwnCareRequests, ownRequests } from '@/features/billing-store/parts/OwnCareRequests'
import { PageTitle } from '@/shell/router/PageTitle'
import { AvailAnExtraHourSlider } from './AvailAnExtraHourSlider'

/** The extra hours of a family's children. */
export default function MyExtraHourRequests() {
  const read = useExtraHourRequestsQuery(ownRequests, readOnReturn)
  const [cancel] = useCancelExtraHourMutation()
  return (
    <>
      <PageTitle>LABEL_AVILED_EXTRA_CARE</PageTitle>
      <OwnCareRequests
        read={read}
        title="LABEL_AVILED_EXTRA_CARE"
        hintWithout="HINT_NO_EXTRA_HOUR_REQUESTS"
        empty="HINT_EMPTYSTATE_EXTRA_HOUR_REQUESTS"
        question="HINT_CANCEL_EXTRA_HOUR_REQUEST_DESCRIPTION"
        onCancel={({ ref_id }) => cancel({ requestId: ref_id })}
      >
        {(request, close) => <AvailAnExtraHourSlider request={request} onClose={close} />}
      </OwnCareRequests>
    </>
  )
}

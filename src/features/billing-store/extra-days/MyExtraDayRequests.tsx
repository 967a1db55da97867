import { useExtraDayRequestsQuery, useUpdateExtraDayRequestMutation } from '@/core/api/extraDays'
import { readOnReturn } from '@/core/api/lists'
import { OwnCareRequests, ownRequests } from '@/features/billing-store/parts/OwnCareRequests'
import { PageTitle } from '@/shell/router/PageTitle'
import { AvailAnExtraDaySlider } from './AvailAnExtraDaySlider'
import { cancelledDay } from './extraDayRules'
import { useAfterCancellingDay } from './useAfterCancellingDay'

/** The extra days of a family's children. */
export default function MyExtraDayRequests() {
  const read = useExtraDayRequestsQuery(ownRequests, readOnReturn)
  const [update] = useUpdateExtraDayRequestMutation()
  return (
    <>
      <PageTitle>LABEL_AVAILED_EXTRA_DAY</PageTitle>
      <OwnCareRequests
        read={read}
        title="LABEL_AVAILED_EXTRA_DAY"
        hintWithout="HINT_NO_EXTRA_DAY_REQUESTS"
        empty="HINT_EMPTYSTATE_EXTRA_DAY_REQUESTS"
        question="HINT_CANCEL_EXTRA_DAY_REQUEST_DESCRIPTION"
        consequence={useAfterCancellingDay('parents')}
        onCancel={request => update({ requestId: request.ref_id, body: cancelledDay(request) })}
      >
        {(request, close) => <AvailAnExtraDaySlider request={request} onClose={close} />}
      </OwnCareRequests>
    </>
  )
}

import { ReviewInfo } from './ReviewInfo'
import { StepPage } from './StepPage'
import { useReviewSteps, withSentLead } from './withSentLead'

/** A family reads back what it has sent, before it pays. */
export default withSentLead(function ReviewInfoScreen() {
  const { leave, goOn } = useReviewSteps()
  return (
    <StepPage title="Review">
      <ReviewInfo onCancel={leave} onContinue={() => goOn('policy-and-waiver')} />
    </StepPage>
  )
})

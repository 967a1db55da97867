import { PolicyWaiver } from './PolicyWaiver'
import { StepPage } from './StepPage'
import { useReviewSteps, withSentLead } from './withSentLead'

/** What a family has to agree to before it pays. */
export default withSentLead(function PolicyWaiverScreen() {
  const { goBack, leave, goOn } = useReviewSteps()
  return (
    <StepPage title="Policy and Waiver">
      <PolicyWaiver onBack={() => goBack()} onCancel={leave} onSubmit={() => goOn('payment')} />
    </StepPage>
  )
})

import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { MissingAnswers } from '@/shell/pages/MissingAnswers'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { showResultToast } from '@/ui/overlays/toasts'
import { LeadButton, UnfinishedChild, UnsentChanges, useLeadState } from '../draft/LeadButton'
import { gradeChildren } from '../draft/leadFormStatus'
import { useSameFee } from '../draft/useSameFee'
import { useSendLead } from '../draft/useSendLead'
import { useUpdateLeadFormWithFamilyTree } from '../draft/useUpdateLeadFormWithFamilyTree'
import { WaitingListFee, waitingListFee } from '../draft/waitingListFee'
import { withOwnLead } from '../draft/withOwnLead'
import { ChildrenInformation } from './ChildrenInformationScreen'

/** Where a family of the school registers its next child, and pays for its place on the waiting list. */
export default withOwnLead(function AddChildrenPage() {
  const dispatch = useAppDispatch()
  const router = useExtendedRouter()
  const setParams = useSetParams<{ leadId: undefined }>()
  const family = useUpdateLeadFormWithFamilyTree(useUserAuthority().currentUser?._id)
  const { isPaid, places } = useLeadState()
  const isComplete = gradeChildren(places) === 'complete'
  const { sendLead, dialogs } = useSendLead('addChildren', draft => draft)
  const isSameFee = useSameFee()
  const { pay, paymentSheet } = usePaymentSheet(() => {
    // In this order: the page stays alive below the others, and would take an address without a lead for another visit.
    dispatch(leadFormActions.leadDone())
    setParams({ leadId: undefined })
    router.replace('/my-child')
    showResultToast('success', 'SUCCESS_SUBMIT_REGISTRATION_FORM')
  })

  const button = (
    <>
      {isComplete && !isPaid && <WaitingListFee places={places} />}
      <UnfinishedChild />
      <UnsentChanges />
      <PageButtons>
        <LeadButton
          isReady={isComplete}
          send={sendLead}
          onPay={async id => {
            if (!(await isSameFee(id, places))) return
            pay({
              checkoutData: { id, scope: 'Lead' },
              amount: waitingListFee(places),
              hideInvoiceHint: true,
            })
          }}
        />
      </PageButtons>
    </>
  )

  return (
    <>
      {family.isFilled ? (
        <ChildrenInformation title="LABEL_ADD_CHILDREN" actionButton={button} />
      ) : (
        <MissingAnswers reads={[{ ...family, currentData: undefined }]} />
      )}
      {dialogs}
      {paymentSheet}
    </>
  )
})

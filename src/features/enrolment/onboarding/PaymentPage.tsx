import { skipToken } from '@reduxjs/toolkit/query'
import { useLocalSearchParams } from 'expo-router'
import { View } from 'react-native'
import { useLeadQuery } from '@/core/api/leads'
import { readOnReturn } from '@/core/api/lists'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors, splitChildren } from '@/core/store/leadFormSlice'
import { usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { ReservedPlaceSvg } from '@/illustrations/ReservedPlaceSvg'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { UIText } from '@/ui/basics/UIText'
import { PageButtons } from '@/ui/overlays/PageButtons'
import { showResultToast } from '@/ui/overlays/toasts'
import { themed } from '@/ui/theme/theme'
import { useSameFee } from '../draft/useSameFee'
import { WaitingListFee, waitingListFee } from '../draft/waitingListFee'
import { FormColumn } from '../parts/FormPage'
import { stepButton } from '../parts/stepButton'
import { useReviewSteps, withSentLead } from './withSentLead'

const useStyles = themed(theme => ({
  banner: {
    alignItems: 'center',
    gap: theme.space(3),
    paddingHorizontal: theme.space(5),
    paddingVertical: theme.space(6),
    borderRadius: theme.radius.md,
    backgroundColor: theme.color('primary24'),
  },
}))

/** A family pays for the places of its children on the waiting list. With that, their enrolment is on its way. */
export default withSentLead(function PaymentPage() {
  const styles = useStyles()
  const router = useExtendedRouter()
  const dispatch = useAppDispatch()
  const { leadId = '' } = useLocalSearchParams<{ leadId?: string }>()
  const { currentData, isFetching } = useLeadQuery(leadId ? { leadId } : skipToken, readOnReturn)
  const { known } = splitChildren(useAppSelector(leadFormSelectors.selectLeadForm))
  // What is paid for is what the school has: somebody else may have added a child, or be about to.
  const children = currentData?.lead.applicants_attributes ?? known
  const { payment, isPaid, goBack, leave } = useReviewSteps()
  const isSameFee = useSameFee()

  const { pay, paymentSheet } = usePaymentSheet(() => {
    router.replace('/onboarding')
    showResultToast('success', 'SUCCESS_SUBMIT_REGISTRATION_FORM')
    dispatch(leadFormActions.leadDone())
  }, payment.refetch)

  return (
    <FormColumn>
      <PageTitle>LABEL_WAITLISTED_FEE</PageTitle>
      <View style={styles.banner}>
        <ReservedPlaceSvg />
        <UIText text="LABEL_WAITLISTED_FEE" heading={1} size={18} weight="bold" align="center" />
        <WaitingListFee places={children} align="center" />
      </View>
      <PageButtons>
        <LuButton variant="outline" testID="goBackBtn" onPress={() => goBack('/policy-and-waiver')} style={stepButton}>
          BTN_GO_BACK
        </LuButton>
        <LuDangerButton testID="cancelBtn" onPress={leave} style={stepButton}>
          BTN_CANCEL
        </LuDangerButton>
        {isPaid ? (
          <LuButton variant="outline" testID="paidBtn" isDisabled style={stepButton}>
            BTN_ALREADY_PAID
          </LuButton>
        ) : (
          <LuButton
            testID="payBtn"
            style={stepButton}
            isLoading={payment.isLoading || isFetching}
            isDisabled={children.length === 0}
            onPress={async () => {
              if (!(await isSameFee(leadId, children))) return
              pay({
                checkoutData: { id: leadId, scope: 'Lead' },
                amount: waitingListFee(children),
                hideInvoiceHint: true,
              })
            }}
          >
            BTN_PAY_NOW
          </LuButton>
        )}
      </PageButtons>
      {paymentSheet}
    </FormColumn>
  )
})

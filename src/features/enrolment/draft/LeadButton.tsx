import { skipToken } from '@reduxjs/toolkit/query'
import { readOnReturn } from '@/core/api/lists'
import { usePaymentStatusQuery } from '@/core/api/payments'
import { useAppSelector } from '@/core/store/createStore'
import { hasCorrections, leadFormSelectors, splitChildren } from '@/core/store/leadFormSlice'
import { LuButton } from '@/ui/basics/LuButton'
import { LuHint } from '@/ui/notes/LuHint'
import { showResultToast } from '@/ui/overlays/toasts'
import { gradeChildren } from './leadFormStatus'
import { useLatestLead } from './useLatestLead'

type LeadButtonProps = {
  size?: 'sm'
  /** Whether nothing is missing. */
  isReady: boolean
  /** Hands out the id of the lead once the school has it. */
  send: () => Promise<string | undefined>
  /** Leads on to the payment. */
  onPay: (leadId: string) => unknown
}

/**
 * What is to be done for the draft's children. Beside places that are paid stands the next child, for which the family
 * pays by itself: until it is complete, all is about the others.
 */
export function useLeadState() {
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { currentData, isLoading } = usePaymentStatusQuery(
    draft._id ? { id: draft._id, scope: 'Lead' } : skipToken,
    readOnReturn,
  )
  const { known, added } = splitChildren(draft)
  const [paid, next] = currentData?.completed ? [known, added] : [[], draft.applicants_attributes]
  const isPaid = currentData?.completed === true && gradeChildren(next) !== 'complete'
  return {
    /** The children whose places are paid. */
    paid,
    /** Whether nothing is to be paid. */
    isPaid,
    /** The children whom the next press is about. */
    places: isPaid ? paid : next,
    /** Whether one more child stands beside those whose places are paid. */
    hasBegun: added.length > 0,
    isLoading,
    isChanged: hasCorrections(draft),
  }
}

/** Tells whoever takes “Already Paid” for the child, too, that stands beside its siblings. */
export function UnfinishedChild() {
  const { isPaid, hasBegun } = useLeadState()
  return (
    isPaid &&
    hasBegun && <LuHint textKey="The new child isn’t registered yet. Please complete its information first." />
  )
}

/** Tells whoever has paid, and believes that all is done, what is still to be sent. */
export function UnsentChanges() {
  const { isPaid, isChanged } = useLeadState()
  return (
    isPaid &&
    isChanged && <LuHint textKey="The school doesn’t have your latest changes yet. Press “Update” to send them." />
  )
}

/** Sends the form of a family, and has it pay for the places. Whoever has paid still sends corrections. */
export function LeadButton({ size, isReady, send, onPay }: LeadButtonProps) {
  const { isPaid, isLoading, isChanged } = useLeadState()
  const isBehind = useLatestLead()

  async function pay() {
    const leadId = await send()
    if (leadId) await onPay(leadId)
  }

  async function correct() {
    if (await send()) showResultToast('success', 'SUCCESS_UPDATE_PROFILE')
  }

  if (isPaid && !isChanged)
    return (
      <LuButton size={size} variant="outline" isDisabled>
        BTN_ALREADY_PAID
      </LuButton>
    )
  return (
    <LuButton size={size} isDisabled={!isReady} isLoading={isLoading || isBehind} onPress={isPaid ? correct : pay}>
      {isPaid ? 'BTN_UPDATE' : 'BTN_PAY_NOW'}
    </LuButton>
  )
}

import { useRef, useState } from 'react'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { type CreateLeadBody, leadsApi, useCreateLeadMutation, useUpdateLeadMutation } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { ApiToastMessages } from '@/core/store/ApiToastMessages'
import { useAppDispatch } from '@/core/store/createStore'
import {
  familyAtSchool,
  type LeadFormDraft,
  leadFormActions,
  leadFormSelectors,
  splitChildren,
} from '@/core/store/leadFormSlice'
import { written } from '@/core/texts/translate'
import { useSetParams } from '@/shell/router/useSetParams'
import { DiscardQuestion } from '@/ui/overlays/DiscardQuestion'
import { showResultToast } from '@/ui/overlays/toasts'
import { unfinishedPages } from './formNames'
import { onLatestLead } from './onLatestLead'
import { useNextRegistration } from './useNextRegistration'
import { useForgetTyped } from './useTypedPages'

/**
 * Sends the draft to the school: as a new lead, or as a change of the one that it has become. Hands out the id of the
 * lead, or nothing once it has been told what went wrong. It asks first if something typed on a page isn't part of the
 * draft yet. `dialogs` belongs somewhere on the page.
 */
export function useSendLead(action: 'submitLeadForm' | 'addChildren') {
  const person = useRef<RecaptchaHandle>(null)
  const dispatch = useAppDispatch()
  const setParams = useSetParams<{ leadId: string }>()
  const [createLead] = useCreateLeadMutation()
  const [updateLead] = useUpdateLeadMutation()
  const readLead = useReadAnew(leadsApi.endpoints.lead)
  const forgetTyped = useForgetTyped()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()
  const beginNext = useNextRegistration()
  const [question, setQuestion] = useState<{ pages: string[]; answer: (goesOn: boolean) => void }>()

  const readDraft = () => dispatch((_, getState) => leadFormSelectors.selectLeadForm(getState()))

  async function mayGo() {
    const draft = readDraft()
    const pages = unfinishedPages(draft)
    if (pages.length > 0) {
      const goesOn = await new Promise<boolean>(answer => setQuestion({ pages, answer }))
      setQuestion(undefined)
      if (!goesOn) return false
    }
    forgetTyped(...Object.keys(draft.typed ?? {}))
    return true
  }

  async function sendLead({
    public: isPublic,
    at_school: _,
    typed: __,
    is_known: ___,
    ...lead
  }: Partial<LeadFormDraft> & Pick<CreateLeadBody['lead'], 'public'>): Promise<string | undefined> {
    const { _id, ...facts } = lead
    if (!(await mayGo())) return undefined
    const sent = readDraft()
    const recaptcha_token = await captchaToken(person.current)
    if (!recaptcha_token) {
      showResultToast('error', ApiToastMessages[_id ? 'updateLead' : 'createLead']!.error!)
      return undefined
    }
    if (_id) {
      // A lead that has been paid takes no further child: that one gets a registration of its own.
      const { known, added } = splitChildren(sent)
      const isPaid = added.length > 0 && (await askWhetherPaid({ id: _id, scope: 'Lead' })).data?.completed
      const own = isPaid ? { ...lead, applicants_attributes: known } : lead
      const changed =
        sent.at_school &&
        (await latestOf(readLead({ leadId: _id }), latest => onLatestLead(own, familyAtSchool(sent), latest.lead)))
      const { data } = await updateLead({ leadId: _id, body: { lead: { ...(changed || own), recaptcha_token } } })
      // The school has it no longer. A token serves once: the new lead needs another.
      if (data && !data.id) return sendLead({ ...facts, public: isPublic })
      if (data && isPaid) {
        if (readDraft().creation_id === sent.creation_id) beginNext()
        showResultToast('info', 'The other places are paid. The new child has a registration of its own now.')
        return undefined
      }
      if (data) dispatch(leadFormActions.leadSent({ _id, sent }))
      return data?.id
    }
    const { data } = await createLead({ body: { lead: { ...facts, public: isPublic }, recaptcha_token } })
    if (!data) return undefined
    dispatch(leadFormActions.leadSent({ _id: data.id, sent }))
    setParams({ leadId: data.id })
    return data.id
  }

  const dialogs = (
    <>
      <Recaptcha ref={person} action={action} />
      {question && (
        <DiscardQuestion
          question="Send it without what was typed on a page that isn’t done?"
          about={written(question.pages.join('\n'))}
          onClose={() => question.answer(false)}
          onDiscard={() => question.answer(true)}
        />
      )}
    </>
  )
  return { sendLead, dialogs }
}

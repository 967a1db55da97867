import { useRef, useState } from 'react'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import { type CreateLeadBody, leadsApi, useCreateLeadMutation, useUpdateLeadMutation } from '@/core/api/leads'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { ApiToastMessages } from '@/core/store/ApiToastMessages'
import { useAppDispatch } from '@/core/store/createStore'
import { familyAtSchool, type LeadFormDraft, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { useSetParams } from '@/shell/router/useSetParams'
import { DiscardQuestion } from '@/ui/overlays/DiscardQuestion'
import { showResultToast } from '@/ui/overlays/toasts'
import { onLatestLead } from './onLatestLead'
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
  const [answer, setAnswer] = useState<(goesOn: boolean) => void>()

  async function mayGo(typed: object = {}) {
    const forms = Object.keys(typed)
    if (forms.length === 0) return true
    const goesOn = await new Promise<boolean>(answer => setAnswer(() => answer))
    setAnswer(undefined)
    if (goesOn) forgetTyped(...forms)
    return goesOn
  }

  async function sendLead({
    public: isPublic,
    at_school: _,
    typed,
    is_known: __,
    ...lead
  }: Partial<LeadFormDraft> & Pick<CreateLeadBody['lead'], 'public'>): Promise<string | undefined> {
    const { _id, ...facts } = lead
    if (!(await mayGo(typed))) return undefined
    const sent = dispatch((_, getState) => leadFormSelectors.selectLeadForm(getState()))
    const recaptcha_token = await captchaToken(person.current)
    if (!recaptcha_token) {
      showResultToast('error', ApiToastMessages[_id ? 'updateLead' : 'createLead']!.error!)
      return undefined
    }
    if (_id) {
      const changed =
        sent.at_school &&
        (await latestOf(readLead({ leadId: _id }), latest => onLatestLead(lead, familyAtSchool(sent), latest.lead)))
      const { data } = await updateLead({ leadId: _id, body: { lead: { ...(changed || lead), recaptcha_token } } })
      // The school has it no longer. A token serves once: the new lead needs another.
      if (data && !data.id) return sendLead({ ...facts, public: isPublic })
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
      {answer && (
        <DiscardQuestion
          question="Send it without what was typed on a page that isn’t done?"
          onClose={() => answer(false)}
          onDiscard={() => answer(true)}
        />
      )}
    </>
  )
  return { sendLead, dialogs }
}

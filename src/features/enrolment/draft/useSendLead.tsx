import { useRef, useState } from 'react'
import { isDenied } from '@/core/api/isRefused'
import { latestOf, useReadAnew } from '@/core/api/latestOf'
import {
  type CreateLeadBody,
  type LeadChild,
  leadsApi,
  useCreateLeadMutation,
  useUpdateLeadMutation,
} from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { captchaToken, type RecaptchaHandle } from '@/core/services/captcha'
import { Recaptcha } from '@/core/services/Recaptcha'
import { ApiToastMessages } from '@/core/store/ApiToastMessages'
import { useAppDispatch } from '@/core/store/createStore'
import {
  familyAtSchool,
  hasUnsent,
  type LeadFormDraft,
  leadFormActions,
  leadFormSelectors,
  nextLead,
  splitChildren,
} from '@/core/store/leadFormSlice'
import { written } from '@/core/texts/translate'
import { useSetParams } from '@/shell/router/useSetParams'
import { DiscardQuestion } from '@/ui/overlays/DiscardQuestion'
import { showResultToast } from '@/ui/overlays/toasts'
import { childForm, healthForm, unfinishedPages } from './formNames'
import { gradeChildren } from './leadFormStatus'
import { onLatestLead } from './onLatestLead'
import { useForgetTyped } from './useTypedPages'

/** Without what only this device knows of it. */
const withoutNotes = ({
  at_school: _,
  typed: __,
  is_known: ___,
  next_id: ____,
  ...draft
}: LeadFormDraft): LeadFormDraft => draft

/**
 * Sends the draft to the school: as a new lead, or as a change of the one that it has become. Hands out the id of the
 * lead, or nothing once it has been told what went wrong. It asks first if something typed on a page isn't part of the
 * draft yet. `dialogs` belongs somewhere on the page.
 */
export function useSendLead(
  action: 'submitLeadForm' | 'addChildren',
  /** What the school gets of a draft. Only a new lead tells whether it is `public`. */
  leadOf: (draft: LeadFormDraft) => CreateLeadBody['lead'],
) {
  const person = useRef<RecaptchaHandle>(null)
  const dispatch = useAppDispatch()
  const setParams = useSetParams<{ leadId: string }>()
  const [createLead] = useCreateLeadMutation()
  const [updateLead] = useUpdateLeadMutation()
  const readLead = useReadAnew(leadsApi.endpoints.lead)
  const forgetTyped = useForgetTyped()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()
  const [question, setQuestion] = useState<{ pages: string[]; answer: (goesOn: boolean) => void }>()

  async function sendLead(): Promise<string | undefined> {
    const draft = dispatch((_, getState) => leadFormSelectors.selectLeadForm(getState()))
    const { _id } = draft
    const { known, added } = splitChildren(draft)
    const isPaid = _id && added.length > 0 && (await askWhetherPaid({ id: _id, scope: 'Lead' })).data?.completed
    if (!isPaid) return (await mayGo(draft)) ? send(draft) : undefined

    // It takes corrections, but no further child: that one gets a registration of its own, once it is complete.
    const paid = { ...draft, applicants_attributes: known }
    if (gradeChildren(added) !== 'complete') return (await mayGo(paid, added)) ? send(paid) : undefined
    if (!(await mayGo(draft)) || (hasUnsent(paid) && !(await send(paid)))) return undefined
    const sent = nextLead(draft)
    // Whatever becomes of its first child before the next press, it is the same lead.
    dispatch(leadFormActions.upsertLeadForm({ next_id: sent.creation_id }))
    const nextId = await create(sent)
    if (!nextId) return undefined
    dispatch(leadFormActions.nextLeadSent({ paid: _id, _id: nextId, sent }))
    setParams({ leadId: nextId })
    showResultToast('info', 'The other places are paid. The new child has a registration of its own now.')
    return nextId
  }

  /** Whether nothing typed about these people would be left out, or may be. What is typed about `others` waits on. */
  async function mayGo(draft: LeadFormDraft, others: LeadChild[] = []) {
    const pages = unfinishedPages(draft)
    if (pages.length > 0) {
      const goesOn = await new Promise<boolean>(answer => setQuestion({ pages, answer }))
      setQuestion(undefined)
      if (!goesOn) return false
    }
    const waiting = others.flatMap(child => [childForm(child), healthForm(child)])
    forgetTyped(...Object.keys(draft.typed ?? {}).filter(form => !waiting.includes(form)))
    return true
  }

  async function send(sent: LeadFormDraft) {
    const answer = sent._id ? await update(sent, sent._id) : {}
    if (!answer) return undefined
    // The school may have it no longer.
    const _id = answer.id ?? (await create(sent))
    if (!_id) return undefined
    dispatch(leadFormActions.leadSent({ _id, sent }))
    if (_id !== sent._id) setParams({ leadId: _id })
    return _id
  }

  async function update(sent: LeadFormDraft, leadId: string) {
    const recaptcha_token = await askToken('updateLead')
    if (!recaptcha_token) return undefined
    const { public: _, ...own } = leadOf(withoutNotes(sent))
    const changed =
      sent.at_school &&
      (await latestOf(readLead({ leadId }), latest => onLatestLead(own, familyAtSchool(sent), latest.lead)))
    const { data } = await updateLead({ leadId, body: { lead: { ...(changed || own), recaptcha_token } } })
    return data
  }

  async function create(sent: LeadFormDraft) {
    const recaptcha_token = await askToken('createLead')
    if (!recaptcha_token) return undefined
    const { _id, ...lead } = leadOf(withoutNotes(sent))
    const { data, error } = await createLead({ body: { lead, recaptcha_token } })
    if (isDenied(error)) dispatch(leadFormActions.nextLeadDenied(sent.creation_id))
    return data?.id
  }

  /** A token serves once. */
  async function askToken(write: 'createLead' | 'updateLead') {
    const token = await captchaToken(person.current)
    if (!token) showResultToast('error', ApiToastMessages[write]!.error!)
    return token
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

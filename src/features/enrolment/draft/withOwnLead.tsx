import { skipToken } from '@reduxjs/toolkit/query'
import { useLocalSearchParams } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Notice } from '@/shell/pages/Notice'
import { isOfAnother, ownPage } from '@/shell/router/ownPages'
import { PageTitle } from '@/shell/router/PageTitle'
import { useAddress } from '@/shell/router/stack'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
import { FormStorageContext } from '@/ui/entries/formStorage'
import { showResultToast } from '@/ui/overlays/toasts'
import { BegunQuestion } from '../parts/BegunQuestion'
import { formAt, type Shown } from './formAt'
import { useFormAddress } from './useFormAddress'
import { useLatestLead } from './useLatestLead'
import { usePerson } from './usePerson'
import { useStrangeDraft } from './useStrangeDraft'
import { useTypedPages } from './useTypedPages'

/**
 * A page of the registration form. It opens once the draft belongs to the lead that its address names: what is typed into
 * one family's form never reaches the lead of another. Whatever is typed there is stored with the draft.
 */
export const withOwnLead =
  <Props extends object>(Page: ComponentType<Props>) =>
  (props: Props) => (
    <OwnLead>
      <Page {...props} />
    </OwnLead>
  )

function OwnLead({ children }: { children: ReactNode }) {
  useLatestLead()
  const dispatch = useAppDispatch()
  const setParams = useSetParams<Params>()
  const { ofNobody } = useFormAddress()
  const typedPages = useTypedPages()
  const { leadId = '', init = '' } = useLocalSearchParams<{ leadId?: string; init?: string }>()
  const { isLeft, takeUp } = useLeftByAnother(leadId)
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { isStrange, claim } = useStrangeDraft(isLeft ? undefined : leadId)
  const { isInternalUser } = useUserAuthority()
  const [opened, setOpened] = useState<string>()

  const known = { leadId, isNew: init !== '', opened, isLeft, isStrange, isStaff: isInternalUser, draft }
  // The school is asked for what the rest doesn't decide.
  const leadRead = useLeadQuery(formAt(known) === 'ask for the lead' ? { leadId } : skipToken)
  const lead = leadRead.currentData?.lead
  const isPaid = useIsPaid(formAt({ ...known, lead }) === 'ask whether it is paid' ? draft._id : undefined)
  const shown = formAt({ ...known, lead, isPaid })
  if (shown === 'page' && leadId !== opened) setOpened(leadId)

  const beginAnew = () => dispatch(leadFormActions.reset())
  function goOn() {
    claim()
    setParams({ ...ofNobody, init: undefined })
  }
  function takeOver() {
    dispatch(leadFormActions.updateLeadForm(lead!))
    setParams({ init: undefined })
    setOpened(leadId)
  }

  const act = useEffectEvent((step: Shown) => {
    if (step === 'take over the lead') takeOver()
    if (step === 'name the lead of the draft') setParams({ leadId: draft._id })
    if (step !== 'begin anew') return
    beginAnew()
    setParams({ init: undefined })
    if (isPaid && !isInternalUser) showResultToast('success', 'SUCCESS_SUBMIT_REGISTRATION_FORM')
  })
  useEffect(() => act(shown), [shown])

  switch (shown) {
    case 'page':
      return <FormStorageContext value={typedPages}>{children}</FormStorageContext>
    case 'left by another':
      return <LeftNotice onTakeUp={takeUp} />
    case 'go on or begin anew?':
      return <BegunQuestion form="registration" onGoOn={goOn} other="Begin Anew" onOther={beginAnew} />
    case 'go on or open the other one?':
      return <BegunQuestion form="registration" onGoOn={goOn} other="Open the Other One" onOther={takeOver} />
    default:
      return leadRead.isError && !lead ? <ErrorPanel retry={leadRead.refetch} /> : <Loader />
  }
}

/** Whether the lead has been paid, as the school says now; nothing until it has answered. Without an id nobody asks. */
function useIsPaid(id: string | undefined) {
  const [ask] = useLazyPaymentStatusQuery()
  const [answer, setAnswer] = useState<{ id: string; isPaid: boolean }>()
  useEffect(() => {
    if (!id) return
    let isAsked = true
    void ask({ id, scope: 'Lead' }).then(({ data }) => isAsked && setAnswer({ id, isPaid: data?.completed ?? false }))
    return () => {
      isAsked = false
      setAnswer(undefined)
    }
  }, [ask, id])
  // It may still be that about another lead.
  return answer?.id === id ? answer?.isPaid : undefined
}

type Params = { init?: undefined; leadId?: string }

/**
 * Whether somebody else had this page open, and has signed out or in since, in another window. Whoever sits before it may
 * not be the person who is signed in by now, and is told so before anything shows. Before it is taken up, its address
 * forgets whose form it was.
 */
function useLeftByAnother(leadId: string) {
  const person = usePerson()
  const address = useAddress()
  const { ofNobody } = useFormAddress()
  const setParams = useSetParams<Params>()
  // Each person finds the page built anew.
  const [isLeft, setLeft] = useState(() => isOfAnother(person))
  const [isTakenUp, setTakenUp] = useState(false)
  if (isLeft && isTakenUp && !leadId) setLeft(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each address is a page of its own
  useEffect(() => (isLeft ? undefined : ownPage(person)), [isLeft, person, address])
  return {
    isLeft,
    takeUp() {
      setParams(ofNobody)
      setTakenUp(true)
    },
  }
}

/** It shows neither what the last person has entered nor what the next one has. */
const LeftNotice = ({ onTakeUp }: { onTakeUp: () => void }) => (
  <>
    <PageTitle>LABEL_REGISTRATION_FORM</PageTitle>
    <Notice
      title="Somebody else had this page open"
      picture={<RegistrationFormSvg />}
      hint="Whoever is here now goes on with their own registration."
    >
      <LuButton onPress={onTakeUp}>Go On</LuButton>
    </Notice>
  </>
)

import { useLocalSearchParams, useRoute } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { hasUnsent, isUnsaved, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { FormStorageContext } from '@/ui/overlays/formStorage'
import { showResultToast } from '@/ui/overlays/toasts'
import { BegunQuestion } from '../parts/BegunQuestion'
import { useFormAddress } from './useFormAddress'
import { useLatestLead } from './useLatestLead'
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
  const isLeft = useLeftByAnother()
  const { ofNobody } = useFormAddress()
  const typedPages = useTypedPages()
  const { leadId = '', init = '' } = useLocalSearchParams<{ leadId?: string; init?: string }>()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const draftId = draft._id ?? ''
  const { isStrange, claim } = useStrangeDraft(leadId)
  // Once it is open, the page stays so: a draft that was sent and emptied isn't filled again.
  const [opened, setOpened] = useState<string>()
  const isAsked = !leadId && (init ? isUnsaved(draft) : isStrange)
  const isOpen = !isAsked && !init && (leadId === opened || leadId === draftId)
  if (isOpen && !isLeft && leadId !== opened) setOpened(leadId)

  function goOn() {
    claim()
    setParams({ ...ofNobody, init: undefined })
  }

  if (isLeft) return <Loader />
  if (isAsked)
    return (
      <BegunQuestion
        form="registration"
        onGoOn={goOn}
        other="Begin Anew"
        onOther={() => dispatch(leadFormActions.reset())}
      />
    )
  if (isOpen) return <FormStorageContext value={typedPages}>{children}</FormStorageContext>
  return leadId ? (
    <StoredLead
      key={leadId + init}
      leadId={leadId}
      isNew={init !== ''}
      onGoOn={goOn}
      onOpen={() => setOpened(leadId)}
    />
  ) : (
    <OwnDraft key={init} isNew={init !== ''} draftId={draftId} />
  )
}

type Params = { init?: undefined; leadId?: string }

/** Who has opened each page, by the key of its route. */
const openers = new Map<string, string>()

/**
 * Whether somebody else had this page open, and has signed out or in since, perhaps in another window. Its address then
 * forgets whose form it was, and the next person goes on with their own.
 */
function useLeftByAnother() {
  const { key } = useRoute()
  const { currentUser } = useUserAuthority()
  const { ofNobody } = useFormAddress()
  const setParams = useSetParams<Params>()
  const person = currentUser?._id ?? 'visitor'
  const [isLeft, setLeft] = useState(() => (openers.get(key) ?? person) !== person)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each person finds the page built anew
  useEffect(() => {
    openers.set(key, person)
    if (!isLeft) return
    setParams(ofNobody)
    setLeft(false)
  }, [])
  return isLeft
}

type StoredLeadProps = { leadId: string; isNew: boolean; onGoOn: () => void; onOpen: () => void }

/** Takes over a lead of the school, in place of the draft. It asks first if something of that would be lost. */
function StoredLead({ leadId, isNew, onGoOn, onOpen }: StoredLeadProps) {
  const dispatch = useAppDispatch()
  const setParams = useSetParams<Params>()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { isInternalUser } = useUserAuthority()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()
  const { currentData, isError, refetch } = useLeadQuery({ leadId })
  const lead = currentData?.lead
  const [isAsked, setAsked] = useState(false)

  function takeOver() {
    dispatch(leadFormActions.updateLeadForm(lead!))
    setParams({ init: undefined })
    onOpen()
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it has arrived
  useEffect(() => {
    if (!lead) return
    let isHere = true
    const open = async () => {
      if (!isUnsaved(draft)) return takeOver()
      // Pages of a lead that is done stay behind in the browser: on the way back through them nobody loses the next one.
      const isPast = !isNew && !isInternalUser
      const isDone = isPast && (await askWhetherPaid({ id: leadId, scope: 'Lead' })).data?.completed
      if (!isHere) return
      if (isDone) setParams({ leadId: undefined })
      else setAsked(true)
    }
    void open()
    return () => {
      isHere = false
    }
  }, [lead])
  if (isAsked)
    return <BegunQuestion form="registration" onGoOn={onGoOn} other="Open the Other One" onOther={takeOver} />
  return isError && !lead ? <ErrorPanel retry={refetch} /> : <Loader />
}

/** Begins anew, or goes on with the lead that the draft has become. One that has been paid is done, and needs no form. */
function OwnDraft({ isNew, draftId }: { isNew: boolean; draftId: string }) {
  const dispatch = useAppDispatch()
  const isChanged = hasUnsent(useAppSelector(leadFormSelectors.selectLeadForm))
  const setParams = useSetParams<Params>()
  const { isInternalUser } = useUserAuthority()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is opened
  useEffect(() => {
    let isHere = true
    async function open() {
      // Corrections that the school hasn't got yet are still to be sent.
      const isPaid = !isNew && !isChanged && (await askWhetherPaid({ id: draftId, scope: 'Lead' })).data?.completed
      if (!isHere) return
      if (isNew || isPaid) dispatch(leadFormActions.reset())
      if (isNew) setParams({ init: undefined })
      else if (!isPaid) setParams({ leadId: draftId })
      else if (!isInternalUser) showResultToast('success', 'SUCCESS_SUBMIT_REGISTRATION_FORM')
    }
    void open()
    return () => {
      isHere = false
    }
  }, [])
  return <Loader />
}

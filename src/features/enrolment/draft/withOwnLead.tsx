import { useLocalSearchParams, useRoute } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { tabStorage } from '@/core/services/tabStorage'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { hasUnsent, isUnsaved, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { RegistrationFormSvg } from '@/illustrations/RegistrationFormSvg'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { Notice } from '@/shell/pages/Notice'
import { PageTitle } from '@/shell/router/PageTitle'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { LuButton } from '@/ui/basics/LuButton'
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
  const { isLeft, takeUp } = useLeftByAnother()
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

  if (isLeft) return <LeftNotice onTakeUp={takeUp} />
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
/** Of whoever had a page open in this tab that nobody has taken up since, also when it is loaded again. */
const leftKey = 'registration left by'

/**
 * Whether somebody else had this page open, and has signed out or in since, in another window. Whoever sits before it may
 * not be the person who is signed in by now, and is told so before anything shows. Taken up, its address forgets whose
 * form it was.
 */
function useLeftByAnother() {
  const { key } = useRoute()
  const { currentUser } = useUserAuthority()
  const { ofNobody } = useFormAddress()
  const setParams = useSetParams<Params>()
  const person = currentUser?._id ?? 'visitor'
  // Each person finds the page built anew.
  const [opener, setOpener] = useState(() => openers.get(key) || tabStorage.getItem(leftKey) || person)
  const isLeft = opener !== person

  useEffect(() => {
    openers.set(key, opener)
    tabStorage.setItem(leftKey, isLeft ? opener : '')
  }, [key, opener, isLeft])
  return {
    isLeft,
    takeUp() {
      setParams(ofNobody)
      setOpener(person)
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
      hint="What they have entered waits for them. Whoever is here now goes on with their own registration."
    >
      <LuButton onPress={onTakeUp}>Go On</LuButton>
    </Notice>
  </>
)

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

import { useLocalSearchParams, useRoute } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { hasUnsent, type LeadFormDraft, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useSetParams } from '@/shell/router/useSetParams'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { showResultToast } from '@/ui/overlays/toasts'
import { useLatestLead } from './useLatestLead'

/**
 * A page of the registration form. It opens once the draft belongs to the lead that its address names: what is typed into
 * one family's form never reaches the lead of another.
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
  const isLeft = useLeftByAnother()
  const { leadId = '', init = '' } = useLocalSearchParams<{ leadId?: string; init?: string }>()
  const { _id: draftId = '' } = useAppSelector(leadFormSelectors.selectLeadForm)
  // Once it is open, the page stays so: a draft that was sent and emptied isn't filled again.
  const [opened, setOpened] = useState<string>()
  const isOpen = !init && (leadId === opened || leadId === draftId)
  if (isOpen && !isLeft && leadId !== opened) setOpened(leadId)

  if (isLeft) return <Loader />
  if (isOpen) return children
  return leadId ? (
    <StoredLead key={leadId + init} leadId={leadId} isNew={init !== ''} onOpen={() => setOpened(leadId)} />
  ) : (
    <OwnDraft key={init} isNew={init !== ''} draftId={draftId} />
  )
}

type Params = { init?: undefined; leadId?: string; existing_user?: undefined; userId?: undefined }

/** Who has opened each page, by the key of its route. */
const openers = new Map<string, string>()

/**
 * Whether somebody else had this page open, and has signed out or in since, perhaps in another window. Its address then
 * forgets whose form it was, and the next person goes on with their own.
 */
function useLeftByAnother() {
  const { key } = useRoute()
  const { currentUser } = useUserAuthority()
  const setParams = useSetParams<Params>()
  const person = currentUser?._id ?? 'visitor'
  const [isLeft, setLeft] = useState(() => (openers.get(key) ?? person) !== person)

  // biome-ignore lint/correctness/useExhaustiveDependencies: each person finds the page built anew
  useEffect(() => {
    openers.set(key, person)
    if (!isLeft) return
    setParams({ leadId: undefined, existing_user: undefined, userId: undefined })
    setLeft(false)
  }, [])
  return isLeft
}

/** Whether something has been typed that the school has never got. */
const isUnsent = ({ _id, parents, applicants_attributes }: LeadFormDraft) =>
  !_id && (applicants_attributes.length > 0 || parents.some(({ basic_profile }) => basic_profile.first_name))

/** Takes over a lead of the school, in place of whatever the draft was. */
function StoredLead({ leadId, isNew, onOpen }: { leadId: string; isNew: boolean; onOpen: () => void }) {
  const dispatch = useAppDispatch()
  const setParams = useSetParams<Params>()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { isInternalUser } = useUserAuthority()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()
  const { currentData, isError, refetch } = useLeadQuery({ leadId })
  const lead = currentData?.lead

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it has arrived
  useEffect(() => {
    if (!lead) return
    let isHere = true
    const open = async () => {
      // Pages of a lead that is done stay behind in the browser: on the way back through them nobody loses the next one.
      const isRisky = !isNew && !isInternalUser && isUnsent(draft)
      const isDone = isRisky && (await askWhetherPaid({ id: leadId, scope: 'Lead' })).data?.completed
      if (!isHere) return
      if (isDone) return setParams({ leadId: undefined })
      dispatch(leadFormActions.updateLeadForm(lead))
      setParams({ init: undefined })
      onOpen()
    }
    void open()
    return () => {
      isHere = false
    }
  }, [lead])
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

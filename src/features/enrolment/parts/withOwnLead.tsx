import { useLocalSearchParams, useNavigation } from 'expo-router'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useLazyPaymentStatusQuery } from '@/core/api/payments'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import { ErrorPanel } from '@/shell/pages/ErrorPanel'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { Loader } from '@/ui/basics/Loader'
import { showResultToast } from '@/ui/overlays/toasts'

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
  const { leadId = '', init = '' } = useLocalSearchParams<{ leadId?: string; init?: string }>()
  const { _id: draftId = '' } = useAppSelector(leadFormSelectors.selectLeadForm)
  // Once it is open, the page stays so: a draft that was sent and emptied isn't filled again.
  const [opened, setOpened] = useState<string>()
  const isOpen = !init && (leadId === opened || leadId === draftId)
  if (isOpen && leadId !== opened) setOpened(leadId)

  if (isOpen) return children
  return leadId ? (
    <StoredLead key={leadId + init} leadId={leadId} onOpen={() => setOpened(leadId)} />
  ) : (
    <OwnDraft key={init} isNew={init !== ''} draftId={draftId} />
  )
}

const useSetParams = () => {
  const navigation = useNavigation<{ setParams: (params: { init?: undefined; leadId?: string }) => void }>()
  return navigation.setParams
}

/** Takes over a lead of the school, in place of whatever the draft was. */
function StoredLead({ leadId, onOpen }: { leadId: string; onOpen: () => void }) {
  const dispatch = useAppDispatch()
  const setParams = useSetParams()
  const { currentData, isError, refetch } = useLeadQuery({ leadId })
  const lead = currentData?.lead

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when it has arrived
  useEffect(() => {
    if (!lead) return
    dispatch(leadFormActions.updateLeadForm(lead))
    setParams({ init: undefined })
    onOpen()
  }, [lead])
  return isError && !lead ? <ErrorPanel retry={refetch} /> : <Loader />
}

/** Begins anew, or goes on with the lead that the draft has become. One that has been paid is done, and needs no form. */
function OwnDraft({ isNew, draftId }: { isNew: boolean; draftId: string }) {
  const dispatch = useAppDispatch()
  const setParams = useSetParams()
  const { isInternalUser } = useUserAuthority()
  const [askWhetherPaid] = useLazyPaymentStatusQuery()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the page is opened
  useEffect(() => {
    let isHere = true
    async function open() {
      const isPaid = !isNew && (await askWhetherPaid({ id: draftId, scope: 'Lead' })).data?.completed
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

import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions } from '@/core/store/leadFormSlice'
import { useSetParams } from '@/shell/router/useSetParams'
import { usePerson } from './usePerson'
import { claimDraft } from './useStrangeDraft'

/** Begins the next registration of a family, in place of the one that it has paid for. */
export function useNextRegistration() {
  const dispatch = useAppDispatch()
  const person = usePerson()
  const setParams = useSetParams<{ leadId: undefined }>()
  return () => {
    const { payload: creationId } = dispatch(leadFormActions.beginNext())
    // Nobody needs to be asked whose it is.
    claimDraft(creationId, person)
    setParams({ leadId: undefined })
  }
}

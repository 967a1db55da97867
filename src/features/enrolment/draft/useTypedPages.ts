import { useMemo } from 'react'
import { useAppDispatch } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'
import type { FormStorage } from '@/ui/entries/formStorage'
import { forgetForm } from '@/ui/entries/keptForms'
import { useDraft } from './useDraft'

/** Beside the draft lies what is typed on its pages, until they are done: a phone drops a page whenever it likes. */
export function useTypedPages(): FormStorage {
  const dispatch = useAppDispatch()
  const { creation_id } = useDraft()
  return useMemo(
    () => ({
      read: form => dispatch((_, getState) => leadFormSelectors.selectLeadForm(getState()).typed?.[form]),
      write: (form, text) => void dispatch(leadFormActions.keepTyped({ creation_id, form, text })),
    }),
    [dispatch, creation_id],
  )
}

/** Forgets what was typed about somebody who has been deleted. */
export function useForgetTyped() {
  const { write } = useTypedPages()
  return (...forms: string[]) => {
    for (const form of forms) {
      forgetForm(form)
      write(form)
    }
  }
}

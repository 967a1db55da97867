import { skipToken } from '@reduxjs/toolkit/query'
import { useEffect } from 'react'
import { useLeadQuery } from '@/core/api/leads'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { hasUnsent, leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'

/**
 * Brings into the draft what has been changed on another device since this one was here, else the next press would write
 * the old over the new. Whatever was changed here stays. Says whether the answer is still on its way.
 */
export function useLatestLead() {
  const dispatch = useAppDispatch()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const leadId = draft._id && !hasUnsent(draft) ? draft._id : undefined
  const { currentData, isFetching } = useLeadQuery(leadId ? { leadId } : skipToken, { refetchOnFocus: true })
  const lead = currentData?.lead

  useEffect(() => {
    if (!lead) return
    dispatch((_, getState) => {
      const now = leadFormSelectors.selectLeadForm(getState())
      if (now._id === lead._id && !hasUnsent(now)) dispatch(leadFormActions.updateLeadForm(lead))
    })
  }, [dispatch, lead])
  return isFetching
}

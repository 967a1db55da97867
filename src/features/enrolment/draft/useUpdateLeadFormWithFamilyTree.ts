import { skipToken } from '@reduxjs/toolkit/query'
import { useEffect, useState } from 'react'
import { familyPart } from '@/core/api/familyLead'
import { useFamilyTreeQuery } from '@/core/api/users'
import { useAppDispatch, useAppSelector } from '@/core/store/createStore'
import { leadFormActions, leadFormSelectors } from '@/core/store/leadFormSlice'

/**
 * Copies a family that the school knows into the draft, so that only its children are still to be added: with each answer
 * of the school, and into each new draft. Without a person nothing happens.
 */
export function useUpdateLeadFormWithFamilyTree(userId: string | undefined) {
  const dispatch = useAppDispatch()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm).creation_id
  const { currentData: family, isError, refetch } = useFamilyTreeQuery(userId ? { userId } : skipToken)
  const [filled, setFilled] = useState<string>()

  useEffect(() => {
    if (!family) return
    dispatch(leadFormActions.upsertLeadForm(familyPart(family.family_members)))
    setFilled(draft)
  }, [dispatch, family, draft])

  return { isFilled: family !== undefined && filled === draft, isError: isError && !family, refetch }
}

import { useAppSelector } from '@/core/store/createStore'
import { type LeadFormDraft, leadFormSelectors } from '@/core/store/leadFormSlice'

const isSameButTyped = (one: LeadFormDraft, other: LeadFormDraft) =>
  (Object.keys({ ...one, ...other }) as (keyof LeadFormDraft)[]).every(
    part => part === 'typed' || one[part] === other[part],
  )

/** The draft, for pages on which people type: what lies beside it has none of them drawn anew with each key. */
export const useDraft = () => useAppSelector(leadFormSelectors.selectLeadForm, isSameButTyped)

import { useEffect, useState } from 'react'
import { tabStorage } from '@/core/services/tabStorage'
import { useAppSelector } from '@/core/store/createStore'
import { isBegun, leadFormSelectors } from '@/core/store/leadFormSlice'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { usePerson } from './usePerson'

/** Notes who works on a draft in this tab. */
const keyOf = (draft: string) => `registration ${draft}`
export const claimDraft = (draft: string, person: string) => tabStorage.setItem(keyOf(draft), person)

/**
 * Whether the draft may be that of an earlier visitor, or of another family at the office's desk: a new tab or start of
 * the app can't tell. Parents have their own. It is the right one by the link to its lead, or once somebody has said so.
 */
export function useStrangeDraft(leadId?: string) {
  const { isAuthenticated, isInternalUser } = useUserAuthority()
  const person = usePerson()
  const isShared = isAuthenticated === false || isInternalUser
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { _id, creation_id } = draft
  const [claimed, claim] = useState<string>()
  const isOwn =
    tabStorage.getItem(keyOf(creation_id)) === person ||
    creation_id === claimed ||
    (_id !== undefined && _id === leadId)
  const isStrange = isShared && !isOwn && isBegun(draft)

  useEffect(() => {
    if (isShared && !isStrange) claimDraft(creation_id, person)
  }, [isShared, isStrange, creation_id, person])
  return { isStrange, claim: () => claim(creation_id) }
}

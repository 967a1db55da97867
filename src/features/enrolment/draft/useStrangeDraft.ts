import { useEffect, useState } from 'react'
import { tabStorage } from '@/core/services/tabStorage'
import { useAppSelector } from '@/core/store/createStore'
import { isBegun, leadFormSelectors } from '@/core/store/leadFormSlice'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

/** Of the draft on which a visitor works in this tab. */
const key = 'registration'

/**
 * Whether the draft may be that of an earlier visitor: without an account, a new tab or start of the app can't tell. It
 * is one's own by the link to its lead, or once somebody has said so.
 */
export function useStrangeDraft(leadId?: string) {
  const { isAuthenticated } = useUserAuthority()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { _id, creation_id } = draft
  const [claimed, claim] = useState<string>()
  const isOwn =
    creation_id === tabStorage.getItem(key) || creation_id === claimed || (_id !== undefined && _id === leadId)
  const isStrange = isAuthenticated === false && !isOwn && isBegun(draft)

  useEffect(() => {
    if (isAuthenticated === false && !isStrange) tabStorage.setItem(key, creation_id)
  }, [isAuthenticated, isStrange, creation_id])
  return { isStrange, claim: () => claim(creation_id) }
}

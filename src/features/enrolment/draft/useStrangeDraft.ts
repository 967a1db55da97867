import { useEffect, useState } from 'react'
import { useAppSelector } from '@/core/store/createStore'
import { isBegun, leadFormSelectors } from '@/core/store/leadFormSlice'
import { useUserAuthority } from '@/shell/session/useUserAuthority'

const key = 'registration'

/** The draft on which a visitor works here. Browsers remember it for the tab, also when the page is loaded again. */
let own: string | null = null
try {
  own = globalThis.sessionStorage?.getItem(key) ?? null
} catch {
  // Some people let no page store anything.
}

function makeOwn(draft: string) {
  own = draft
  try {
    globalThis.sessionStorage?.setItem(key, draft)
  } catch {}
}

/**
 * Whether the draft may be that of an earlier visitor: without an account, a new tab or start of the app can't tell. It
 * is one's own by the link to its lead, or once somebody has said so.
 */
export function useStrangeDraft(leadId?: string) {
  const { isAuthenticated } = useUserAuthority()
  const draft = useAppSelector(leadFormSelectors.selectLeadForm)
  const { _id, creation_id } = draft
  const [claimed, claim] = useState<string>()
  const isOwn = creation_id === own || creation_id === claimed || (_id !== undefined && _id === leadId)
  const isStrange = isAuthenticated === false && !isOwn && isBegun(draft)

  useEffect(() => {
    if (isAuthenticated === false && !isStrange) makeOwn(creation_id)
  }, [isAuthenticated, isStrange, creation_id])
  return { isStrange, claim: () => claim(creation_id) }
}

import type { StoredLead } from '@/core/api/leads'
import { isUnsaved, type LeadFormDraft } from '@/core/store/leadFormSlice'

/** What decides whose registration a page of the form shows. */
export type Known = {
  /** The lead that the address names. */
  leadId: string
  /** Whether the address asks for a new form, or for its lead as the school has it. */
  isNew: boolean
  /** With which lead the page has been open last. It stays so: a draft that was sent and emptied isn't filled again. */
  opened?: string
  /** Whether somebody else had the page open. */
  isLeft: boolean
  /** Whether the draft may be that of an earlier visitor, or of another family at the office's desk. */
  isStrange: boolean
  isStaff: boolean
  draft: LeadFormDraft
  /** The lead of the address, once the school has sent it. */
  lead?: StoredLead
  /** Whether the draft’s lead is paid; nothing until the school has said so. */
  isPaid?: boolean
}

export type Shown =
  | 'page'
  | 'left by another'
  | 'go on or begin anew?'
  | 'go on or open the other one?'
  // What follows happens while people wait.
  | 'ask for the lead'
  | 'ask whether it is paid'
  | 'take over the lead'
  | 'begin anew'
  | 'name the lead of the draft'

const emailsOf = ({ parents = [] }: StoredLead) => parents.flatMap(({ basic_profile }) => basic_profile.email || [])

const isSameFamily = (one: StoredLead, other: StoredLead) =>
  emailsOf(one).some(email => emailsOf(other).includes(email))

/**
 * What stands in place of a page of the registration form, until the draft belongs to the lead in its address: what is
 * typed into one family's form never reaches the lead of another, and none that is begun goes without a question.
 */
export function formAt({ leadId, isNew, opened, isLeft, isStrange, isStaff, draft, lead, isPaid }: Known): Shown {
  const draftId = draft._id ?? ''
  if (isLeft) return 'left by another'
  if (!leadId && (isNew ? isUnsaved(draft) : isStrange)) return 'go on or begin anew?'
  if (!isNew && (leadId === opened || leadId === draftId)) return 'page'

  if (!leadId) {
    if (isNew) return 'begin anew'
    // Corrections that the school hasn't got yet are still to be sent.
    if (isUnsaved(draft)) return 'name the lead of the draft'
    if (isPaid === undefined) return 'ask whether it is paid'
    // One that has been paid is done, and needs no form.
    return isPaid ? 'begin anew' : 'name the lead of the draft'
  }

  if (!lead) return 'ask for the lead'
  if (isUnsaved(draft)) return 'go on or open the other one?'
  // A family may have paid for some of its children, and be about to pay for the next: only the device knows the way there.
  if (isNew || isStaff || !draftId || !isSameFamily(draft, lead)) return 'take over the lead'
  if (isPaid === undefined) return 'ask whether it is paid'
  return isPaid ? 'take over the lead' : 'go on or open the other one?'
}

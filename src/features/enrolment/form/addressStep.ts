import type { Address } from '@/core/api/tenant'
import type { LeadFormDraft } from '@/core/store/leadFormSlice'
import { parentEmails } from './parentEmails'

/** The last page about the parents, as it is filled in. */
export type AddressStep = Address & {
  /** Of the parent who pays. */
  invoice_email?: string
  toc_accepted?: boolean
}

/** With what the address step begins: what is known of the family. The word that all is true is given anew each time. */
export function openAddressStep({ parents, invoice_email_index }: LeadFormDraft): AddressStep {
  const address = parents[0]?.basic_profile.addresses[0]
  const emails = parentEmails(parents)
  const chosen = invoice_email_index !== undefined && parents[invoice_email_index]?.basic_profile.email
  return {
    ...address,
    country: address?.country || 'Switzerland',
    invoice_email: chosen || (emails.length === 1 ? emails[0] : ''),
    toc_accepted: false,
  }
}

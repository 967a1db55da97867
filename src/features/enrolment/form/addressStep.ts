import type { AddressStep, LeadFormDraft } from '@/core/store/leadFormSlice'
import { parentEmails } from './parentEmails'

/** With what the address step begins: as it was left, else with what is known of the family. */
export function openAddressStep(draft: LeadFormDraft): AddressStep {
  const { parents, invoice_email_index, address_step } = draft
  const emails = parentEmails(parents)
  const chosen = address_step
    ? address_step.invoice_email
    : invoice_email_index !== undefined && parents[invoice_email_index]?.basic_profile.email
  const address = address_step ?? { ...parents[0]?.basic_profile.addresses[0], toc_accepted: false }
  return {
    ...address,
    country: address.country || 'Switzerland',
    // The parents may have got other addresses since.
    invoice_email: emails.find(email => email === chosen) ?? (emails.length === 1 ? emails[0] : ''),
  }
}

import type { LeadParent } from '@/core/api/leads'

/** By these a family names who has custody and who receives the invoices. */
export const parentEmails = (parents: LeadParent[]) => parents.flatMap(({ basic_profile }) => basic_profile.email || [])

import { leadsApi } from '@/core/api/leads'
import { useUnchanged } from '@/ui/forms/useUnchanged'

/** Tells whether the school still charges for as many children as the page says: the office may have added one. */
export function useSameFee() {
  const isSame = useUnchanged(
    leadsApi.endpoints.lead,
    'Lead',
    ({ lead }) => lead.applicants_attributes?.length,
    'The registration has changed meanwhile. Please look at the new fee.',
  )
  return (leadId: string, children: unknown[]) => isSame({ leadId }, children.length)
}

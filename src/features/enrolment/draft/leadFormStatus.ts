import { useMemo } from 'react'
import type { LeadChild, LeadParent, LeadPickup } from '@/core/api/leads'
import { useAppSelector } from '@/core/store/createStore'
import { leadFormSelectors } from '@/core/store/leadFormSlice'

export type SectionStatus = 'empty' | 'incomplete' | 'complete'

/** A child is done with its care: without dates, languages and the like nobody gets that far. */
export function gradeChildren(children: LeadChild[]): SectionStatus {
  if (children.length === 0) return 'empty'
  const isPlanned = ({ preferred_plans: { mornings } }: LeadChild) =>
    mornings.option_id !== '' && mornings.selected_days.length > 0
  return children.every(isPlanned) ? 'complete' : 'incomplete'
}

const addressParts = ['country', 'city', 'zip_code', 'street_no', 'street'] as const

/** The parents are done with the address, which comes last and goes to both: a blank second one counts, too. */
export function gradeParents(parents: LeadParent[], payer: number | undefined): SectionStatus {
  const filled = parents.map(({ basic_profile: { addresses } }) =>
    addressParts.map(part => Boolean(addresses[0]?.[part])),
  )
  if (payer === undefined) return filled.flat().includes(true) ? 'incomplete' : 'empty'
  return filled.length > 0 && !filled.flat().includes(false) ? 'complete' : 'incomplete'
}

/** Both names, phone, e-mail and relation make a pickup person. */
export function gradePickups(pickups: LeadPickup[]): SectionStatus {
  if (pickups.length === 0) return 'empty'
  const isKnown = ({ basic_profile: { avatar: _, ...facts } }: LeadPickup) =>
    Object.values(facts).filter(Boolean).length >= 5
  return pickups.every(isKnown) ? 'complete' : 'incomplete'
}

/** How far the sections of the registration form have got, and whether these `places` can be sent; without them all. */
export function useLeadFormStatus(places?: LeadChild[]) {
  const children = useAppSelector(leadFormSelectors.selectStudents)
  const parents = useAppSelector(leadFormSelectors.selectParents)
  const payer = useAppSelector(leadFormSelectors.selectInvoiceEmailIndex)
  const pickups = useAppSelector(leadFormSelectors.selectAuthorizedPickers)

  const childrenInfoStatus = useMemo(() => gradeChildren(children), [children])
  const parentInfoStatus = useMemo(() => gradeParents(parents, payer), [parents, payer])
  const authorizedPickersStatus = useMemo(() => gradePickups(pickups), [pickups])
  const isReady =
    gradeChildren(places ?? children) === 'complete' &&
    parentInfoStatus === 'complete' &&
    authorizedPickersStatus !== 'incomplete'
  return {
    childrenInfoStatus,
    parentInfoStatus,
    authorizedPickersStatus,
    paymentReviewStatus: isReady ? ('empty' as const) : ('disabled' as const),
  }
}

import type { LeadChild, LeadPickup } from '@/core/api/leads'
import type { LeadFormDraft } from '@/core/store/leadFormSlice'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { hasSecondParent } from './hasSecondParent'

// The names under which the half-filled forms of a registration are kept.

export const statusForm = ({ creation_id }: LeadFormDraft) => `marital status of ${creation_id}`
export const parentForm = ({ creation_id }: LeadFormDraft, index: 0 | 1) => `parent ${index} of ${creation_id}`
export const addressForm = ({ creation_id }: LeadFormDraft) => `address of ${creation_id}`

/** Only one of the pickup persons has no e-mail yet. */
export const pickupForm = ({ creation_id }: LeadFormDraft, { basic_profile }: LeadPickup) =>
  `pickup ${basic_profile.email ?? ''} of ${creation_id}`

export const childForm = ({ creation_id, _id }: LeadChild) => `child ${creation_id ?? _id}`
export const healthForm = (child: LeadChild) => `health of ${childForm(child)}`

/** What the pages are called. */
export const pageNames = {
  parent: 'Parent information',
  secondParent: 'Second parent information',
  address: 'Address',
  child: 'General Information',
  health: 'Health Concerns',
}

/** The pages on which something was typed that isn't part of the draft yet. Of whoever has left the draft there are none. */
export function unfinishedPages(draft: LeadFormDraft) {
  const { typed = {}, parents, applicants_attributes, authorized_pickups } = draft
  const about = (page: string, { basic_profile }: LeadChild | LeadPickup) =>
    ArrayUtils.joinTruthyStrings([page, fullName(basic_profile)], ': ')
  const pages = [
    [statusForm(draft), 'Marital status'],
    [parentForm(draft, 0), pageNames.parent],
    ...ArrayUtils.returnIf(hasSecondParent(parents), [parentForm(draft, 1), pageNames.secondParent]),
    [addressForm(draft), pageNames.address],
    ...applicants_attributes.flatMap(child => [
      [childForm(child), about(pageNames.child, child)],
      [healthForm(child), about(pageNames.health, child)],
    ]),
    ...authorized_pickups.map(pickup => [pickupForm(draft, pickup), about('Authorized Pick Up', pickup)]),
  ]
  return pages.flatMap(([form, page]) => (typed[form!] === undefined ? [] : page!))
}

import type { LeadChild } from '@/core/store/leadFormSlice'

/** What a family pays for the places of its children on the waiting list, in francs. */
export const waitingListFee = (children: LeadChild[]) => 300 * children.length

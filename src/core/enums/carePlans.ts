/** Where the school stands with a family's wish for another care plan. */
export const PlanChangeRequestsStatus = { PENDING: 'pending', APPROVED: 'approved', REJECTED: 'rejected' } as const
export type PlanChangeRequestsStatus = (typeof PlanChangeRequestsStatus)[keyof typeof PlanChangeRequestsStatus]

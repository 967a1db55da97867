/** Where a camp stands, by its dates. In the last week before it begins, registering costs a fee. */
export const CampStatus = {
  /** More than a week ahead, or without dates. */
  UPCOMING: 'upcoming',
  /** Begins in three to seven days. */
  UPCOMING_WEEK: 'upcoming_week',
  /** Begins today, tomorrow or the day after. */
  UPCOMING_SOON: 'upcoming_soon',
  STARTED: 'started',
  COMPLETED: 'completed',
} as const
export type CampStatus = (typeof CampStatus)[keyof typeof CampStatus]

/** Whether a child has its place in a camp. */
export const CampParticipantStatus = { PENDING: 'pending', ACCEPTED: 'accepted', CANCELLED: 'cancelled' } as const
export type CampParticipantStatus = (typeof CampParticipantStatus)[keyof typeof CampParticipantStatus]

/** On which side of a child's day its extra hours lie: an early bird before it, or a late pickup after it. */
export const AvailExtraHoursFlag = { MORNING: 'morning', AFTERNOON: 'afternoon' } as const
export type AvailExtraHoursFlag = (typeof AvailExtraHoursFlag)[keyof typeof AvailExtraHoursFlag]

/** Whether an extra day, or extra hours, are still wanted. */
export const ExtraCareRequestState = { ACTIVE: 'active', CANCELLED: 'cancelled' } as const
export type ExtraCareRequestState = (typeof ExtraCareRequestState)[keyof typeof ExtraCareRequestState]

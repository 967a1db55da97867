/** Where a family's visit of the school stands. */
export const TourStatus = {
  REQUESTED: 'requested',
  COMPLETED: 'completed',
  REJECTED: 'rejected',
  CANCELLED: 'cancelled',
  RESCHEDULE: 'reschedule',
} as const
export type TourStatus = (typeof TourStatus)[keyof typeof TourStatus]

/** Whether a family doesn’t come after all: the hour is free for others. */
export const isCalledOff = (state?: TourStatus) => state === TourStatus.REJECTED || state === TourStatus.CANCELLED

/** What the staff choose from, in the order of their menus. */
export const TOUR_STATUS_ITEMS = [
  { label: 'LABEL_REQUESTED', value: TourStatus.REQUESTED },
  { label: 'LABEL_COMPLETED', value: TourStatus.COMPLETED },
  { label: 'LABEL_RESCHEDULED', value: TourStatus.RESCHEDULE },
  { label: 'LABEL_REJECTED', value: TourStatus.REJECTED },
  { label: 'LABEL_CANCELLED', value: TourStatus.CANCELLED },
]

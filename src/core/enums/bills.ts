/** What a bill is for. */
export const BillTag = {
  CHANGE_REQUEST: 'change_request',
  ENROLLMENT: 'enrollment',
  MEAL: 'meal',
  TUITION: 'tuition',
  WAIT_LIST: 'wait_list',
  BOOKING: 'booking',
  MEAL_SUBSCRIPTION: 'meal_subscription',
  CAMP: 'camp',
  VOUCHER: 'voucher',
  EXTRA_DAY: 'extra_day',
} as const
export type BillTag = (typeof BillTag)[keyof typeof BillTag]

/** An open bill is pending until it is overdue. */
export const BillState = { PAID: 'paid', PENDING: 'pending', OVERDUE: 'overdue', CANCELLED: 'cancelled' } as const
export type BillState = (typeof BillState)[keyof typeof BillState]

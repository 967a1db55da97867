/** Where an event stands. What a parent asks for begins as "requested". */
export const EventState = {
  REQUESTED: 'requested',
  APPROVED: 'approved',
  REJECTED: 'rejected',
  RESCHEDULED: 'rescheduled',
  CANCELED: 'canceled',
} as const
export type EventState = (typeof EventState)[keyof typeof EventState]

/** Whether somebody who is invited takes part. */
export const BookingState = {
  REQUESTED: 'requested',
  ACCEPTED: 'accepted',
  REJECTED: 'rejected',
  RESCHEDULED: 'rescheduled',
  PENDING: 'pending',
} as const
export type BookingState = (typeof BookingState)[keyof typeof BookingState]

export const PaymentStatus = { PAID: 'paid', UNPAID: 'unpaid' } as const
export type PaymentStatus = (typeof PaymentStatus)[keyof typeof PaymentStatus]

/** How a question of an event is answered. */
export const RsvpQuestionType = {
  SHORT_QUESTION: 'short_question',
  LONG_QUESTION: 'long_question',
  CHECKBOX: 'check_box',
  RADIO: 'radio_button',
  DROPDOWN: 'drop_down',
  DATE: 'date',
  TIME: 'time',
} as const
export type RsvpQuestionType = (typeof RsvpQuestionType)[keyof typeof RsvpQuestionType]

/** The event types, by their `reference_name`, that set when an event begins and ends. */
export const TimedEvents = {
  LETS_CHAT: 'let_chat',
  BE_OUR_GUEST: 'be_our_guest',
  WATCH_ME_WORK: 'watch_me_work',
  PROGRESS_REPORT: 'progress_report',
} as const
export type TimedEvents = (typeof TimedEvents)[keyof typeof TimedEvents]

/** The event types, by their `reference_name`, whose description a new event takes over. */
export const DescripPrefilledEvents = {
  BE_OUR_GUEST: 'be_our_guest',
  WATCH_ME_WORK: 'watch_me_work',
  PROGRESS_REPORT: 'progress_report',
} as const
export type DescripPrefilledEvents = (typeof DescripPrefilledEvents)[keyof typeof DescripPrefilledEvents]

import type { Booking, Event, EventRsvpQuestion, RsvpAnswersBody } from '@/core/api/events'
import type { User } from '@/core/api/users'
import { BookingState, EventState, PaymentStatus, RsvpQuestionType } from '@/core/enums/events'
import { hasAskedFor, seesRequest } from '@/features/calendar/parts/requests'

/** What somebody has to do with an event. */
export type OwnPart = {
  /** They have asked the school for it. */
  isRequester: boolean
  /** They read how the request for it stands. */
  seesRequest: boolean
  booking?: Booking
  isPaid: boolean
  /** It has to be paid before they can take part. */
  isPaymentDue: boolean
}

export function ownPartIn(event: Event, user: Pick<User, '_id' | 'email' | 'children'>): OwnPart {
  const { _id } = user
  const own = event.parents?.find(parent => parent._id === _id)
  const isPaid = own?.payment_status === PaymentStatus.PAID
  return {
    isRequester: hasAskedFor(event, user),
    seesRequest: seesRequest(event, user),
    booking: event.booking_details?.find(({ user_id }) => user_id === _id),
    isPaid,
    isPaymentDue: event.payment_required === true && !isPaid,
  }
}

/** What somebody can do about an event: one thing at a time. */
export type EventActions = 'none' | 'answer the proposal' | 'change the request' | 'pay' | 'decline' | 'take part'

/** Why an event in one of these states doesn’t take place. */
export const reasonsAgainst: Partial<Record<EventState, string>> = {
  canceled: 'This event has been cancelled',
  rejected: 'The school has turned this request down',
}

export function actionsIn(
  { reference_name, state }: Event,
  { isRequester, seesRequest, isPaymentDue, booking }: OwnPart,
  isRescheduled = state === EventState.RESCHEDULED,
): EventActions {
  if (reference_name === 'public_holiday' || reasonsAgainst[state]) return 'none'
  // Whoever has asked for it comes: only the money is still missing.
  if (isRequester && isPaymentDue && state === EventState.APPROVED) return 'pay'
  // Until it is settled, the school talks about it with the parent who has asked.
  if (seesRequest && !isRequester) return 'none'
  if (isRescheduled) return 'answer the proposal'
  if (isRequester) return state === EventState.REQUESTED ? 'change the request' : 'none'
  return booking?.state === BookingState.ACCEPTED ? 'decline' : 'take part'
}

/** Whoever is invited can say no at once, and needn’t say yes before. */
export const canDecline = (actions: EventActions, { booking }: OwnPart) =>
  actions === 'decline' || (actions === 'take part' && !!booking && booking.state !== BookingState.REJECTED)

/** What somebody has said yes to may have got its price since. */
export const canPay = (actions: EventActions, { isPaymentDue }: OwnPart) =>
  actions === 'pay' || (actions === 'decline' && isPaymentDue)

/** The answer to a question as its field holds it. */
export type RsvpValue = { content?: string; selected_options?: string[] }
export type RsvpValues = { questions?: Record<string, RsvpValue> }

const choices: string[] = [RsvpQuestionType.CHECKBOX, RsvpQuestionType.RADIO, RsvpQuestionType.DROPDOWN]

/** Without anything to choose from nobody could answer, and so nobody could take part. */
export const canBeAnswered = ({ question_type, question_options = [] }: EventRsvpQuestion) =>
  !choices.includes(question_type) || question_options.length > 0

/** An answer; none if the office has renamed or taken out one of its choices since, so that the question is open again. */
export function stillOffered(
  { question_type, question_options = [] }: EventRsvpQuestion,
  answer: RsvpValue,
): RsvpValue {
  if (!choices.includes(question_type)) return answer
  const { content, selected_options = [] } = answer
  const chosen = content ? [content] : selected_options
  return chosen.every(choice => question_options.some(option => option.content === choice)) ? answer : {}
}

/** The answers as they travel to the school, in the order of the questions. */
export const answersTo = (asked: { _id: string }[], { questions = {} }: RsvpValues): RsvpAnswersBody['answers'] =>
  asked.map(({ _id }) => {
    const { content, selected_options = [] } = questions[_id] ?? {}
    return {
      question_id: _id,
      ...(content && { content }),
      ...(selected_options.length > 0 && { selected_options: selected_options.map(content => ({ content })) }),
    }
  })

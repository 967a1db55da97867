import { Redirect, useLocalSearchParams } from 'expo-router'
import calendarOff from 'lucide/dist/esm/icons/calendar-x.mjs'
import { useState } from 'react'
import { RefreshControl, View } from 'react-native'
import {
  type Event,
  useEventQuery,
  useEventRsvpQuestionsQuery,
  useRemoveEventMutation,
  useUpdateBookingMutation,
  useUpdateEventMutation,
} from '@/core/api/events'
import { isDone, type WriteOutcome } from '@/core/api/isRefused'
import { readOnReturn } from '@/core/api/lists'
import type { User } from '@/core/api/users'
import { BookingState, EventState } from '@/core/enums/events'
import { UserRole } from '@/core/enums/users'
import { written } from '@/core/texts/translate'
import { thank, usePaymentSheet } from '@/features/billing-store/payments/PaymentSlide'
import { EventExpiredBanner } from '@/features/calendar/parts/EventExpiredBanner'
import { isExpired } from '@/features/calendar/parts/isExpired'
import { useSeenEvent } from '@/features/calendar/parts/useSeenEvent'
import { hasEnded, MissingAnswers, recordOf } from '@/shell/pages/MissingAnswers'
import { PageTitle } from '@/shell/router/PageTitle'
import { useExtendedRouter } from '@/shell/router/useExtendedRouter'
import { useUserAuthority } from '@/shell/session/useUserAuthority'
import { LuButton } from '@/ui/basics/LuButton'
import { LuDangerButton } from '@/ui/basics/LuDangerButton'
import { PageScroll } from '@/ui/basics/PageScroll'
import { useToday } from '@/ui/basics/useToday'
import { UIInfoCard } from '@/ui/notes/UIInfoCard'
import { Unread } from '@/ui/notes/Unread'
import { WarningStrip } from '@/ui/notes/WarningStrip'
import { useConfirmation } from '@/ui/overlays/useConfirmation'
import { themed } from '@/ui/theme/theme'
import { EventDescriptions } from './EventDescriptions'
import { actionsIn, canBeAnswered, canDecline, canPay, ownPartIn, reasonsAgainst } from './ownPart'
import { type Questions, TakingPart } from './TakingPart'

const calendar = '/my-calendar'

const ownAnswers: Partial<Record<BookingState, string>> = {
  accepted: 'You have said that you are coming.',
  rejected: 'You have said that you aren’t coming. You can still change your mind.',
}

/**
 * One event of the calendar for a family: what it is about, and what they can do about it. The office has its own in
 * `staff`.
 */
export default function EventDetails() {
  const { eventId = '', reschedule } = useLocalSearchParams<{ eventId?: string; reschedule?: string }>()
  const { currentUser } = useUserAuthority()
  const event = useEventQuery({ id: eventId }, { ...readOnReturn, skip: !eventId })
  const questions = useEventRsvpQuestionsQuery({ eventId }, { ...readOnReturn, skip: !eventId })

  if (!eventId) return <Redirect href={calendar} />
  const record = recordOf(event)
  if (!record || !hasEnded(questions) || !currentUser) return <MissingAnswers reads={[event, questions]} />

  return (
    <EventPage
      key={eventId}
      event={record.event}
      questions={questions.currentData?.questions}
      user={currentUser}
      isRescheduled={reschedule ? true : undefined}
      refetch={() => Promise.all([event.refetch(), questions.refetch()])}
    />
  )
}

type EventPageProps = {
  event: Event
  /** Missing when they couldn't be read. Who didn't see them would take part without having answered. */
  questions?: Questions
  user: User
  /** Offers what a proposal asks for, whatever the state of the event. */
  isRescheduled?: boolean
  refetch: () => Promise<unknown>
}

const useStyles = themed(theme => ({
  page: { backgroundColor: theme.color('white') },
  // Side by side where there is room for both.
  columns: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-start',
    gap: theme.space(6),
    padding: theme.space(4),
  },
  column: { flexGrow: 1, flexShrink: 1, flexBasis: 340, maxWidth: 600, gap: theme.space(4) },
  buttons: { gap: theme.space(3) },
}))

function EventPage({ event, questions, user, isRescheduled, refetch }: EventPageProps) {
  const styles = useStyles()
  const today = useToday()
  const router = useExtendedRouter()
  // Whoever only collects the child isn't invited.
  const isParent = useUserAuthority().userMatchesRole(UserRole.PARENT)
  const [updateBooking] = useUpdateBookingMutation()
  const [updateEvent] = useUpdateEventMutation()
  const [removeEvent] = useRemoveEventMutation()
  const isSeen = useSeenEvent(event)
  const { ask, confirmation } = useConfirmation()
  const [isPulled, setPulled] = useState(false)

  const { ref_id, name, state, event_type, payment_amount = '' } = event
  const part = ownPartIn(event, user)
  const { isRequester, isPaid, isPaymentDue, booking } = part
  const actions = actionsIn(event, part, isRescheduled)
  const reasonAgainst = reasonsAgainst[state]

  // By the next frame the dialog has closed; this page stands still once it is left.
  const leave = () => void requestAnimationFrame(() => router.push(calendar))
  const { pay, paymentSheet } = usePaymentSheet(() => {
    thank()
    if (actions === 'answer the proposal') leave()
  })

  const payBooking = () =>
    pay({
      checkoutData: { id: booking?._id ?? '', scope: 'Booking' },
      amount: payment_amount,
      // An event has no invoice.
      hideInvoiceHint: true,
    })

  async function andLeave(write: PromiseLike<WriteOutcome>) {
    const outcome = await write
    if (isDone(outcome)) leave()
    return outcome
  }
  const book = (state: BookingState) => updateBooking({ body: { booking: { state }, id: ref_id } })
  const decline = () => andLeave(book(BookingState.REJECTED))
  async function remove() {
    const outcome = await removeEvent({ eventId: ref_id })
    // Nothing is left here to come back to.
    if (isDone(outcome)) requestAnimationFrame(() => router.replace(calendar))
    return outcome
  }

  /** What has to be paid is booked by its payment. */
  function accept() {
    if (!isPaymentDue) return book(BookingState.ACCEPTED)
    payBooking()
  }
  async function approve() {
    if (!(await isSeen())) return
    const write = isRequester ? updateEvent({ id: ref_id, body: { event: { state: EventState.APPROVED } } }) : accept()
    // Whoever has agreed to a date that costs something stays, and finds here how to pay.
    if (write) await (isPaymentDue ? write : andLeave(write))
  }

  const about = written(name)
  const askToDelete = () => ask({ description: 'Are you sure you want to delete this event', about, write: remove })
  const askToDecline = () =>
    ask({
      icon: calendarOff,
      description: 'Are you sure you want to cancel this event?',
      about,
      consequence: isPaid
        ? 'It takes place without you. You have paid for it: please ask the school whether you get that back.'
        : 'It takes place without you.',
      write: decline,
    })

  async function refresh() {
    setPulled(true)
    await refetch()
    setPulled(false)
  }

  return (
    <>
      <PageTitle>{about}</PageTitle>
      <PageScroll style={styles.page} refreshControl={<RefreshControl refreshing={isPulled} onRefresh={refresh} />}>
        {reasonAgainst ? <WarningStrip text={reasonAgainst} /> : isExpired(event, today) && <EventExpiredBanner />}
        <View style={styles.columns}>
          <View style={styles.column}>
            <EventDescriptions eventDetails={event} part={part} />
          </View>
          {isParent && event.reference_name !== 'public_holiday' && !reasonAgainst && (
            <View style={styles.column}>
              {!isRequester && booking && ownAnswers[booking.state] && <UIInfoCard info={ownAnswers[booking.state]} />}
              {isPaymentDue && actions !== 'none' && !canPay(actions, part) && (
                <UIInfoCard info="HINT_INFO_REDIRECTED_PAYMENT" />
              )}
              {(booking?.state === BookingState.ACCEPTED || state === EventState.APPROVED) && (
                <UIInfoCard variant="warning" info="HINT_CANCEL_EVENT_REQUEST" />
              )}
              {actions === 'answer the proposal' && (
                <View style={styles.buttons}>
                  <LuButton variant="outline" onPress={approve}>
                    BTN_APPROVE
                  </LuButton>
                  {isRequester ? (
                    <LuDangerButton onPress={askToDelete}>BTN_DELETE</LuDangerButton>
                  ) : (
                    <LuDangerButton onPress={askToDecline}>BTN_REJECT_EVENT</LuDangerButton>
                  )}
                </View>
              )}
              {canPay(actions, part) && (
                <LuButton onPress={async () => (await isSeen()) && payBooking()}>BTN_PAY_NOW</LuButton>
              )}
              {actions === 'change the request' && (
                <View style={styles.buttons}>
                  <LuButton
                    variant="outline"
                    onPress={() =>
                      router.push(
                        `${calendar}/edit-event?${new URLSearchParams({ eventId: ref_id, eventTypeId: event_type?._id ?? '' })}`,
                      )
                    }
                  >
                    BTN_EDIT_EVENT_REQUEST
                  </LuButton>
                  <LuDangerButton onPress={askToDelete}>BTN_DELETE_EVENT_REQUEST</LuDangerButton>
                </View>
              )}
              {actions === 'take part' && !questions && (
                <Unread text="You can take part once the school’s questions could be read." retry={refetch} />
              )}
              {actions === 'take part' && questions && (
                <TakingPart
                  eventId={ref_id}
                  questions={questions.filter(canBeAnswered)}
                  isSeen={isSeen}
                  accept={accept}
                  refetch={refetch}
                  onCancel={() => (router.canGoBack() ? router.back() : router.push(calendar))}
                />
              )}
              {canDecline(actions, part) && <LuDangerButton onPress={askToDecline}>BTN_REJECT_EVENT</LuDangerButton>}
            </View>
          )}
        </View>
      </PageScroll>
      {paymentSheet}
      {confirmation}
    </>
  )
}

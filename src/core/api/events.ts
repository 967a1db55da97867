import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import { TimePeriods } from '../enums/attendance'
import type { BookingState, EventState, PaymentStatus, RsvpQuestionType } from '../enums/events'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'
import type { UserSummary } from './records'
import type { Ask } from './unanswered'

/** Days are "YYYY-MM-DD", times "HH:mm"; on each of its days an event begins and ends at the same time. */
export type EventSchedule = { start_date: string; end_date: string; start_time: string; end_time: string }

export type EventType = {
  _id: string
  name: string
  description?: string
  /** The days for which it can be asked, past ones among them. */
  available_dates?: string[]
  banner?: Attachment | null
  /** Parents can't ask for such an event. */
  general_event?: boolean
  /** One of the school's built-in types, which stay. */
  default_event_type?: boolean
  /** Of a built-in type; `TimedEvents` are among them. */
  reference_name?: string
  start_time?: string
  end_time?: string
}

/** The part of one who is invited. Its `_id` is what is paid for. */
export type Booking = { _id: string; user_id: string; state: BookingState }

type Guest = Pick<UserSummary, '_id' | 'name' | 'email' | 'avatar'>

export type Event = Partial<EventSchedule> & {
  _id: string
  ref_id: string
  name: string
  /** Plain text with line breaks, whoever wrote it. */
  description?: string
  state: EventState
  created_at: string
  event_type?: Pick<EventType, '_id' | 'name' | 'banner' | 'available_dates'>
  /** That of the type. */
  reference_name?: string
  banner?: Attachment | null
  attachments?: Attachment[]
  /** When a parent wanted it to be, in words. */
  requested_schedule?: string
  /** The schedule before the school proposed another one. */
  before_update_dates?: Partial<EventSchedule>
  propose_start_date?: string
  propose_end_date?: string
  propose_start_time?: string
  propose_end_time?: string
  cancel_reason?: string
  /** The parent who asked for it, and for which child; absent from what the school plans itself. */
  requester_profile?: {
    id: string
    name: string
    email: string
    avatar?: Attachment | null
    child_profile?: { _id: string; name: string; avatar?: Attachment | null; stage?: StudentStage }
  }
  payment_required?: boolean
  /** In CHF. */
  payment_amount?: number
  // Who is invited. The ids in here are those that lists call `ref_id`.
  groups?: { _id: string; name: string }[]
  children?: Pick<UserSummary, '_id' | 'name' | 'avatar'>[]
  staffs?: Guest[]
  /** Ids of age groups. */
  age_groups?: string[]
  /** The invited parents; a parent finds only themselves here and among the bookings. */
  parents?: (Guest & { payment_status?: PaymentStatus })[]
  booking_details?: Booking[]
}

/** An event in a list: everything but its guests. */
export type EventRow = Omit<Event, 'parents' | 'staffs' | 'booking_details'>

export type EventFilter = {
  /** Null, an empty list or no list stand for all types. */
  event_type_id?: string[] | null
  period: TimePeriods
  start_date: string
  /** An empty list stands for all. */
  state: EventState[]
}

/** A changed event brings back every field that it was read with. */
export type EventBody = {
  event: Partial<Omit<Event, 'banner' | 'payment_amount'>> & {
    /** An empty record takes the banner away. */
    banner?: Partial<Attachment> | null
    payment_amount?: number | string
    event_type_id?: string
    group_ids?: string[]
    staff_ids?: string[]
    children_ids?: string[]
  }
}

export type EventTypeBody = { event_type: Partial<EventType> & { user_id: string } }

export type EventRsvpQuestion = {
  /** Absent until the school has stored it. */
  _id?: string
  content: string
  question_type: RsvpQuestionType
  /** What can be chosen. */
  question_options?: { content: string }[]
  /** Marks a question in the editor that is to be deleted. */
  _destroy?: boolean
  /** Marks one that is to be deleted, too, unless RSVP is switched on again before. */
  isOff?: boolean
}

export type RsvpQuestionsBody = { event_id: string; questions: EventRsvpQuestion[] }

export type RsvpAnswersBody = {
  event_id: string
  answers: { question_id: string; content?: string; selected_options?: { content: string }[] }[]
}

/** What a parent has answered to a question. */
export type RsvpAnswer = {
  question: string
  answer: { _id: string; content?: string; selected_options?: { content: string }[] }
}

type Events = PagedList<'events', EventRow>
type Questions = { questions: (EventRsvpQuestion & { _id: string })[] }

const whenOf = ({ start_date, end_date, start_time, end_time }: Partial<EventSchedule>) =>
  [start_date, end_date, start_time, end_time].join()

/** Finds an event that was sent to be created, and hands out what the lost answer said: its questions need the id. */
async function lookForEvent({ body }: FetchArgs, ask: Ask) {
  const { event } = body as EventBody
  const { name, state, start_date, children_ids = [] } = event
  const filter = { event_type_id: null, period: TimePeriods.DAILY, start_date, state: [] }
  const params = { page: 1, per_page: 100, query: '', sort_by: { created_at: 'desc' }, filter }
  const answer = (await ask({ url: '/events', params })) as Events | undefined
  const created = answer?.events.find(row => {
    const children = [row.requester_profile?.child_profile, ...(row.children ?? [])].map(child => child?._id)
    const isFor = children_ids.every(child => children.includes(child))
    return row.name === name && row.state === state && whenOf(row) === whenOf(event) && isFor
  })
  return created ? { event_id: created.ref_id } : false
}

const textOf = ({ content, question_type, question_options = [] }: EventRsvpQuestion) =>
  JSON.stringify([content, question_type, question_options.map(option => option.content)])

/** Whether the school has each of the questions that were sent, the new ones included. */
async function lookForQuestions({ body }: FetchArgs, ask: Ask) {
  const { event_id, questions } = body as RsvpQuestionsBody
  const answer = (await ask({ url: '/rsvp_questions', params: { event_id } })) as Questions | undefined
  const saved = [...(answer?.questions ?? [])]
  return questions.every(question => {
    const place = saved.findIndex(
      ({ _id, ...other }) => _id === (question._id ?? _id) && textOf(other) === textOf(question),
    )
    return place >= 0 && saved.splice(place, 1)
  })
}

/** What is on at the school: events and requests for them, their types, and who takes part. */
export const eventsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    event: build.query<{ event: Event }, { id: string }>({
      query: ({ id }) => path`/events/${id}`,
      providesTags: ['Event'],
    }),
    events: build.query<Events, ListQuery & { filter: EventFilter }>({
      query: params => ({ url: '/events', params }),
      providesTags: ['Event'],
    }),
    /** Every event that passes, however many pages of the list they fill. */
    allEvents: build.query<EventRow[], Pick<ListQuery, 'query' | 'sort_by'> & { filter: EventFilter }>({
      queryFn: (params, _api, _options, read) => readWholeList<EventRow>(read, '/events', 'events', params),
      providesTags: ['Event'],
    }),
    createEvent: build.mutation<{ event_id: string }, EventBody>({
      query: body => ({ url: '/events', method: RestMethods.POST, body }),
      extraOptions: { unanswered: lookForEvent },
      invalidatesTags: ['Event'],
    }),
    updateEvent: build.mutation<{ event_id?: string }, { id: string; body: EventBody }>({
      query: ({ id, body }) => ({ url: path`/events/${id}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Event'],
    }),
    /** The own part in an event, whose `id` it is. */
    updateBooking: build.mutation<unknown, { body: { booking: { state: BookingState }; id: string } }>({
      query: ({ body }) => ({ url: '/events/update_booking', method: RestMethods.PUT, body }),
      invalidatesTags: ['Event'],
    }),
    cancelEvent: build.mutation<unknown, { id: string; body: EventBody }>({
      query: ({ id, body }) => ({ url: path`/events/${id}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Event'],
    }),
    removeEvent: build.mutation<unknown, { eventId: string }>({
      query: ({ eventId }) => ({ url: path`/events/${eventId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Event'],
    }),
    eventTypes: build.query<EventType[], void>({
      query: () => '/event_types',
      transformResponse: (answer: { event_types: EventType[] }) => answer.event_types,
      providesTags: ['Event'],
    }),
    createEventType: build.mutation<unknown, EventTypeBody>({
      query: body => ({ url: '/event_types', method: RestMethods.POST, body }),
      extraOptions: {
        // People tell the types apart by their names.
        async unanswered({ body }, ask) {
          const answer = (await ask('/event_types')) as { event_types: EventType[] } | undefined
          return !!answer?.event_types.some(({ name }) => name === (body as EventTypeBody).event_type.name)
        },
      },
      invalidatesTags: ['Event'],
    }),
    updateEventType: build.mutation<unknown, { id: string; body: EventTypeBody }>({
      query: ({ id, body }) => ({ url: path`/event_types/${id}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Event'],
    }),
    deleteEventType: build.mutation<unknown, { id: string }>({
      query: ({ id }) => ({ url: path`/event_types/${id}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Event'],
    }),
    eventRsvpQuestions: build.query<Questions, { eventId: string }>({
      query: ({ eventId }) => ({ url: '/rsvp_questions', params: { event_id: eventId } }),
      providesTags: ['EventRsvpQuestion'],
    }),
    eventRsvpAnswers: build.query<{ rsvp_answers: RsvpAnswer[] }, { eventId: string; userId: string }>({
      query: ({ eventId, userId }) => ({ url: path`/rsvp_answers/${eventId}`, params: { user_id: userId } }),
      providesTags: ['EventRsvpQuestion'],
    }),
    createRsvpQuestions: build.mutation<unknown, { body: RsvpQuestionsBody }>({
      query: ({ body }) => ({ url: '/rsvp_questions', method: RestMethods.POST, body }),
      extraOptions: { unanswered: lookForQuestions },
      invalidatesTags: ['EventRsvpQuestion'],
    }),
    updateRsvpQuestions: build.mutation<unknown, { id: string; body: RsvpQuestionsBody }>({
      query: ({ id, body }) => ({
        url: '/rsvp_questions/update_questions',
        method: RestMethods.PUT,
        params: { event_id: id },
        body,
      }),
      // Sent twice, it would add the new questions twice.
      extraOptions: { unanswered: lookForQuestions },
      invalidatesTags: ['EventRsvpQuestion'],
    }),
    rsvpAnswers: build.mutation<unknown, { body: RsvpAnswersBody }>({
      query: ({ body }) => ({ url: '/rsvp_answers', method: RestMethods.POST, body }),
      // New answers take the place of the old ones.
      extraOptions: { unanswered: 'repeat' },
      invalidatesTags: ['EventRsvpQuestion'],
    }),
    deleteRsvpQuestion: build.mutation<unknown, { questionId: string; body: { event_id: string } }>({
      query: ({ questionId, body }) => ({
        url: path`/rsvp_questions/${questionId}`,
        method: RestMethods.DELETE,
        body,
      }),
      invalidatesTags: ['EventRsvpQuestion'],
    }),
  }),
})

export const {
  useEventQuery,
  useEventsQuery,
  useAllEventsQuery,
  useCreateEventMutation,
  useUpdateEventMutation,
  useUpdateBookingMutation,
  useCancelEventMutation,
  useRemoveEventMutation,
  useEventTypesQuery,
  useCreateEventTypeMutation,
  useUpdateEventTypeMutation,
  useDeleteEventTypeMutation,
  useEventRsvpQuestionsQuery,
  useEventRsvpAnswersQuery,
  useCreateRsvpQuestionsMutation,
  useUpdateRsvpQuestionsMutation,
  useRsvpAnswersMutation,
  useDeleteRsvpQuestionMutation,
} = eventsApi

import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import type { TimePeriods } from '../enums/attendance'
import type { StudentStage } from '../enums/students'
import { isCalledOff, type TourStatus } from '../enums/tours'
import type { DateInput } from '../utils/DateUtils'
import { dayjs } from '../utils/dates'
import { baseApi, RestMethods } from './baseApi'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'
import type { UserSummary } from './records'
import type { Allows, Ask } from './unanswered'

/** Who asks for a visit. */
export type Suppliant = { first_name: string; last_name: string; phone?: string }

/** A family's visit of the school. */
export type Tour = {
  _id: string
  ref_id: string
  created_at: string
  /** Both as the clock of the school shows it, "YYYY-MM-DDTHH:mm:ss". */
  start_time: string
  end_time: string
  state: TourStatus
  email?: string
  /** One for each child. */
  stages?: StudentStage[]
  requested_by: Pick<UserSummary, 'name' | 'email' | 'phone'>
  assigned_teacher?: Pick<UserSummary, 'name' | 'email' | 'avatar'>
  /** What the staff have written down after it. */
  completion_notes?: string
  /** How often the family has moved it. */
  reschedule_counter?: number
  /** Only lists leave this out, and the slot. */
  suppliant?: Suppliant
  slot_id?: string
}

/** An hour in which a family can visit the school. */
export type TourSlot = {
  _id: string
  /** "YYYY-MM-DD" */
  date: string
  /** Both as the clock of the school shows it, "YYYY-MM-DDTHH:mm:ss". */
  start_time: string
  end_time: string
  /** False once somebody has taken it, or it has begun. */
  available: boolean
}

/** What a family fills in. The slot alone says when it comes. */
export type TourRequest = {
  slot_id: string
  email: string
  stages: StudentStage[]
  suppliant: Suppliant
}

type ByFamily = { tour: TourRequest & { state?: 'reschedule' }; recaptcha_token: string }
type ByStaff = {
  tour: { state?: TourStatus; completion_notes?: string; start_time?: string; slot_id?: string; user_id?: string }
  recaptcha_token?: undefined
}

/** Days are "YYYY-MM-DDT00:00:00.000Z", at the midnight of the school in spite of the "Z". */
export type TourFilter =
  | { state: TourStatus[] | null; start_time: string; past_tours: boolean }
  | { period: TimePeriods; start_time: string; range: true }

/** The day as the filters of tours name it. */
export const tourDay = (day: string) => `${day}T00:00:00.000Z`

export type SlotMonth = { month: string; year: string }

/** The month of a day, as slots are asked for it: "December" and "2026". */
export const slotMonth = (day: DateInput): SlotMonth => ({
  month: dayjs(day).format('MMMM'),
  year: dayjs(day).format('YYYY'),
})

/** Everything that a family has filled in, as one text. */
const wordsOf = ({ slot_id, email, stages, suppliant }: Partial<TourRequest>) =>
  JSON.stringify([slot_id, email, stages, suppliant?.first_name, suppliant?.last_name, suppliant?.phone])

/** What has gone meanwhile is no longer offered, after a refusal either. */
const touched = ['Tour', 'TourSlot'] as const

/** Visits of families who think about the school, and the hours that are open for them. */
export const toursApi = baseApi.injectEndpoints({
  endpoints: build => ({
    /** Sent again after a lost answer, it stays one visit: the school knows it by its address and its slot. */
    bookTour: build.mutation<unknown, { body: ByFamily }>({
      query: ({ body }) => ({ url: '/tours', method: RestMethods.POST, body }),
      // Who has no account can't look for it, and a token serves once: the next press brings a new one.
      extraOptions: { unanswered: async () => undefined },
      invalidatesTags: touched,
    }),
    tours: build.query<PagedList<'tours', Tour>, { params: ListQuery & { filter: TourFilter } }>({
      query: ({ params }) => ({ url: '/tours', params }),
      providesTags: ['Tour'],
    }),
    /** For calendars: every visit that passes, however many pages of the list they fill. */
    allTours: build.query<Tour[], { filter: TourFilter }>({
      queryFn: (params, _api, _options, read) => readWholeList<Tour>(read, '/tours', 'tours', params),
      providesTags: ['Tour'],
    }),
    updateTour: build.mutation<unknown, { tourId: string; body: ByFamily | ByStaff }>({
      query: ({ tourId, body }) => ({ url: path`/tours/${tourId}`, method: RestMethods.PUT, body }),
      extraOptions: {
        async unanswered(request: FetchArgs, ask: Ask, allows: Allows) {
          const { tour, recaptcha_token } = request.body as ByFamily | ByStaff
          if (!recaptcha_token) return (await allows(request)) ?? false
          // A token serves once, but what has become of the visit can be read without.
          const answer = (await ask(request.url)) as { tour: Tour } | undefined
          if (!answer || isCalledOff(answer.tour.state)) return false
          return wordsOf(answer.tour) === wordsOf(tour as TourRequest)
        },
      },
      invalidatesTags: touched,
    }),
    tour: build.query<Tour, { tourId: string }>({
      query: ({ tourId }) => path`/tours/${tourId}`,
      transformResponse: (answer: { tour: Tour }) => answer.tour,
      providesTags: ['Tour'],
    }),
    deleteTour: build.mutation<unknown, { tourId: string }>({
      query: ({ tourId }) => ({ url: path`/tours/${tourId}`, method: RestMethods.DELETE }),
      invalidatesTags: touched,
    }),
    slots: build.query<TourSlot[], { params: SlotMonth }>({
      query: ({ params }) => ({ url: '/slots', params }),
      // Nobody can come at a time that doesn't exist.
      transformResponse: (answer: { slots: TourSlot[] }) => answer.slots.filter(({ start_time }) => start_time),
      providesTags: ['TourSlot'],
    }),
    addSlot: build.mutation<unknown, { body: { slot: Pick<TourSlot, 'date' | 'start_time' | 'end_time'> } }>({
      query: ({ body }) => ({ url: '/slots', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { date, start_time } = (body as { slot: TourSlot }).slot
          const answer = (await ask({ url: '/slots', params: slotMonth(date) })) as { slots: TourSlot[] } | undefined
          return answer?.slots.some(slot => slot.start_time === start_time) ?? false
        },
      },
      invalidatesTags: ['TourSlot'],
    }),
    deleteSlot: build.mutation<unknown, { slotId: string }>({
      query: ({ slotId }) => ({ url: path`/slots/${slotId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['TourSlot'],
    }),
  }),
})

export const {
  useBookTourMutation,
  useToursQuery,
  useAllToursQuery,
  useUpdateTourMutation,
  useTourQuery,
  useLazyTourQuery,
  useDeleteTourMutation,
  useSlotsQuery,
  useLazySlotsQuery,
  useAddSlotMutation,
  useDeleteSlotMutation,
} = toursApi

import type { ExtraCareRequestState } from '../enums/store'
import { baseApi, RestMethods } from './baseApi'
import { type DateTimeSlot, type ExtraCareFilter, type ExtraCareRequests, hasSlots } from './extraCare'
import type { ListQuery } from './lists'
import { path } from './path'

export type ExtraDayBody = {
  extra_days: {
    child_id: string
    date_time_slots: DateTimeSlot[]
    /** In CHF. */
    total_cost?: number
  }
}

export type ExtraDayRequestBody = Pick<DateTimeSlot, 'date' | 'start_time' | 'end_time'> & {
  state: ExtraCareRequestState
}

/** Care on days that a child's plan leaves free. Such a day has hours, and what it costs has a bill from the start. */
export const extraDaysApi = baseApi.injectEndpoints({
  endpoints: build => ({
    extraDayRequests: build.query<ExtraCareRequests, ListQuery & { filter: ExtraCareFilter }>({
      query: params => ({ url: '/extra_days', params }),
      providesTags: ['ExtraDay'],
    }),
    /** `done` is what all the days are paid by. It is missing when the answer got lost: then each day's bill is there. */
    availExtraDay: build.mutation<{ done?: string }, { body: ExtraDayBody }>({
      query: ({ body }) => ({ url: '/extra_days', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { child_id, date_time_slots } = (body as ExtraDayBody).extra_days
          return (await hasSlots(ask, '/extra_days', child_id, date_time_slots)) && {}
        },
      },
      invalidatesTags: ['ExtraDay', 'Bills', 'Attendance'],
    }),
    updateExtraDayRequest: build.mutation<unknown, { requestId: string; body: ExtraDayRequestBody }>({
      query: ({ requestId, body }) => ({ url: path`/extra_days/${requestId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['ExtraDay', 'Bills', 'Attendance'],
    }),
    /** When a child would come and go on a day; nothing if it comes on that day anyway. */
    extraDaySchedule: build.query<
      { start_end_time?: Pick<DateTimeSlot, 'start_time' | 'end_time'> },
      { childId: string; params: { date: string } }
    >({
      query: ({ childId, params }) => ({ url: path`/extra_days/${childId}/start_end_time`, params }),
      providesTags: ['ExtraDay'],
    }),
  }),
})

export const {
  useExtraDayRequestsQuery,
  useAvailExtraDayMutation,
  useUpdateExtraDayRequestMutation,
  useLazyExtraDayScheduleQuery,
} = extraDaysApi

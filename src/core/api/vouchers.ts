import type { AvailExtraHoursFlag } from '../enums/store'
import { baseApi, RestMethods } from './baseApi'
import { type DateTimeSlot, type ExtraCareFilter, type ExtraCareRequests, hasSlots } from './extraCare'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'

/** A pack of care hours that the school sells. */
export type Voucher = {
  _id: string
  title: string
  description?: string
  total_hours: number
  /** In CHF. */
  price: number
}

/** The hours that a child has bought, and those that are left of them. */
export type VoucherBalance = {
  _id: string
  title: string
  description?: string
  remaining_hours?: number
  total_hours: number
}

export type VoucherPurchaseBody = {
  /** `total_hours` and `total_cost` are those of all packs. */
  my_voucher: Pick<Voucher, 'title' | 'description' | 'total_hours'> & {
    quantity: number
    total_cost: number
    child_id: string
  }
}

export type ExtraHoursBody = { extra_hours: { date_time_slots: DateTimeSlot[] } }

/** When a child's day begins and ends. A side on which it has extra hours already is missing. */
export type ScheduleTiming = { start_time?: string; end_time?: string }

type ScheduleParams = {
  date: string
  /** With the request's `flag`, leaves out the request that is being changed. */
  edit?: true
  flag?: AvailExtraHoursFlag
}

type Balance = { my_voucher?: VoucherBalance }

/** Packs of care hours, what children have left of them, and the early birds and late pickups that they are spent on. */
export const vouchersApi = baseApi.injectEndpoints({
  endpoints: build => ({
    vouchers: build.query<PagedList<'vouchers', Voucher>, ListQuery>({
      query: params => ({ url: '/vouchers', params }),
      providesTags: ['Voucher'],
    }),
    voucher: build.query<{ voucher: Voucher }, { voucherId: string }>({
      query: ({ voucherId }) => path`/vouchers/${voucherId}`,
      providesTags: ['Voucher'],
    }),
    myVoucher: build.query<Balance, { childId: string }>({
      query: ({ childId }) => path`/vouchers/${childId}/my_voucher`,
      providesTags: ['Voucher'],
    }),
    /** The same for staff, who go from one child to the next. */
    vouchersByChildId: build.query<Balance, { childId: string }>({
      query: ({ childId }) => path`/vouchers/${childId}/my_voucher`,
      providesTags: ['Voucher'],
    }),
    updateVoucher: build.mutation<unknown, { voucherId: string; body: { voucher: Voucher } }>({
      query: ({ voucherId, body }) => ({ url: path`/vouchers/${voucherId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Voucher'],
    }),
    deleteVoucher: build.mutation<unknown, { voucherId: string }>({
      query: ({ voucherId }) => ({ url: path`/vouchers/${voucherId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Voucher'],
    }),
    /** Nothing is bought until the transaction has been paid. */
    purchaseVoucher: build.mutation<{ transaction_id: string }, { body: VoucherPurchaseBody }>({
      query: ({ body }) => ({ url: '/vouchers/purchase_voucher', method: RestMethods.POST, body }),
      extraOptions: { unanswered: 'repeat' },
      invalidatesTags: ['Voucher'],
    }),
    /** Asked anew for each day that is picked, and absent when the child doesn't come on that day. */
    scheduleEndTime: build.query<{ schedule_timing?: ScheduleTiming }, { childId: string; params: ScheduleParams }>({
      query: ({ childId, params }) => ({ url: path`/vouchers/${childId}/schedule_end_time`, params }),
    }),
    extraHourRequests: build.query<ExtraCareRequests, ListQuery & { filter: ExtraCareFilter }>({
      query: params => ({ url: '/vouchers/extra_hour_requests', params }),
      providesTags: ['Voucher'],
    }),
    availExtraHours: build.mutation<unknown, { childId: string; body: ExtraHoursBody }>({
      query: ({ childId, body }) => ({
        url: path`/vouchers/${childId}/avail_extra_hours`,
        method: RestMethods.POST,
        body,
      }),
      extraOptions: {
        unanswered({ url, body }, ask) {
          const { date_time_slots } = (body as ExtraHoursBody).extra_hours
          return hasSlots(ask, '/vouchers/extra_hour_requests', decodeURIComponent(url.split('/')[2]!), date_time_slots)
        },
      },
      invalidatesTags: ['Voucher', 'Attendance'],
    }),
    updateExtraHourRequest: build.mutation<unknown, { requestId: string; body: { extra_hour_request: DateTimeSlot } }>({
      query: ({ requestId, body }) => ({
        url: path`/vouchers/${requestId}/update_extra_hour_request`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Voucher', 'Attendance'],
    }),
    cancelExtraHour: build.mutation<unknown, { requestId: string }>({
      query: ({ requestId }) => ({ url: path`/vouchers/${requestId}/cancel_extra_hour`, method: RestMethods.PUT }),
      invalidatesTags: ['Voucher', 'Attendance'],
    }),
  }),
})

export const {
  useVouchersQuery,
  useMyVoucherQuery,
  useVouchersByChildIdQuery,
  useUpdateVoucherMutation,
  usePurchaseVoucherMutation,
  useScheduleEndTimeQuery,
  useExtraHourRequestsQuery,
  useAvailExtraHoursMutation,
  useUpdateExtraHourRequestMutation,
  useCancelExtraHourMutation,
} = vouchersApi

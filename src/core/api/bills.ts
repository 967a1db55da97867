import type { TimePeriods } from '../enums/attendance'
import type { BillState, BillTag } from '../enums/bills'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'

/** One line of a bill. */
export type BillCharge = {
  /** A name of its own; otherwise `service` names it. */
  event?: string
  service?: string
  cost?: string
  start_time?: string
  end_time?: string
  quantity?: number
  /** "deductions" for what is taken off. */
  remarks?: string
}

/** What a change of plan costs: the lines of the current plan and those of the requested one. */
export type ResidualBreakdown = { old?: BillCharge[]; new?: BillCharge[] }

export type Invoice = {
  number: string
  url: string
  bexio_invoice_id: string
  bexio_invoice_number?: string
}

export type Bill = {
  _id: string
  ref_id: string
  state: BillState
  tag: BillTag
  /** A decimal number, as text. */
  amount?: string
  currency?: string
  month?: string
  /** Days are "YYYY-MM-DD". */
  issue_date?: string
  billing_start_date?: string
  billing_end_date?: string
  /** The child that it is for; the parent for a place on the waiting list. */
  actor?: { name: string; stage?: StudentStage; dob?: string; phone?: string; avatar?: Attachment | null }
  /** How it was paid; absent for a bill that the office has marked. */
  payment_mode?: string
  invoice?: Invoice
  charges?: BillCharge[]
  residual_break_down?: ResidualBreakdown
}

export type BillFilter = {
  state: BillState | null
  stage: null
  period: TimePeriods
  billing_start_date: string
  /** An empty list stands for all. */
  tag: BillTag[]
}

/** A day by which the bills of the year before are read. */
export const inYearBefore = (day: string) => `${Number(day.slice(0, 4)) - 1}-12-31`

/** A day of each year whose bills are read. What is still to be paid, or has just been, doesn't go with the year. */
const yearsOf = ({ state, billing_start_date: day }: BillFilter) =>
  state === 'cancelled' ? [day] : [day, inYearBefore(day)]

/** With its bill, a place in a camp or an extra day is paid, too. */
const settled = ['Bills', 'Camp', 'ExtraDay'] as const

/** The bills of a family, or of the whole school. */
export const billsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    bills: build.query<PagedList<'bills', Bill>, ListQuery & { filter: BillFilter }>({
      query: params => ({ url: '/bills', params }),
      providesTags: ['Bills'],
    }),
    /** Every bill that passes, however many pages of the list they fill. One that two years answer is in it once. */
    allBills: build.query<Bill[], BillFilter>({
      async queryFn(filter, _api, _options, read) {
        const answers = await Promise.all(
          yearsOf(filter).map(billing_start_date =>
            readWholeList<Bill>(read, '/bills', 'bills', { query: '', filter: { ...filter, billing_start_date } }),
          ),
        )
        const bills = new Map(answers.flatMap(({ data = [] }) => data.map(bill => [bill._id, bill])))
        return answers.find(({ error }) => error) ?? { data: [...bills.values()] }
      },
      providesTags: ['Bills'],
    }),
    changeBillPaymentStatus: build.mutation<unknown, { billId: string; body: { state: BillState } }>({
      query: ({ billId, body }) => ({ url: path`/bills/${billId}`, method: RestMethods.PUT, body }),
      invalidatesTags: (_answer, failure) => (failure ? [] : settled),
    }),
    /** Marks the bills whose payments have arrived. The school takes the empty id for all of them. */
    reconcileBills: build.mutation<unknown, void>({
      query: () => ({ url: '/bills/reconcile?id=', method: RestMethods.POST }),
      extraOptions: { unanswered: 'repeat' },
      invalidatesTags: (_answer, failure) => (failure ? [] : settled),
    }),
  }),
})

/** Takes a bill that has just been paid out of its list: reading that anew can take long, or fail. */
export const takeOutBill = (filter: BillFilter, id: string) =>
  billsApi.util.updateQueryData('allBills', filter, bills => bills.filter(({ ref_id }) => ref_id !== id))

export const { useBillsQuery, useAllBillsQuery, useChangeBillPaymentStatusMutation, useReconcileBillsMutation } =
  billsApi

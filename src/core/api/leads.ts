import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import type { PaymentStatus } from '../enums/events'
import type { LeadStatus } from '../enums/leads'
import type { StudentStage } from '../enums/students'
import type { LeadFormDraft } from '../store/leadFormSlice'
import { baseApi, RestMethods } from './baseApi'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { UserSummary } from './records'
import type { Allows } from './unanswered'

/** A lead as the registration form goes on with it. */
export type StoredLead = Partial<Omit<LeadFormDraft, 'creation_id' | 'invoice_email_index' | 'at_school'>>

export type CreateLeadBody = {
  lead: Partial<LeadFormDraft> & {
    /** Whether a family without an account has sent it. */
    public?: boolean
  }
  recaptcha_token: string
}

/** The token stands inside the lead here. */
export type UpdateLeadBody = { lead: Partial<LeadFormDraft> & { recaptcha_token?: string } }

export type UpdateLeadStateBody = { state: LeadStatus; start_date?: string }

/** A child of a lead, as the office's board has it. */
export type Applicant = {
  _id: string
  name: string
  dob?: string
  stage?: StudentStage
  state: LeadStatus
  /** "YYYY-MM-DD" */
  start_date?: string
  enrollment_payment: PaymentStatus
  /** In CHF. */
  enrollment_fees: number
}

/** A family that asks for places, as a row of the office's board. */
export type Lead = {
  _id: string
  /** The id under which the lead is read and changed. */
  ref_id: string
  created_at: string
  status: 'active' | 'archived'
  /** That of all its children together. */
  state: LeadStatus
  students: Applicant[]
  parents: Omit<UserSummary, '_id'>[]
  /** `discount_type` is what the school's staff get off the tuition fees, in per cent. */
  discount_records?: { discount_type?: number }
  lead_submission_payment: PaymentStatus
  /** In CHF, for each child. */
  lead_submission_fee: number
  tour_completion_notes?: string
}

/** Null lets everything pass. */
export type LeadFilter = {
  state: LeadStatus[] | null
  stage: StudentStage[] | null
  status: Lead['status']
}

/** In milliseconds. A family that has got its form so recently doesn't need another one. */
const recently = 60 * 60 * 1000

/** The families that ask for a place. */
export const leadsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    createLead: build.mutation<{ id: string }, { body: CreateLeadBody }>({
      query: ({ body }) => ({ url: '/leads', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { creation_id, parents = [], applicants_attributes = [] } = (body as CreateLeadBody).lead
          // The next press sends the same draft with a new token, and the school knows it by this id.
          if (creation_id) return undefined
          const query = parents[0]?.basic_profile.email
          const params = { page: 1, per_page: 1, query, sort_by: { created_at: 'desc' } }
          const answer = (await ask({ url: '/leads', params })) as { leads: Lead[] } | undefined
          const [latest] = answer?.leads ?? []
          const isThis =
            latest?.students.length === applicants_attributes.length &&
            Date.now() - Date.parse(latest.created_at) < recently
          return isThis && { id: latest.ref_id }
        },
      },
      invalidatesTags: ['Lead'],
    }),
    /** Hands out no `id` when the registration form has sent a lead that the school no longer has. */
    updateLead: build.mutation<{ id?: string }, { leadId: string; body: UpdateLeadBody }>({
      query: ({ leadId, body }) => ({
        url: path`/leads/${leadId}`,
        method: RestMethods.PUT,
        body,
        // The form makes a new one of it: nothing to tell anybody.
        ...(body.lead.recaptcha_token && { validateStatus: ({ ok, status }) => ok || status === 404 }),
      }),
      transformResponse: ({ id }: { id?: string }) => ({ id }),
      extraOptions: {
        // A token serves once: the next press sends the same lead with a new one.
        unanswered: async (request: FetchArgs, _ask: unknown, allows: Allows) =>
          (request.body as UpdateLeadBody).lead.recaptcha_token ? undefined : ((await allows(request)) ?? false),
      },
      invalidatesTags: ['Lead'],
    }),
    lead: build.query<{ lead: StoredLead }, { leadId: string }>({
      query: ({ leadId }) => path`/leads/${leadId}`,
      providesTags: ['Lead'],
      // The form begins with what the school has, never with what it had.
      keepUnusedDataFor: 0,
    }),
    leads: build.query<PagedList<'leads', Lead>, { params: ListQuery & { filter: LeadFilter } }>({
      query: ({ params }) => ({ url: '/leads', params }),
      providesTags: ['Lead'],
    }),
    /** Moves one child of a lead on: its `_id` is the `studentId`. */
    updateLeadState: build.mutation<unknown, { studentId: string; body: UpdateLeadStateBody }>({
      query: ({ studentId, body }) => ({
        url: path`/applicants/${studentId}/update_state`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Lead'],
    }),
    onboardStudent: build.mutation<unknown, { studentId: string }>({
      query: ({ studentId }) => ({ url: path`/applicants/${studentId}/on_board`, method: RestMethods.POST, body: {} }),
      invalidatesTags: ['Lead'],
    }),
    /** Invites people to fill in the form: the school's staff by their ids, others by their e-mail addresses. */
    sendNewLeadEmail: build.mutation<unknown, { body: { lead: { new_lead_users: string[] } } }>({
      query: ({ body }) => ({ url: '/leads/send_new_lead_email', method: RestMethods.PUT, body }),
      invalidatesTags: ['Lead'],
    }),
    /** What a code of the school's staff takes off the tuition fees, in per cent; 0 or nothing for a code without effect. */
    checkDiscountCode: build.query<{ discount_type?: number }, { discountCode: string }>({
      query: ({ discountCode }) => path`/leads/${discountCode}/check_discount_type`,
    }),
  }),
})

export const {
  useCreateLeadMutation,
  useUpdateLeadMutation,
  useLeadQuery,
  useLeadsQuery,
  useLazyLeadsQuery,
  useUpdateLeadStateMutation,
  useOnboardStudentMutation,
  useSendNewLeadEmailMutation,
  useLazyCheckDiscountCodeQuery,
} = leadsApi

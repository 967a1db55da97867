import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import type { PaymentStatus } from '../enums/events'
import type { LeadStatus } from '../enums/leads'
import type { StudentStage } from '../enums/students'
import type { UserMaritalStatus } from '../enums/users'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import type { ChosenOption, PreferredPlans } from './carePlans'
import type { HealthProfile } from './children'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { StudentBasicProfile, UserSummary } from './records'
import type { Address } from './tenant'
import type { Allows } from './unanswered'

/** Somebody of the family, as an enrolment names them. Whoever is known to the school may have told it little. */
export type LeadPerson = {
  first_name: string
  last_name: string
  email?: string
  phone?: string
  relation?: string
  workplace?: string
  sex?: string
  avatar?: Attachment
}

export type LeadParent = {
  basic_profile: LeadPerson & {
    email: string
    marital_status?: UserMaritalStatus
    /** Whether this parent receives the invoices. */
    primary: boolean
    /** Only the first one counts. */
    addresses: Address[]
  }
}

export type LeadPickup = { basic_profile: LeadPerson }

/** Who a child is that is to be enrolled. What nobody has entered yet is empty. */
export type LeadChildProfile = Required<
  Omit<StudentBasicProfile, 'gender' | 'school_leaving_date' | 'avatar' | 'cover_photo'>
> & {
  gender: 'female' | 'male' | 'unborn' | ''
  /** The e-mails of the parents who have custody. */
  custody_emails: string[]
  addresses: Address[]
}

/** A child that is to be enrolled. */
export type LeadChild = {
  /** The school's id of it, once the lead exists there. */
  _id?: string
  /** Made here when the child is first registered: tells it from its siblings before it has an `_id`. */
  creation_id?: string
  basic_profile: LeadChildProfile
  /** Two at most. */
  health_profiles: HealthProfile[]
  preferred_plans: PreferredPlans & { plan_id: string; mornings: ChosenOption }
}

/** An enrolment request: a family, and the children for whom it asks for places. */
export type LeadRecord = {
  /** Absent until the school has it. */
  _id?: string
  authorized_pickups: LeadPickup[]
  /** The second one is blank for whoever is alone. */
  parents: LeadParent[]
  applicants_attributes: LeadChild[]
  /** As a loaded lead holds it; what is sent goes by the index. */
  invoice_email: string
  discount_code?: string
  /** Per cent off the tuition fees. */
  discount_type?: number
  status?: string
  tour_completion_notes?: string
}

/** A lead as the registration form goes on with it. */
export type StoredLead = Partial<LeadRecord>

type SentLead = StoredLead & {
  /** That of the draft: the school tells by it whether it has the lead already. */
  creation_id?: string
  /** The place in `parents` of who pays. */
  invoice_email_index?: number
}

export type CreateLeadBody = {
  lead: SentLead & {
    /** Whether a family without an account has sent it. */
    public?: boolean
  }
  recaptcha_token: string
}

/** The token stands inside the lead here. */
export type UpdateLeadBody = { lead: SentLead & { recaptcha_token?: string } }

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

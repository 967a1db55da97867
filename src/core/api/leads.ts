import type { LeadFormDraft } from '../store/leadFormSlice'
import { baseApi, RestMethods } from './baseApi'

export type CreateLeadBody = {
  lead: Partial<LeadFormDraft> & {
    /** Whether a family without an account has sent it. */
    public?: boolean
  }
  recaptcha_token: string
}

/** As much of a row of the leads' list as tells one from another. */
type LeadRow = { _id: string; created_at: string; students: unknown[] }

/** In milliseconds. A family that has got its form so recently doesn't need another one. */
const recently = 60 * 60 * 1000

/** The families that ask for a place. */
export const leadsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    createLead: build.mutation<{ id: string }, { body: CreateLeadBody }>({
      query: ({ body }) => ({ url: '/leads', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { parents = [], applicants_attributes = [] } = (body as CreateLeadBody).lead
          const query = parents[0]?.basic_profile.email
          const params = { page: 1, per_page: 1, query, sort_by: { created_at: 'desc' } }
          const answer = (await ask({ url: '/leads', params })) as { leads: LeadRow[] } | undefined
          const [latest] = answer?.leads ?? []
          const isThis =
            latest?.students.length === applicants_attributes.length &&
            Date.now() - Date.parse(latest.created_at) < recently
          return isThis && { id: latest._id }
        },
      },
      invalidatesTags: ['Lead'],
    }),
  }),
})

export const { useCreateLeadMutation } = leadsApi

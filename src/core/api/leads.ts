import type { LeadFormDraft } from '../store/leadFormSlice'
import { baseApi, RestMethods } from './baseApi'

export type CreateLeadBody = {
  lead: Partial<LeadFormDraft> & {
    /** Whether a family without an account has sent it. */
    public?: boolean
  }
  recaptcha_token: string
}

/** The families that ask for a place. */
const leadsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    createLead: build.mutation<{ id: string }, { body: CreateLeadBody }>({
      query: ({ body }) => ({ url: '/leads', method: RestMethods.POST, body }),
      invalidatesTags: ['Lead'],
    }),
  }),
})

export const { useCreateLeadMutation } = leadsApi

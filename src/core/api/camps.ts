import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import type { PaymentStatus } from '../enums/events'
import type { MealSubscriptionType } from '../enums/meals'
import { CampParticipantStatus } from '../enums/store'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { Address } from './tenant'
import type { Ask } from './unanswered'
import type { User } from './users'

/** A holiday camp. Its amounts are in CHF. */
export type Camp = {
  _id: string
  ref_id: string
  name: string
  description?: string
  banner?: Attachment | null
  attachments?: Attachment[]
  /** "YYYY-MM-DD", in any order. */
  dates: string[]
  /** Without any it is open to all. */
  group_ids?: string[]
  cost: number
  including_meal?: boolean
  /** Lunch on all days of the camp. */
  meal_cost?: number
  /** The camp with lunch. */
  total_cost?: number
  late_registration_fine?: number
  slots: number
  /** How many seats are free. */
  slot_availability?: number
}

export type CampFilter = {
  /** An empty list stands for all. */
  group: string[]
  /** Leaves out what isn't offered to this child. */
  child_id?: string
}

/** A changed camp brings back every field that it was read with. The school works out prices and free seats itself. */
export type CampBody = {
  camp: Partial<Omit<Camp, 'banner' | 'cost' | 'slots'>> & {
    /** An empty record takes the banner away. */
    banner?: Partial<Attachment> | null
    cost?: number | string
    slots?: number | string
  }
}

/** Who takes part: a child of the school, or a guest of whom only the parent is known. */
type Participant = { child_id: string } | { name: string; date_of_birth: string; user_id: string }

export type ParticipationBody = {
  participation: Participant & {
    ordering_meal?: boolean
    meal_type?: MealSubscriptionType
    late_registered: boolean
    /** By staff only: whether a late registration costs the fee. */
    admin_fine?: boolean
  }
}

/** Whether a child takes part in a camp. */
export type ParticipationDetails = {
  registered?: boolean
  payment_status?: PaymentStatus
  /** What is paid for; absent until the child is registered, and again once that is cancelled. */
  participation_id?: string
}

/** A child in the list of those who take part in a camp. */
export type CampParticipant = {
  /** The same as `ref_id`: tables know their rows by it. */
  _id: string
  /** The participation, which is what is cancelled. */
  ref_id: string
  name: string
  avatar?: Attachment | null
  /** Not a child of the school. */
  guest_child?: boolean
  parent_details?: { email?: string; phone?: string }
  groups?: { name: string; primary?: boolean }[]
  payment_status?: PaymentStatus
  meal?: boolean
  meal_type?: MealSubscriptionType
}

export type CampParticipantFilter = {
  /** Null and an empty list stand for all. */
  group: string[] | null
  status: CampParticipantStatus[]
}

export type GuestUserBody = {
  guest_user: {
    email: string
    guest_user_profile: {
      first_name: string
      last_name: string
      sex: string
      phone: string
      addresses: Address[]
    }
  }
}

type Participants = PagedList<'camp_participants', CampParticipant>

const sameDays = (some: readonly string[] = [], others: readonly string[] = []) =>
  [...some].sort().join() === [...others].sort().join()

async function lookForCamp({ body }: FetchArgs, ask: Ask) {
  const { name = '', dates } = (body as CampBody).camp
  const params = { page: 1, per_page: 100, query: '', filter: { group: [] }, sort_by: { created_at: 'desc' } }
  const answer = (await ask({ url: '/camps', params })) as PagedList<'camps', Camp> | undefined
  return !!answer?.camps.some(camp => camp.name === name && sameDays(camp.dates, dates))
}

/** Finds a participation that was sent, and hands out the id that the lost answer said: it is paid by that. */
async function lookForParticipation({ url, body }: FetchArgs, ask: Ask) {
  const camp_id = decodeURIComponent(url.split('/')[2]!)
  const { participation } = body as ParticipationBody
  if ('child_id' in participation) {
    const params = { camp_id, child_id: participation.child_id }
    const answer = await ask({ url: '/camps/participation_details', params })
    const { participation_details: own } = (answer ?? {}) as { participation_details?: ParticipationDetails }
    return own?.registered ? { id: own.participation_id } : false
  }
  const { name, user_id } = participation
  const filter = { group: [], status: [CampParticipantStatus.ACCEPTED, CampParticipantStatus.PENDING] }
  const params = { page: 1, per_page: 500, query: '', camp_id, filter }
  const guests = (await ask({ url: '/camps/camp_participants', params })) as Participants | undefined
  const parent = (await ask(path`/users/${user_id}`)) as { user: User } | undefined
  const found = guests?.camp_participants.find(
    guest => guest.guest_child && guest.name === name && guest.parent_details?.email === parent?.user.email,
  )
  return found ? { id: found.ref_id } : false
}

/** Finds a guest parent who was sent, and hands out the id that the lost answer said: the child is registered with it. */
async function lookForGuestUser({ body }: FetchArgs, ask: Ask) {
  const email = (body as GuestUserBody).guest_user.email.toLowerCase()
  const params = { page: 1, per_page: 100, query: email, filter: { state: ['active'] } }
  const answer = (await ask({ url: '/guest_users', params })) as { users: User[] } | undefined
  const parent = answer?.users.find(user => user.email === email)
  return parent ? { guest_user_id: parent._id } : false
}

/** Holiday camps, and who takes part in them. Whoever has to pay for that has a bill from the start. */
export const campsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    camps: build.query<PagedList<'camps', Camp>, ListQuery & { filter: CampFilter }>({
      query: params => ({ url: '/camps', params }),
      providesTags: ['Camp'],
    }),
    camp: build.query<{ camp: Camp }, { campId: string }>({
      query: ({ campId }) => path`/camps/${campId}`,
      providesTags: ['Camp'],
    }),
    campParticipants: build.query<Participants, ListQuery & { camp_id: string; filter: CampParticipantFilter }>({
      query: params => ({ url: '/camps/camp_participants', params }),
      transformResponse: (answer: Participants) => ({
        ...answer,
        camp_participants: answer.camp_participants.map(place => ({ ...place, _id: place.ref_id })),
      }),
      providesTags: ['Camp'],
    }),
    createCamp: build.mutation<unknown, { body: CampBody }>({
      query: ({ body }) => ({ url: '/camps', method: RestMethods.POST, body }),
      extraOptions: { unanswered: lookForCamp },
      invalidatesTags: ['Camp'],
    }),
    updateCamp: build.mutation<unknown, { campId: string; body: CampBody }>({
      query: ({ campId, body }) => ({ url: path`/camps/${campId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Camp'],
    }),
    deleteCamp: build.mutation<unknown, { campId: string }>({
      query: ({ campId }) => ({ url: path`/camps/${campId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Camp', 'Bills'],
    }),
    /** `campId` is the `ref_id` of the participant. */
    cancelCampParticipation: build.mutation<unknown, { campId: string }>({
      query: ({ campId }) => ({ url: path`/camps/${campId}/cancel_participation`, method: RestMethods.PUT }),
      invalidatesTags: ['Camp', 'Bills'],
    }),
    registerForCamp: build.mutation<{ id: string }, { campId: string; body: ParticipationBody }>({
      query: ({ campId, body }) => ({ url: path`/camps/${campId}/register_for_camp`, method: RestMethods.PUT, body }),
      // Sent twice, it would be refused: the child is registered by then.
      extraOptions: { unanswered: lookForParticipation },
      invalidatesTags: ['Camp', 'Bills'],
    }),
    /** For the parent of a guest, before the guest is registered. */
    registerGuestUser: build.mutation<{ guest_user_id: string }, { body: GuestUserBody }>({
      query: ({ body }) => ({ url: '/camps/register_guest_user', method: RestMethods.POST, body }),
      extraOptions: { unanswered: lookForGuestUser },
    }),
    campParticipationDetails: build.query<
      { participation_details?: ParticipationDetails },
      { camp_id: string; child_id: string }
    >({
      query: params => ({ url: '/camps/participation_details', params }),
      providesTags: ['Camp'],
    }),
  }),
})

export const {
  useCampsQuery,
  useCampQuery,
  useCampParticipantsQuery,
  useCreateCampMutation,
  useUpdateCampMutation,
  useDeleteCampMutation,
  useCancelCampParticipationMutation,
  useRegisterForCampMutation,
  useRegisterGuestUserMutation,
  useCampParticipationDetailsQuery,
} = campsApi

import type { MealSubscriptionType } from '../enums/meals'
import { type StudentStage, StudentStatus } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'
import type { GroupMembership, StudentBasicProfile, UserSummary } from './records'
import type { User } from './users'

/** A health concern. A child's concerns are always saved as one whole list. */
export type HealthProfile = {
  /** Absent until the school has stored it. */
  _id?: string
  name: string
  /** Names of health categories. */
  categories?: string[]
  /** What is to be done, as formatted text. */
  actions?: string
  attachments?: Attachment[]
}

export type Student = {
  _id: string
  ref_id: string
  state?: StudentStatus
  basic_profile: StudentBasicProfile
  rooms?: GroupMembership[]
  parents?: UserSummary[]
  /** The parents who have custody. */
  custody?: { _id: string }[]
  health_profiles?: HealthProfile[]
  /** Everybody who is linked to the child. */
  user_ids?: string[]
  plan?: { id: string } | null
  plan_category_id?: string
  age_group_id?: string
}

/** A row of the staff's lists. */
export type StudentSummary = {
  _id: string
  ref_id: string
  name: string
  avatar?: Attachment | null
  dob?: string
  stage: StudentStage
  age_group_id?: string
  state: StudentStatus
  start_date?: string
  rooms: GroupMembership[]
  parents: UserSummary[]
  health_concern_categories?: string[]
  diet?: MealSubscriptionType | ''
}

export type AgeGroup = {
  _id: string
  name: StudentStage
  /** Ages in days: a child belongs here from `from` and until it is `to` days old. */
  from: number
  to: number
  display_from: string
  display_to: string
}

export type AuthorizedPickup = Pick<User, '_id' | 'email' | 'profile'>

export type HealthCategory = {
  _id: string
  /** What a health concern stores. */
  name: string
  /** What people see. */
  display_name: string
  type: 'health_concern'
}

export type UpdateStudentBody = {
  child: { basic_profile: StudentBasicProfile } | { health_profiles: HealthProfile[] }
}

/** All rooms of a child, those that it leaves included. */
export type ChangeRoomBody = {
  child: {
    /** `_id` is the membership, which a new room doesn't have yet. */
    group_memberships_attributes: { _id?: string; group_id: string; primary: boolean; _destroy?: true }[]
  }
}

type Children = { children: Student[] }

/** Who has left the school is no longer among a family's children. */
const withoutLeavers = <Answer extends Children>(answer: Answer): Answer => ({
  ...answer,
  children: answer.children.filter(({ state }) => state !== StudentStatus.TERMINATE && state !== StudentStatus.ARCHIVE),
})

/** The children of the school, their families, health and rooms. */
export const childrenApi = baseApi.injectEndpoints({
  endpoints: build => ({
    ageGroupStages: build.query<{ stages: AgeGroup[] }, void>({ query: () => '/stages' }),
    students: build.query<PagedList<'children', StudentSummary>, { params: ListQuery }>({
      query: ({ params }) => ({ url: '/children', params }),
      providesTags: ['Student'],
    }),
    student: build.query<Student, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}`,
      transformResponse: (answer: { child: Student }) => answer.child,
      providesTags: ['Student'],
    }),
    mySiblings: build.query<{ my_siblings: Student[] }, { childId: string; params: { parent_id?: string } }>({
      query: ({ childId, params }) => ({ url: path`/children/${childId}/my_siblings`, params }),
      providesTags: ['Student'],
    }),
    updateStudentProfile: build.mutation<{ done: boolean }, { childId: string; body: UpdateStudentBody }>({
      query: ({ childId, body }) => ({ url: path`/children/${childId}`, method: RestMethods.PUT, body }),
      // The kitchen goes by the diet and the health that stand here.
      invalidatesTags: ['Student', 'Meal'],
    }),
    changeStudentRoom: build.mutation<{ done: boolean }, { studentId: string; body: ChangeRoomBody }>({
      query: ({ studentId, body }) => ({
        url: path`/children/${studentId}/change_room`,
        method: RestMethods.PUT,
        body,
      }),
      extraOptions: {
        // Sent twice, it could put the child into a new room twice.
        async unanswered({ url, body }, ask) {
          const answer = (await ask(url.replace(/\/change_room$/, ''))) as { child: Student } | undefined
          const { group_memberships_attributes: wanted } = (body as ChangeRoomBody).child
          const rooms = answer?.child.rooms ?? []
          const isAsWanted = wanted.every(({ _id, primary, _destroy }) => {
            const saved = rooms.find(({ group_membership_id }) => group_membership_id === _id)
            return !_id || (_destroy ? !saved : saved?.primary === primary)
          })
          return isAsWanted && rooms.length === wanted.filter(({ _destroy }) => !_destroy).length
        },
      },
      invalidatesTags: ['Student', 'Group'],
    }),
    updateStudentState: build.mutation<
      unknown,
      { body: { children: { children_ids: string[]; state: StudentStatus } } }
    >({
      query: ({ body }) => ({ url: '/children/state_updater', method: RestMethods.PUT, body }),
      invalidatesTags: ['Student', 'Meal'],
    }),
    updateStudentJoinDate: build.mutation<unknown, { childId: string; body: { start_date: string } }>({
      query: ({ childId, body }) => ({
        url: path`/children/${childId}/update_start_date`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Student'],
    }),
    myChildren: build.query<Children, { parentId: string }>({
      query: ({ parentId }) => path`/parents/${parentId}/my_children`,
      transformResponse: withoutLeavers<Children>,
      providesTags: ['Student'],
    }),
    /** For the holder of a door PIN, who has no session. */
    pickupChildren: build.query<Children, { params: { sign_in_code: string } }>({
      query: ({ params }) => ({ url: '/authorized_pickups/1/my_children', params }),
      transformResponse: withoutLeavers<Children>,
    }),
    childPickups: build.query<AuthorizedPickup[], { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/authorized_pickups`,
      transformResponse: (answer: { authorized_pickups: AuthorizedPickup[] }) => answer.authorized_pickups,
      providesTags: ['Student', 'User'],
    }),
    updateChildPickups: build.mutation<unknown, { childId: string; body: Record<string, unknown> }>({
      query: ({ childId, body }) => ({
        url: path`/children/${childId}/update_authorized_pickups`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Student', 'User'],
    }),
    deleteChildPickup: build.mutation<unknown, { childPickupId: string }>({
      query: ({ childPickupId }) => ({
        url: path`/children/${childPickupId}/update_authorized_pickups`,
        method: RestMethods.DELETE,
      }),
      invalidatesTags: ['Student', 'User'],
    }),
    /** `user_ids` are all the pickup persons of the child. */
    updateChildWithPickupIds: build.mutation<unknown, { childId: string; body: { user_ids: string[] } }>({
      query: ({ childId, body }) => ({
        url: path`/children/${childId}/change_children_authorized_pickups`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Student'],
    }),
    healthCategories: build.query<{ categories: HealthCategory[] }, { params: ListQuery }>({
      query: ({ params }) => ({ url: '/categories', params }),
      providesTags: ['Category'],
    }),
    /** What health concerns are sorted by: every category of the school. */
    allHealthCategories: build.query<HealthCategory[], void>({
      queryFn: (_, _api, _options, read) =>
        readWholeList<HealthCategory>(read, '/categories', 'categories', { filter: { type: ['health_concern'] } }),
      providesTags: ['Category'],
    }),
    /** People without an account send a captcha token, too. */
    createHealthCategories: build.mutation<
      unknown,
      { body: Pick<HealthCategory, 'name' | 'type'> & { recaptcha_token?: string } }
    >({
      query: ({ body }) => ({ url: '/categories', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { name, type } = body as Pick<HealthCategory, 'name' | 'type'>
          const params = { page: 1, per_page: 10, query: name, filter: { type: [type] } }
          const answer = (await ask({ url: '/categories', params })) as { categories: HealthCategory[] } | undefined
          return !!answer?.categories.some(({ display_name }) => display_name === name.trim())
        },
      },
      invalidatesTags: ['Category'],
    }),
    delelteHealthCategories: build.mutation<unknown, { categoryId: string }>({
      query: ({ categoryId }) => ({ url: path`/categories/${categoryId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Category'],
    }),
    /** The children of whoever types their attendance PIN at the kiosk; an unknown PIN fails, or has no list. */
    pinAuthenticationMyChildren: build.query<Partial<Children>, { params: { attendance_pin_code: string } }>({
      query: ({ params }) => ({ url: '/students/list_my_children', params }),
      providesTags: ['Student'],
    }),
  }),
})

export const {
  useAgeGroupStagesQuery,
  useStudentsQuery,
  useStudentQuery,
  useLazyStudentQuery,
  useMySiblingsQuery,
  useUpdateStudentProfileMutation,
  useChangeStudentRoomMutation,
  useUpdateStudentStateMutation,
  useUpdateStudentJoinDateMutation,
  useMyChildrenQuery,
  usePickupChildrenQuery,
  useChildPickupsQuery,
  useUpdateChildPickupsMutation,
  useDeleteChildPickupMutation,
  useUpdateChildWithPickupIdsMutation,
  useHealthCategoriesQuery,
  useAllHealthCategoriesQuery,
  useCreateHealthCategoriesMutation,
  useDelelteHealthCategoriesMutation,
  usePinAuthenticationMyChildrenQuery,
  useLazyPinAuthenticationMyChildrenQuery,
} = childrenApi

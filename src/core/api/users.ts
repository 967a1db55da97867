import type { StudentStage } from '../enums/students'
import { type UserMaritalStatus, type UserRole, UserState } from '../enums/users'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import type { Group } from './groups'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'
import type { GroupMembership, UserSummary } from './records'
import type { Address } from './tenant'

/** What the school keeps about its staff, for the person and for administrators alone. */
export type StaffRecord = {
  date_of_entry: string
  /** From 0 to 100. */
  work_percentage: number
  qualification_certificates: Attachment[]
  /** This and the salary are digits only. */
  bank_account_number: string
  monthly_salary: string
  nationality: string
  residence_permit: string
  ahv_number: string
}

/**
 * What a person tells about themselves. Fields that the app doesn't know travel back as they came.
 *
 * A new field also belongs to what the office reads and changes (`administration/parts/personRows`, and `profileSteps` in
 * `administration/person/editor`), to what families do (`personTexts` and `EditParentInfo` in `administration/profile`),
 * and to the enrolment of a parent: `LeadPerson` of `leads`, its page (`enrolment/form/AddParent`), what that starts from
 * (`emptyParent` in `core/store/leadFormSlice`, `personOf` in `familyLead`, `parentOfStaff` in `enrolment/form/leadOf`), and
 * what the family reads once more before it sends all (`enrolment/onboarding/GuardianReviewPanel`).
 */
export type UserProfile = Partial<StaffRecord> & {
  first_name: string
  last_name: string
  relation?: string
  sex?: string
  dob?: string
  personal_email?: string
  phone?: string
  workplace?: string
  marital_status?: UserMaritalStatus
  addresses?: Address[]
  avatar?: Attachment | null
  cover_photo?: Attachment | null
  /** Six digits, with which the person signs children in and out at the kiosk. */
  attendance_pin_code?: string
  /** Whether this parent pays the family's bills; absent without children. */
  primary?: boolean
  /** Per cent off the tuition fees: 0, 50 or 100. */
  discount_type?: number
  discount_code?: string
}

export type User = {
  _id: string
  email: string
  state: UserState
  /** Access lists name a role by its id. */
  role: { _id: string; name: UserRole }
  profile: UserProfile
  /** "accepted" once the person has set a password. */
  invitation_status?: string
  /** Lists of people hold the photo here. */
  avatar?: Attachment | null
  /** The groups of a teacher, by their names. */
  group_ids?: string[]
  /** The children of a parent or pickup person. */
  children?: FamilyChild[]
}

/** A child as the records of its family hold it. */
export type FamilyChild = {
  _id: string
  name: string
  avatar?: Attachment | null
  dob?: string
  stage?: StudentStage
  groups?: Pick<GroupMembership, 'name' | 'primary'>[]
}

export type Role = {
  _id: string
  name: UserRole
  user_count: number
  members: Pick<UserSummary, 'name' | 'avatar'>[]
}

/** A row of the teachers' list. */
export type TeacherSummary = {
  _id: string
  ref_id: string
  name: string
  avatar?: Attachment | null
  phone?: string
  official_email: string
  state: UserState
  invitation_status?: string
  rooms?: TeacherRoom[]
  room_count: number
}

/** Who can show a family around: administrators, and teachers. */
export type TourOrganizer = User | TeacherSummary

/** A room by its `ref_id`, which stands here as `_id`. */
export type TeacherRoom = Pick<Group, '_id' | 'name' | 'email'>

export type InvitationBody = {
  user: {
    email: string
    role_name: UserRole
    profile_attributes: Partial<UserProfile>
    sex?: string
    children?: string | string[]
    rooms?: string[]
  }
}

export type UpdateProfileBody = {
  user: { profile_attributes: Partial<UserProfile> } & Partial<Omit<User, 'profile'>>
}

/**
 * The people of the school: lists by role, invitations, profiles and states. Whoever comes, goes or moves also changes
 * the groups.
 */
export const usersApi = baseApi.injectEndpoints({
  endpoints: build => ({
    user: build.query<User, string>({
      query: id => path`/users/${id}`,
      transformResponse: (answer: { user: User }) => answer.user,
      providesTags: ['User'],
    }),
    updateUserProfile: build.mutation<{ done: boolean }, { userId: string; body: UpdateProfileBody }>({
      query: ({ userId, body }) => ({ url: path`/users/${userId}/update_profile`, method: RestMethods.PUT, body }),
      invalidatesTags: ['User', 'Student'],
    }),
    roleListing: build.query<{ roles: Role[] }, ListQuery>({
      query: params => ({ url: '/roles', params }),
      providesTags: ['User'],
    }),
    getAdminListing: build.query<PagedList<'users', User>, ListQuery>({
      query: params => ({ url: '/admins', params }),
      providesTags: ['User'],
    }),
    getTeacherListing: build.query<PagedList<'users', TeacherSummary>, ListQuery>({
      query: params => ({ url: '/teachers', params }),
      providesTags: ['User'],
    }),
    getTourOrganizerListing: build.query<PagedList<'users', TourOrganizer>, ListQuery>({
      query: params => ({ url: '/users/assignees', params }),
      providesTags: ['User'],
    }),
    getParentListing: build.query<PagedList<'users', User>, ListQuery>({
      query: params => ({ url: '/parents', params }),
      providesTags: ['User'],
    }),
    getAuthorizedPickupsListing: build.query<PagedList<'users', User>, ListQuery>({
      query: params => ({ url: '/authorized_pickups', params }),
      providesTags: ['User'],
    }),
    guestUser: build.query<{ users: User[] }, { params: ListQuery }>({
      query: ({ params }) => ({ url: '/guest_users', params }),
      providesTags: ['User'],
    }),
    /** For menus: every parent of a guest child. */
    allGuestUsers: build.query<User[], void>({
      queryFn: (_, _api, _options, read) =>
        readWholeList<User>(read, '/guest_users', 'users', { query: '', filter: { state: [UserState.ACTIVE] } }),
      providesTags: ['User'],
    }),
    userInvitation: build.mutation<unknown, { body: InvitationBody }>({
      query: ({ body }) => ({ url: '/users/invitation', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const params = { email: (body as InvitationBody).user.email }
          return (
            ((await ask({ url: 'users/email_checker', params })) as { exists?: boolean } | undefined)?.exists === true
          )
        },
      },
      invalidatesTags: ['User', 'Student', 'Group'],
    }),
    userReinvitation: build.mutation<unknown, { userId: string }>({
      query: ({ userId }) => ({ url: path`/users/${userId}/re_invite`, method: RestMethods.POST }),
      extraOptions: { unanswered: 'fail' },
      invalidatesTags: ['User'],
    }),
    userStateUpdate: build.mutation<
      unknown,
      { userId: string; body: { user: { state: UserState; new_assignees?: string[] } } }
    >({
      query: ({ userId, body }) => ({ url: path`/users/${userId}/state_updater`, method: RestMethods.PUT, body }),
      invalidatesTags: ['User', 'Group'],
    }),
    changeRoom: build.mutation<unknown, { userId: string; body: { user: { group_ids: string[] } } }>({
      query: ({ userId, body }) => ({ url: path`teachers/${userId}/change_rooms`, method: RestMethods.PUT, body }),
      invalidatesTags: ['User', 'Group'],
    }),
    deleteUser: build.mutation<unknown, { userId: string }>({
      query: ({ userId }) => ({ url: path`users/${userId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['User', 'Student', 'Group'],
    }),
    /** `ids` are the colleagues who take over. */
    deleteTeacher: build.mutation<unknown, { userId: string; body: { user: { ids: string[] } } }>({
      query: ({ userId, body }) => ({ url: path`teachers/${userId}`, method: RestMethods.DELETE, body }),
      invalidatesTags: ['User', 'Group'],
    }),
    teacherClassrooms: build.query<{ rooms: TeacherRoom[] }, { teacherId: string; params: ListQuery }>({
      query: ({ teacherId, params }) => ({ url: path`teachers/${teacherId}/assigned_classes`, params }),
      providesTags: ['User'],
    }),
    familyTree: build.query<{ family_members: User[] }, { userId: string }>({
      query: ({ userId }) => path`users/${userId}/family_tree`,
      providesTags: ['User'],
    }),
    specificUsers: build.query<unknown, { params: Record<string, unknown> }>({
      query: ({ params }) => ({ url: '/users/shared_with', params }),
    }),
    /** The parent with this address pays the family's bills from now on. */
    updatePrimaryParent: build.mutation<unknown, { body: { profile: { email: string; payee: true } } }>({
      query: ({ body }) => ({ url: '/parents/update_primary_parent', method: RestMethods.PUT, body }),
      invalidatesTags: ['User', 'Student'],
    }),
    regenerateAttendancePinCode: build.mutation<unknown, { userId: string }>({
      query: ({ userId }) => ({ url: path`/users/${userId}/regenerate_attendance_pin_code`, method: RestMethods.PUT }),
      invalidatesTags: ['User'],
    }),
  }),
})

export const {
  useUserQuery,
  useUpdateUserProfileMutation,
  useRoleListingQuery,
  useGetAdminListingQuery,
  useGetTeacherListingQuery,
  useGetTourOrganizerListingQuery,
  useGetParentListingQuery,
  useGetAuthorizedPickupsListingQuery,
  useGuestUserQuery,
  useAllGuestUsersQuery,
  useUserInvitationMutation,
  useUserReinvitationMutation,
  useUserStateUpdateMutation,
  useChangeRoomMutation,
  useDeleteUserMutation,
  useDeleteTeacherMutation,
  useTeacherClassroomsQuery,
  useFamilyTreeQuery,
  useLazyFamilyTreeQuery,
  useSpecificUsersQuery,
  useUpdatePrimaryParentMutation,
  useRegenerateAttendancePinCodeMutation,
} = usersApi

import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import { type ListQuery, type PagedList, readWholeList } from './lists'
import { path } from './path'
import type { UserSummary } from './records'

/** A room of the school. */
export type Group = {
  _id: string
  ref_id: string
  name: string
  email?: string
  phone?: string
  avatar?: Attachment | null
  capacity?: number
  student_count?: number
  /** The staff of the room. */
  user_ids?: string[]
  teachers?: Pick<UserSummary, '_id' | 'name' | 'avatar'>[]
  students?: {
    _id: string
    /** The child's membership in this room, which is what a change names. */
    group_membership_id: string
    name: string
    avatar?: Attachment | null
    stage: StudentStage
  }[]
}

export type GroupBody = {
  group: Partial<Omit<Group, 'students' | 'teachers'>> & {
    type: 'room'
    /** Members to add come without `_id`, members to remove with `_destroy`. */
    group_memberships_attributes: { _id?: string; child_id: string; _destroy?: true }[]
  }
}

/** The rooms of the school. */
const groupsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    groups: build.query<PagedList<'rooms', Group>, { params: ListQuery & { for_uam?: 'true' } }>({
      query: ({ params }) => ({ url: '/groups/rooms', params }),
      providesTags: ['Group'],
    }),
    /** For menus and pickers: every room, however many there are. */
    allGroups: build.query<Group[], void>({
      queryFn: (_, _api, _options, read) => readWholeList<Group>(read, '/groups/rooms', 'rooms'),
      providesTags: ['Group'],
    }),
    group: build.query<Group, { groupId: string }>({
      query: ({ groupId }) => path`/groups/${groupId}`,
      transformResponse: (answer: { group: Group }) => answer.group,
      providesTags: ['Group'],
    }),
    createGroup: build.mutation<unknown, { body: GroupBody }>({
      query: ({ body }) => ({ url: '/groups', method: RestMethods.POST, body }),
      invalidatesTags: ['Group'],
    }),
    updateGroup: build.mutation<unknown, { groupId: string; body: GroupBody }>({
      query: ({ groupId, body }) => ({ url: path`/groups/${groupId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Group'],
    }),
  }),
})

export const { useGroupsQuery, useAllGroupsQuery, useGroupQuery, useCreateGroupMutation, useUpdateGroupMutation } =
  groupsApi

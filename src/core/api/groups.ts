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
    /** The `ref_id` of lists. */
    _id: string
    /** The child's membership in this room, which is what a change names. */
    group_membership_id: string
    name: string
    avatar?: Attachment | null
    stage: StudentStage
  }[]
}

export type GroupBody = {
  group: Partial<Omit<Group, 'students' | 'teachers' | 'capacity'>> & {
    type: 'room'
    capacity?: number | string
    /** Members to add come without `_id`, members to remove with `_destroy`. */
    group_memberships_attributes: { _id?: string; child_id: string; _destroy?: true }[]
  }
}

const areSame = (a: string[] = [], b: string[] = []) => a.length === b.length && a.every(id => b.includes(id))

/** Whether a room stands in the school's records as it was sent. */
const isAsSent = (saved: Group | undefined, { name, email, phone, capacity }: GroupBody['group']) =>
  saved?.name === name &&
  saved?.email === email &&
  saved?.phone === phone &&
  Number(saved?.capacity) === Number(capacity)

/** Says that the list of teachers is narrowed by them. */
type GroupsFor = { for_uam?: 'true' }

/** The rooms of the school. Whoever joins or leaves one finds that in the lists of children and people, too. */
export const groupsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    groups: build.query<PagedList<'rooms', Group>, { params: ListQuery & GroupsFor }>({
      query: ({ params }) => ({ url: '/groups/rooms', params }),
      providesTags: ['Group'],
    }),
    /** For menus and pickers: every room, however many there are. */
    // biome-ignore lint/suspicious/noConfusingVoidType: most callers have nothing to say about it
    allGroups: build.query<Group[], GroupsFor | void>({
      queryFn: (params, _api, _options, read) => readWholeList<Group>(read, '/groups/rooms', 'rooms', params ?? {}),
      providesTags: ['Group'],
    }),
    group: build.query<Group, { groupId: string }>({
      query: ({ groupId }) => path`/groups/${groupId}`,
      transformResponse: (answer: { group: Group }) => answer.group,
      providesTags: ['Group'],
    }),
    createGroup: build.mutation<unknown, { body: GroupBody }>({
      query: ({ body }) => ({ url: '/groups', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { group } = body as GroupBody
          const params = { page: 1, per_page: 10, query: group.name }
          const answer = (await ask({ url: '/groups/rooms', params })) as { rooms: Group[] } | undefined
          return !!answer?.rooms.some(room => isAsSent(room, group))
        },
      },
      invalidatesTags: ['Group', 'Student', 'User'],
    }),
    updateGroup: build.mutation<unknown, { groupId: string; body: GroupBody }>({
      query: ({ groupId, body }) => ({ url: path`/groups/${groupId}`, method: RestMethods.PUT, body }),
      extraOptions: {
        // Sent twice, it could put a child into the room twice.
        async unanswered({ url, body }, ask) {
          const { group } = body as GroupBody
          const { group: saved } = ((await ask(url)) ?? {}) as { group?: Group }
          const members = group.group_memberships_attributes
          const isMember = (id: string) => saved?.students?.some(({ _id }) => _id === id) ?? false
          return (
            isAsSent(saved, group) &&
            areSame(saved?.user_ids, group.user_ids) &&
            members.every(({ child_id, _destroy }) => isMember(child_id) !== Boolean(_destroy))
          )
        },
      },
      invalidatesTags: ['Group', 'Student', 'User'],
    }),
  }),
})

export const { useGroupsQuery, useAllGroupsQuery, useGroupQuery, useCreateGroupMutation, useUpdateGroupMutation } =
  groupsApi

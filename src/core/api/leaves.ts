import { type LeaveTypes, TimePeriods } from '../enums/attendance'
import type { Attachment } from './attachments'
import type { AttendanceStudent } from './attendance'
import { baseApi, RestMethods } from './baseApi'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { GroupMembership, UserSummary } from './records'

/** A notice that a child stays at home. */
export type Leave = {
  _id: string
  ref_id: string
  type: LeaveTypes
  /** Both days count; "YYYY-MM-DD". */
  start_date: string
  end_date: string
  reason?: string
  attachment?: Attachment[]
  child_id?: string
  student?: AttendanceStudent
  rooms?: GroupMembership[]
  applied_by?: Pick<UserSummary, 'name' | 'email' | 'avatar'>
  /** Of a leave that is part of a longer one, whose own days stand in `range_details`. */
  leave_range_id?: string
  range_details?: { start_date: string; end_date: string }
}

/** A changed leave brings back every field that it was read with. */
export type LeaveBody = {
  leave: Pick<Leave, 'type' | 'start_date' | 'end_date' | 'reason' | 'attachment'> & { child_id: string }
}

type ChildLeaves = PagedList<'leaves', Leave>

/** The absences that families report. They take lunches off, too. */
const leavesApi = baseApi.injectEndpoints({
  endpoints: build => ({
    leaves: build.query<PagedList<'leaves', Leave>, ListQuery>({
      query: params => ({ url: '/leaves', params }),
      providesTags: ['Leave'],
    }),
    leave: build.query<{ leave: Leave }, string>({
      query: leaveId => path`/leaves/${leaveId}`,
      providesTags: ['Leave'],
    }),
    childLeave: build.query<ChildLeaves, ListQuery & { childId: string }>({
      query: ({ childId, ...params }) => ({ url: path`/leaves/${childId}/child_leaves`, params }),
      providesTags: ['Leave'],
    }),
    createLeave: build.mutation<unknown, { body: LeaveBody }>({
      query: ({ body }) => ({ url: '/leaves', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { child_id, type, start_date, end_date } = (body as LeaveBody).leave
          const params = { page: 1, per_page: 50, query: '', filter: { period: TimePeriods.YEARLY, start_date } }
          const answer = (await ask({ url: path`/leaves/${child_id}/child_leaves`, params })) as ChildLeaves | undefined
          return !!answer?.leaves.some(
            leave => leave.type === type && leave.start_date === start_date && leave.end_date === end_date,
          )
        },
      },
      invalidatesTags: ['Leave', 'Attendance', 'Meal'],
    }),
    editLeave: build.mutation<unknown, { leaveId: string; body: LeaveBody }>({
      query: ({ leaveId, body }) => ({ url: path`/leaves/${leaveId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['Leave', 'Attendance', 'Meal'],
    }),
    deleteLeave: build.mutation<unknown, { leaveId: string }>({
      query: ({ leaveId }) => ({ url: path`/leaves/${leaveId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['Leave', 'Attendance', 'Meal'],
    }),
    /** What an absence means for the child's lunches, in words. */
    leaveCheckMeal: build.mutation<
      { message?: string },
      { childId: string; body: { leave: Pick<Leave, 'type' | 'start_date' | 'end_date'> } }
    >({
      query: ({ childId, body }) => ({
        url: path`/leaves/${childId}/check_meal_subscription`,
        method: RestMethods.PUT,
        body,
      }),
      extraOptions: { unanswered: 'fail' },
    }),
  }),
})

export const {
  useLeavesQuery,
  useLeaveQuery,
  useChildLeaveQuery,
  useCreateLeaveMutation,
  useEditLeaveMutation,
  useDeleteLeaveMutation,
  useLeaveCheckMealMutation,
} = leavesApi

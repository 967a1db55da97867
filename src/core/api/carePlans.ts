import type { StudentStage } from '../enums/students'
import { baseApi, RestMethods } from './baseApi'
import { path } from './path'

/** The chosen weekdays of one part of the day, and when it begins and ends ("HH:mm"). */
export type PlanPart = { option_id: string; selected_days: string[]; start_time: string; end_time: string }

type PlanParts = {
  mornings: PlanPart
  afternoons?: PlanPart
  early_birds?: PlanPart
  evenings?: PlanPart
  special_days?: Omit<PlanPart, 'option_id'> & { option_ids: string[] }
}

/** The care that a child gets every week. */
export type MyPlan = PlanParts & { total_cost: number; age_group_id: string }

type ChosenOption = Pick<PlanPart, 'option_id' | 'selected_days'>

/** A care plan while it is being chosen. */
export type PreferredPlans = {
  plan_id?: string
  mornings?: ChosenOption
  afternoons?: ChosenOption
  extended_care?: { early_birds?: ChosenOption; evenings?: ChosenOption }
  special_days?: { option_ids: string[] }
}

type PlanPartCost = { selected_days: string[]; start_time: string; end_time: string; cost: number }

/** The price of a care plan, and of its parts. */
export type PlanCost = {
  stage?: StudentStage
  /** `day` counts the days of a week. */
  mornings?: PlanPartCost & { day: number }
  afternoons?: PlanPartCost & { day: number }
  extended_care?: { early_birds?: PlanPartCost; evenings?: PlanPartCost }
  special_days?: PlanPartCost
  total_cost: number
  discounted_total_cost?: number
}

export type PlanChangeRequest = PlanParts & {
  _id: string
  /** The id under which a review is sent. */
  ref_id: string
  status: 'pending' | 'approved' | 'rejected'
  /** True once the change is in force. */
  applied?: boolean
  request_date: string
  type?: string
  transition?: boolean
  age_group_id: string
  total_cost: number
}

/** A child's care plan and the requests to change it. */
const carePlansApi = baseApi.injectEndpoints({
  endpoints: build => ({
    studentPlan: build.query<{ my_plan?: MyPlan }, string>({
      query: childId => path`/children/${childId}/my_plan`,
      providesTags: ['StudentPlan'],
    }),
    childPlanChangeRequests: build.query<{ change_requests: PlanChangeRequest[] }, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/plan_change_requests`,
      providesTags: ['StudentPlan'],
    }),
    /** "valid" when the child may move on to its next stage. */
    childStageTransitionCheck: build.query<{ message: string }, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/stage_transition_check`,
    }),
    childPlanChangeRequest: build.mutation<
      { refund?: unknown },
      { studentId: string; body: PreferredPlans & { transition?: true; stage?: string } }
    >({
      query: ({ studentId, body }) => ({
        url: path`/change_requests/${studentId}/plan_change`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['StudentPlan'],
    }),
    updateChildPlanChangeRequest: build.mutation<
      { refund?: unknown },
      { changeRequestId: string; body: PreferredPlans }
    >({
      query: ({ changeRequestId, body }) => ({
        url: path`/change_requests/${changeRequestId}`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['StudentPlan'],
    }),
    updateChildPlanChangeRequestState: build.mutation<
      unknown,
      { changeRequestId: string; body: { status: 'approved' | 'rejected' } }
    >({
      query: ({ changeRequestId, body }) => ({
        url: path`/change_requests/${changeRequestId}/state_update`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['StudentPlan'],
    }),
    cancelChildPlanChangeRequest: build.mutation<unknown, { changeRequestId: string }>({
      query: ({ changeRequestId }) => ({
        url: path`/change_requests/${changeRequestId}`,
        method: RestMethods.DELETE,
      }),
      invalidatesTags: ['StudentPlan'],
    }),
  }),
})

export const {
  useStudentPlanQuery,
  useChildPlanChangeRequestsQuery,
  useChildStageTransitionCheckQuery,
  useChildPlanChangeRequestMutation,
  useUpdateChildPlanChangeRequestMutation,
  useUpdateChildPlanChangeRequestStateMutation,
  useCancelChildPlanChangeRequestMutation,
} = carePlansApi

import type { TimePeriods } from '../enums/attendance'
import type { PlanChangeRequestsStatus } from '../enums/carePlans'
import type { StudentStage } from '../enums/students'
import type { Attachment } from './attachments'
import { baseApi, RestMethods } from './baseApi'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'

type PlanPartCost = { selected_days: string[]; start_time: string; end_time: string; cost: number }

/** The chosen weekdays of one part of the day, when it begins and ends ("HH:mm"), and its price a month. */
export type PlanPart = PlanPartCost & { option_id: string }

type PlanParts = {
  mornings: PlanPart
  afternoons?: PlanPart
  early_birds?: PlanPart
  evenings?: PlanPart
  special_days?: PlanPartCost & { option_ids: string[] }
}

/** The care that a child gets every week. */
export type MyPlan = PlanParts & { total_cost: number; age_group_id: string }

/** Where a child of some age belongs, and which options it has. */
export type OfferedPlan = { _id: string; age_group_id: string; plan_category_id: string; stage: StudentStage }

/** Something that a care plan can be made of. */
export type PlanFragment = {
  _id: string
  /** Of a special day its weekday. */
  name?: string
  type: 'standard' | 'add_on' | 'special'
  day_part: 'morning' | 'afternoon'
  /** Days a week. */
  day: number
  cost: number
  /** Weekdays on which it can't be booked. */
  disallowed_days?: string[]
  /** "HH:mm" */
  start_time: string
  end_time: string
  plan_id: string
}

export type PlanFragmentParams = {
  plan_category_id: string
  age_group_id: string
  dob?: string
  /** Parts of the day, joined by commas. */
  option: string
  /** Kinds of options, joined by commas. */
  types: string
}

export type ChosenOption = Pick<PlanPart, 'option_id' | 'selected_days'>

/** A care plan while it is being chosen. */
export type PreferredPlans = {
  plan_id?: string
  mornings?: ChosenOption
  afternoons?: ChosenOption
  extended_care?: { early_birds?: ChosenOption; evenings?: ChosenOption }
  special_days?: { option_ids: string[] }
}

/** What is added to the mornings. */
export type PlanAdditions = Pick<PreferredPlans, 'afternoons' | 'extended_care' | 'special_days'>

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
  ref_id: string
  status: PlanChangeRequestsStatus
  /** True once the change is in force. */
  applied?: boolean
  /** Days are "YYYY-MM-DD". */
  request_date: string
  effect_from: string
  /** "downgrade" for a plan that costs less. */
  type?: string
  /** True when the child moves on to its next stage. */
  transition?: boolean
  age_group_id: string
  total_cost: number
}

/** The parts of a care plan that have days of their own. */
export type PlanPartName = keyof PlanParts

/** A request as the office reviews it, beside the plan that the child has. */
export type PlanChangeRequestRow = PlanChangeRequest & {
  child: { name: string; stage: StudentStage; avatar?: Attachment | null }
  groups: { _id: string; name: string }[]
  /** Absent for a child that has no plan yet. */
  current_plan?: Partial<Record<PlanPartName, { selected_days: string[] }>> & { total_cost: number }
  /** What isn't named stays as it is. */
  changes_requested: Partial<Record<PlanPartName, { added?: string[]; removed?: string[] }>>
}

export type PlanChangeRequestFilter = {
  period: TimePeriods
  /** "YYYY-MM-DD"; the empty text stands for all dates. */
  effect_from: string
  group_id: string[] | null
  stage: null
}

/** A child's care plan, what plans are made of and cost, and the requests to change them. */
const carePlansApi = baseApi.injectEndpoints({
  endpoints: build => ({
    /** For a child that isn't at the school yet. The refusal says why there is no plan for it. */
    myPlan: build.query<OfferedPlan, { params: { dob: string; start_date: string } }>({
      query: ({ params }) => ({ url: '/leads/my_plan', params }),
      transformResponse: (answer: { my_plan: OfferedPlan }) => answer.my_plan,
    }),
    /** Those for fewer days a week come first. */
    planFragment: build.query<PlanFragment[], { params: PlanFragmentParams }>({
      query: ({ params }) => ({ url: '/leads/plan_fragment', params }),
      transformResponse: (answer: { plan_fragment: PlanFragment[] }) =>
        [...answer.plan_fragment].sort((a, b) => a.day - b.day),
    }),
    planCost: build.query<PlanCost, { body: { preferred_plans: PreferredPlans } }>({
      query: ({ body }) => ({ url: '/leads/plan_cost', method: RestMethods.POST, body }),
      transformResponse: (answer: { plan_cost: PlanCost }) => answer.plan_cost,
    }),
    plans: build.query<{ plans: PlanFragment[] }, void>({ query: () => '/leads/latest_plans' }),
    /** "valid", or what the plan lacks in words. */
    checkMinimumHours: build.query<
      { message: string },
      { body: { preferred_plans: PreferredPlans; date_of_birth?: string; age_group_id: string } }
    >({
      query: ({ body }) => ({ url: '/leads/check_minimum_hours', method: RestMethods.POST, body }),
      providesTags: ['StudentPlan'],
    }),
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
    planChangeRequests: build.query<
      PagedList<'change_requests', PlanChangeRequestRow>,
      ListQuery & { filter: PlanChangeRequestFilter }
    >({
      query: params => ({ url: '/change_requests', params }),
      providesTags: ['StudentPlan'],
    }),
    // A new request takes the place of the one that waits for its review: sent twice, it is still one.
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
      { changeRequestId: string; body: { status: Exclude<PlanChangeRequestsStatus, 'pending'> } }
    >({
      query: ({ changeRequestId, body }) => ({
        url: path`/change_requests/${changeRequestId}/state_update`,
        method: RestMethods.PUT,
        body,
      }),
      // What is approved on its day is in force at once: the child has other hours, and perhaps another stage.
      invalidatesTags: ['StudentPlan', 'Student', 'Attendance'],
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
  useMyPlanQuery,
  useLazyMyPlanQuery,
  usePlanFragmentQuery,
  usePlanCostQuery,
  usePlansQuery,
  useCheckMinimumHoursQuery,
  useStudentPlanQuery,
  useChildPlanChangeRequestsQuery,
  useChildStageTransitionCheckQuery,
  usePlanChangeRequestsQuery,
  useChildPlanChangeRequestMutation,
  useUpdateChildPlanChangeRequestMutation,
  useUpdateChildPlanChangeRequestStateMutation,
  useCancelChildPlanChangeRequestMutation,
} = carePlansApi

/** Reads everything about a child's care anew that is on screen. */
export const readCareAnew = () => baseApi.util.invalidateTags(['Student', 'StudentPlan'])

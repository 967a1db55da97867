import type { TimePeriods } from '../enums/attendance'
import type { MealActivityLogTagType, MealSubscriptionRequestType, MealSubscriptionType } from '../enums/meals'
import type { StudentStage } from '../enums/students'
import { baseApi, RestMethods } from './baseApi'
import type { StudentSummary } from './children'
import type { ListQuery, PagedList } from './lists'
import { path } from './path'
import type { GroupMembership, UserSummary } from './records'

/** The child for whom lunches are ordered. */
export type MealChild = Pick<StudentSummary, '_id' | 'name' | 'stage' | 'dob' | 'avatar' | 'rooms'> & {
  health_concern_categories?: string[]
}

/** An order of lunches. Days are "YYYY-MM-DD". */
export type MealSubscriptionRequest = {
  ref_id: string
  /** False once it has been stopped. */
  active: boolean
  subscription_type: MealSubscriptionRequestType
  start_date: string
  /** Of an order for specific weeks, which run from Monday to Sunday. */
  end_date?: string | null
  child_info: MealChild
}

/** What the kitchen knows of a child. */
export type MealConcern = {
  /** Empty for a child without lunches. */
  diet?: MealSubscriptionType | ''
  health_concern_categories?: string[]
}

/** A day without lunch within an order. */
export type DailySubscriptionCancellation = { _id: string; cancelled_for_date: string }

/** A child who gets lunch on a day, or in a week. */
export type DailySubscription = {
  _id: string
  diet?: MealSubscriptionType | ''
  /** In the list of a week: Monday is 2, Friday 6. */
  days_with_subscription?: number[]
  child_info: MealChild
}

export type MealListFilter = {
  period: TimePeriods
  date: string
  stage: StudentStage[] | null
  child_id: null
  diet_type?: MealSubscriptionType[] | null
  group?: string[] | null
}

/** How many children get which lunch. */
export type MealStats = { items?: Partial<Record<MealSubscriptionType | 'not_registered_for_meal', number>> }

export type MealActivityLog = {
  _id: string
  meta: { tag: MealActivityLogTagType; effective_date: string; effective_end_date?: string }
  performed_on_date: string
  actor: Pick<UserSummary, '_id' | 'name' | 'email' | 'avatar'>
  student: { _id: string; name: string; stage: StudentStage; rooms?: Pick<GroupMembership, 'name' | 'primary'>[] }
  /** In words. */
  action?: string
}

export type MealActivityLogFilter = {
  period: TimePeriods
  performed_on_date: string
  stage: StudentStage[] | null
}

export type MealSubscriptionBody = {
  subscription_request: Pick<MealSubscriptionRequest, 'subscription_type' | 'start_date'> & {
    child_id: string
    end_date?: string
  }
}
export type MealCancellationBody = {
  child_id: string
  daily_subscription_cancellation: { dates: string[]; reason?: string }
}

type Subscriptions = { active_meal_subscription: MealSubscriptionRequest[] }
type CancelledDates = { cancelled_dates: string[] }

/** The children's lunches: what families order and take back, and what the kitchen sees of it. */
const mealsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    mealList: build.query<PagedList<'daily_subscriptions', DailySubscription>, ListQuery & { filter: MealListFilter }>({
      query: params => ({ url: '/daily_subscription', params }),
      providesTags: ['Meal'],
    }),
    mealDailyStats: build.query<MealStats, { date: string }>({
      query: params => ({ url: '/meal_stats/daily', params }),
      providesTags: ['Meal'],
    }),
    mealOverallStats: build.query<MealStats, void>({
      query: () => '/meal_stats/overall',
      providesTags: ['Meal'],
    }),
    dailySubsCancellation: build.mutation<unknown, { body: MealCancellationBody }>({
      query: ({ body }) => ({ url: '/daily_subscription_cancellation', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { child_id, daily_subscription_cancellation } = body as MealCancellationBody
          const url = path`/meal_subscription_request/${child_id}/daily_meal_cancelled_dates`
          const answer = (await ask(url)) as CancelledDates | undefined
          return daily_subscription_cancellation.dates.every(day => answer?.cancelled_dates.includes(day))
        },
      },
      invalidatesTags: ['Meal'],
    }),
    /** Stops all orders of a child; `end_date` is its last day with lunch. */
    mealSubsCancellation: build.mutation<
      { end_date?: string },
      { childId: string; body: { subscription_request: { active: false } } }
    >({
      query: ({ childId, body }) => ({
        url: path`/meal_subscription_request/${childId}/cancel_all_subscriptions`,
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Meal'],
    }),
    activeMealSubscription: build.query<Subscriptions, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/active_meal_subscription`,
      providesTags: ['Meal'],
    }),
    mealConcern: build.query<{ meal_concern?: MealConcern }, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/meal_concern`,
      providesTags: ['Meal'],
    }),
    mealSubscriptionRequest: build.mutation<unknown, { body: MealSubscriptionBody }>({
      query: ({ body }) => ({ url: '/meal_subscription_request', method: RestMethods.POST, body }),
      extraOptions: {
        async unanswered({ body }, ask) {
          const { child_id, ...wanted } = (body as MealSubscriptionBody).subscription_request
          const answer = (await ask(path`/children/${child_id}/active_meal_subscription`)) as Subscriptions | undefined
          return !!answer?.active_meal_subscription.some(
            ({ active, subscription_type, start_date, end_date }) =>
              active &&
              subscription_type === wanted.subscription_type &&
              start_date === wanted.start_date &&
              end_date === wanted.end_date,
          )
        },
      },
      invalidatesTags: ['Meal'],
    }),
    dailySubsCancellationList: build.query<
      PagedList<'daily_subscription_cancellations', DailySubscriptionCancellation>,
      { params: ListQuery }
    >({
      query: ({ params }) => ({ url: '/daily_subscription_cancellation', params }),
      providesTags: ['Meal'],
    }),
    cancelledDailySubscription: build.query<
      { cancelled_daily_subscriptions: DailySubscriptionCancellation[] },
      { childId: string }
    >({
      query: ({ childId }) => path`/daily_subscription_cancellation/${childId}/cancelled_daily_subscription`,
      providesTags: ['Meal'],
    }),
    reactivateDailySubscription: build.mutation<
      unknown,
      { body: { daily_subscription_cancellation: { cancelled_subscription_ids: string[] } } }
    >({
      query: ({ body }) => ({
        url: '/daily_subscription_cancellation/reactivate_daily_subscription',
        method: RestMethods.PUT,
        body,
      }),
      invalidatesTags: ['Meal'],
    }),
    dailyMealCancelledDates: build.query<CancelledDates, { childId: string }>({
      query: ({ childId }) => path`/meal_subscription_request/${childId}/daily_meal_cancelled_dates`,
      providesTags: ['Meal'],
    }),
    mealActivityLog: build.query<
      PagedList<'meal_activity_logs', MealActivityLog>,
      { params: ListQuery & { filter: MealActivityLogFilter } }
    >({
      query: ({ params }) => ({ url: '/meal_stats/activity_log_dashboard', params }),
      providesTags: ['Meal'],
    }),
  }),
})

export const {
  useMealListQuery,
  useMealDailyStatsQuery,
  useMealOverallStatsQuery,
  useDailySubsCancellationMutation,
  useMealSubsCancellationMutation,
  useActiveMealSubscriptionQuery,
  useMealConcernQuery,
  useMealSubscriptionRequestMutation,
  useDailySubsCancellationListQuery,
  useCancelledDailySubscriptionQuery,
  useReactivateDailySubscriptionMutation,
  useDailyMealCancelledDatesQuery,
  useMealActivityLogQuery,
} = mealsApi

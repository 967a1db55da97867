import type { MealSubscriptionRequestType } from '../enums/meals'
import { baseApi } from './baseApi'
import { path } from './path'

export type MealSubscriptionRequest = {
  ref_id: string
  active: boolean
  subscription_type: MealSubscriptionRequestType
  start_date: string
  end_date?: string | null
}

/** The children's lunches. */
const mealsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    activeMealSubscription: build.query<{ active_meal_subscription: MealSubscriptionRequest[] }, { childId: string }>({
      query: ({ childId }) => path`/children/${childId}/active_meal_subscription`,
      providesTags: ['Meal'],
    }),
  }),
})

export const { useActiveMealSubscriptionQuery } = mealsApi

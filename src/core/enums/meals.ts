/** What a child eats. */
export const MealSubscriptionType = { VEG: 'veg', GLUTEN_FREE: 'gluten_free', NON_VEG: 'non_veg' } as const
export type MealSubscriptionType = (typeof MealSubscriptionType)[keyof typeof MealSubscriptionType]

export const MEAL_SUBSCRIPTION_OPTIONS = [
  { name: 'Gluten-Free', value: MealSubscriptionType.GLUTEN_FREE },
  { name: 'Vegetarian', value: MealSubscriptionType.VEG },
  { name: 'Non-Vegetarian', value: MealSubscriptionType.NON_VEG },
]

export const MealSubscriptionRequestType = {
  LONG_TERM_SUBSCRIPTION: 'long_term_subscription',
  SHORT_TERM_SUBSCRIPTION: 'short_term_subscription',
} as const
export type MealSubscriptionRequestType = (typeof MealSubscriptionRequestType)[keyof typeof MealSubscriptionRequestType]

/** The scopes in which lunches are counted. */
export const MealStatsType = { DAILY: 'daily', OVERALL: 'overall' } as const
export type MealStatsType = (typeof MealStatsType)[keyof typeof MealStatsType]

/** What an entry of the log of lunches tells. */
export const MealActivityLogTagType = {
  CANCELLATION: 'cancellation',
  SUBSCRIPTION_REQUEST: 'subscription_request',
} as const
export type MealActivityLogTagType = (typeof MealActivityLogTagType)[keyof typeof MealActivityLogTagType]

import type { MealSubscriptionRequest } from '@/core/api/meals'
import { MealSubscriptionType } from '@/core/enums/meals'
import { DateUtils } from '@/core/utils/DateUtils'
import { isLongTerm } from '@/features/plans-meals/parts/mealDays'

type Subscription = Pick<MealSubscriptionRequest, 'active' | 'subscription_type' | 'start_date' | 'end_date'>

const diets: string[] = Object.values(MealSubscriptionType)

/** How it stands with a child's lunches. Of its records the first one alone decides. `diet` is that of its profile. */
export function readMealState(subscriptions: Subscription[], diet: string | undefined) {
  const [first] = subscriptions
  const isSubscribed = first?.active === true
  const goesOn = isLongTerm(subscriptions)
  const hasDiet = diet !== undefined && diets.includes(diet)
  return {
    isSubscribed,
    /** For some weeks only, which can be extended. */
    isForWeeks: isSubscribed && !goesOn,
    maySubscribe: hasDiet,
    hint: isSubscribed && !goesOn ? undefined : hintOf(first, isSubscribed, hasDiet),
  }
}

function hintOf(first: Subscription | undefined, isSubscribed: boolean, hasDiet: boolean) {
  if (!hasDiet) return { textKey: 'HINT_NOT_CHOSEN_DIET_TYPE' }
  return isSubscribed
    ? { textKey: 'HINT_LONG_TERM_MEAL_SUBS', params: { date: DateUtils.formatDate(first!.start_date) } }
    : { textKey: 'QUEST_NO_MEAL_SUBS' }
}

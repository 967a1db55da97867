import type { MealSubscriptionRequest } from '@/core/api/meals'
import { MealSubscriptionRequestType } from '@/core/enums/meals'
import { dayjs } from '@/core/utils/dates'
import { listDays } from '@/ui/dates/monthGrid'

type Subscription = Pick<MealSubscriptionRequest, 'subscription_type' | 'start_date' | 'end_date'>

/** The first of a child's records tells whether its lunches go on until somebody stops them. */
export const isLongTerm = ([first]: Subscription[]) =>
  first?.subscription_type === MealSubscriptionRequestType.LONG_TERM_SUBSCRIPTION

/** Every day of the weeks for which lunches are ordered, "YYYY-MM-DD"; nothing when they go on without an end. */
export const listOrderedDays = (subscriptions: Subscription[]) =>
  isLongTerm(subscriptions)
    ? undefined
    : subscriptions.flatMap(({ start_date, end_date }) =>
        listDays(dayjs(start_date).startOf('week'), dayjs(end_date ?? start_date).endOf('week')),
      )

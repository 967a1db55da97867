import type { MealSubscriptionType } from '@/core/enums/meals'

type Place = { campId: string; childId: string }

/** What the page on which a place in a camp is paid learns from the one before. */
export type CampOrder = Place & { meal: 'true' | 'false'; mealType?: MealSubscriptionType; registeredId?: string }

export const campsPage = '/my-store/my-camp'

export const registrationPage = (place: Place) => `${campsPage}/register-camp?${query(place)}`
export const confirmationPage = (order: CampOrder) => `${campsPage}/register-camp/register-confirmation?${query(order)}`

/** What there is no answer for doesn't travel. As a text it would read "undefined". */
const query = (values: Record<string, string | undefined>) =>
  new URLSearchParams(Object.entries(values).filter((entry): entry is [string, string] => entry[1] !== undefined))

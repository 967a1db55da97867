import type { Camp, CampBody } from '@/core/api/camps'

/** What the office enters of a camp. Figures stay the text that was typed. */
export type CampValues = CampBody['camp']

/** What the form begins with. Of a known camp all goes back to the school, also what isn't shown. */
export const toValues = (camp?: Camp): CampValues =>
  camp ? { ...camp, cost: String(camp.cost), slots: String(camp.slots) } : { including_meal: false }

/** The days that can still be changed; a camp that has begun keeps the others. */
export const daysAhead = (dates: readonly string[], today: string) => dates.filter(day => day >= today)

/** Puts other days in the place of those that are still ahead. */
export const replaceDays = (dates: readonly string[], picked: readonly string[], today: string) => [
  ...dates.filter(day => day < today),
  ...picked,
]

import type { PreferredPlans } from '@/core/api/carePlans'
import type { PlanOption } from './planOptions'

type CareGroup = {
  key: 'early_birds' | 'evenings' | 'special_days'
  label: string
  note: { emoji: string; description: string }
  options: PlanOption[]
  /** The days on which the child is there anyway. */
  baseDays: string[]
}

/** The kinds of extended care that the school has for a plan. */
export function careGroups(options: PlanOption[], plan: PreferredPlans): CareGroup[] {
  const mornings = plan.mornings?.selected_days ?? []
  const afternoons = plan.afternoons?.selected_days ?? []
  const addOns = (part: string, days: string[]) =>
    options.filter(({ type, day_part, day }) => type === 'add_on' && day_part === part && day <= days.length)
  const specialDays = options.filter(
    ({ _id, type, day_part, name = '' }) =>
      (type === 'special' && day_part === 'afternoon' && mornings.includes(name)) ||
      plan.special_days?.option_ids.includes(_id),
  )
  const groups: CareGroup[] = [
    {
      key: 'early_birds',
      label: 'Early Bird',
      note: { emoji: '☀️', description: 'Early birds start from 7:30 am - 8:00 am' },
      options: addOns('morning', mornings),
      baseDays: mornings,
    },
    {
      key: 'evenings',
      label: 'Extended Care',
      note: { emoji: '🌔', description: 'Extended Care starts from 5:00 pm - 6:00 pm' },
      options: addOns('afternoon', afternoons),
      baseDays: afternoons,
    },
    {
      key: 'special_days',
      label: specialDays.every(({ name }) => name === 'Friday') ? 'Friday Extended Care' : 'Wed & Fri Extended Care',
      note: { emoji: '🌙', description: 'Extended care plans for the off-hours!' },
      options: specialDays,
      baseDays: [],
    },
  ]
  return groups.filter(group => group.options.length > 0)
}

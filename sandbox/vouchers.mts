import { school } from './school.mts'
import type { ExtraHours } from './seeds/extraCare.mts'

/** The pack that is sold: the oldest one. */
export const soldPack = () => [...school.vouchers].sort((a, b) => a.created_at.localeCompare(b.created_at))[0]!

/** Takes hours from a child's balance, or as many as there are. */
export function takeHours(childId: string, hours: number) {
  const balance = school.balances.get(childId)
  const taken = Math.min(balance?.remaining_hours ?? 0, hours)
  if (balance) balance.remaining_hours -= taken
  return taken
}

/** Cancels extra hours: what they had taken returns, once. */
export function giveBack(hours: ExtraHours) {
  const balance = school.balances.get(hours.child_id)
  if (balance) balance.remaining_hours += hours.taken
  Object.assign(hours, { state: 'cancelled', taken: 0 })
}

/** Adds to a child's balance what has been paid for. */
export function addHours(childId: string, hours: number) {
  const { remaining_hours, total_hours } = school.balances.get(childId) ?? { remaining_hours: 0, total_hours: 0 }
  school.balances.set(childId, { remaining_hours: remaining_hours + hours, total_hours: total_hours + hours })
}

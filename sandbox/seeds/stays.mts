import type { Signer } from '../../src/core/api/attendance.ts'
import type { User } from '../../src/core/api/users.ts'
import { addDays, addMinutes, listDays, now, today } from '../days.mts'
import { diceOf, hoursOn } from './care.mts'
import type { Child } from './children.mts'
import { isOnLeave, type StoredLeave } from './leaves.mts'

/** From a sign-in to its sign-out, if there was one. */
export type Stay = { from: string; fromBy: Signer; to?: string; toBy?: Signer }

export const stayKey = (childId: string, day: string) => `${day} ${childId}`

type Family = (child: Child) => Signer

const staff = { name: 'Noa Steiner', relation: 'SCHOOL_PERSONNEL' }
/** Most families of the sandbox have no people of their own. */
export const parentOf = ({ basic_profile }: Pick<Child, 'basic_profile'>) => ({
  name: `Andrea ${basic_profile.last_name}`,
  email: `andrea.${basic_profile.last_name?.toLowerCase()}@example.test`,
  relation: 'Mother',
})

/** What happened in the last two weeks and this morning, by child and day. */
export function seedStays(children: Child[], leaves: StoredLeave[], people: User[]) {
  const familyOf: Family = child => {
    const parent = people.find(({ _id }) => child.parent_ids.includes(_id))
    if (!parent) return { name: parentOf(child).name, relation: parentOf(child).relation }
    const { first_name, last_name, relation } = parent.profile
    return { name: `${first_name} ${last_name}`, relation }
  }
  const stays = new Map<string, Stay[]>()
  for (const day of listDays(addDays(today(), -14), today())) {
    for (const child of children) {
      const isHere = child.state === 'active' && child.basic_profile.start_date! <= day && hoursOn(child.care, day)
      if (!isHere || leaves.some(leave => isOnLeave(leave, child._id, day))) continue
      const seeded = day === today() ? stayToday(child, familyOf) : staysOn(child, day, familyOf)
      if (seeded.length > 0) stays.set(stayKey(child._id, day), seeded)
    }
  }
  return stays
}

function staysOn(child: Child, day: string, familyOf: Family): Stay[] {
  const dice = (subject: string, sides: number) => diceOf(child._id, `${subject} on ${day}`, sides)
  const { from: start, to: end } = hoursOn(child.care, day)!
  if (dice('missing', 20) === 0) return []
  const from = addMinutes(start, dice('arrival', 45) - 20)
  const to = addMinutes(end, dice('leaving', 60) - 30)
  const fromBy = familyOf(child)
  const toBy = dice('pickup', 5) === 0 ? staff : fromBy
  // Nobody signed the child out.
  if (dice('open', 25) === 0) return [{ from, fromBy }]
  if (dice('break', 8) > 0) return [{ from, fromBy, to, toBy }]
  // At the dentist's in between.
  const [left, back] = [addMinutes(start, 90), addMinutes(start, 170)]
  return [
    { from, fromBy, to: left, toBy: fromBy },
    { from: back, fromBy: staff, to, toBy },
  ]
}

/** Half of the children are in already; those of the families that can sign in are still to come. */
function stayToday(child: Child, familyOf: Family): Stay[] {
  const isExpectedByTests = child.parent_ids.length > 1 || child.basic_profile.last_name === 'Keller'
  const dice = diceOf(child._id, 'today so far', 8)
  if (isExpectedByTests || dice > 4) return []
  const [first] = staysOn(child, today(), familyOf)
  if (!first) return []
  // Nothing has happened yet that the clock of this morning doesn't reach.
  const time = now()
  const { from: start } = hoursOn(child.care, today())!
  const by = (minutes: number) => [addMinutes(time, -minutes), addMinutes(start, 45 - minutes)].sort()[0]!
  const stay = { from: by(40 - dice * 3), fromBy: first.fromBy }
  if (dice > 0) return [stay]
  const left = { ...stay, to: by(20), toBy: staff }
  return diceOf(child._id, 'back', 2) === 0 ? [left] : [left, { from: by(5), fromBy: staff }]
}

import { randomUUID } from 'node:crypto'
import type { Camp } from '../../src/core/api/camps.ts'
import type { MealSubscriptionType } from '../../src/core/enums/meals.ts'
import { addDays, listDays, today } from '../days.mts'
import { settings } from '../settings.mts'
import { monthsAgo, type StoredBill, storeBill } from './bills.mts'
import { type Child, hasAccount } from './children.mts'
import { idOf } from './ids.mts'
import { pictureFile } from './people.mts'
import { lunchPrice } from './priceList.mts'

/** A camp as the school keeps it. What else it costs, and how many seats are free, follows from that. */
export type StoredCamp = Omit<Camp, 'meal_cost' | 'total_cost' | 'late_registration_fine' | 'slot_availability'> & {
  group_ids: string[]
  created_at: string
}

export type Participation = {
  _id: string
  camp_id: string
  /** Absent for a guest. */
  child_id?: string
  guest?: { name: string; date_of_birth: string; user_id: string }
  meal: boolean
  meal_type?: MealSubscriptionType
  isCancelled: boolean
  /** Absent when it costs nothing. */
  bill_id?: string
}

/** In CHF. */
export const campFees = { lunch: lunchPrice, lateRegistration: 50 }

type Order = Pick<Participation, 'child_id' | 'guest' | 'meal' | 'meal_type'> & {
  parent_ids: string[]
  isLate: boolean
}

/** A place in a camp, with its bill if it costs anything. */
export function newParticipation(
  { _id: camp_id, name, cost, dates }: StoredCamp,
  { parent_ids, isLate, ...order }: Order,
  day?: string,
): { participation: Participation; bill?: StoredBill } {
  const charges = [
    { event: name, cost },
    ...(order.meal ? [{ service: 'meal', cost: campFees.lunch * dates.length }] : []),
    ...(isLate ? [{ event: 'Late registration', cost: campFees.lateRegistration }] : []),
  ]
    .filter(({ cost }) => cost > 0)
    .map(({ cost, ...charge }) => ({ ...charge, cost: cost.toFixed(2), quantity: 1 }))
  const bill =
    charges.length > 0 ? storeBill({ tag: 'camp', child_id: order.child_id, parent_ids, charges }, day) : undefined
  return { participation: { _id: randomUUID(), camp_id, isCancelled: false, bill_id: bill?._id, ...order }, bill }
}

const file = (blob: string, file_name?: string) => ({ url: `${settings.site}/storage/${blob}`, blob, file_name })
const roomRef = (name: string) => idOf(`room ${name}, by reference`)

/** So many days of a camp, the first of which lies so many days ahead. */
const from = (ahead: number, length: number) => listDays(addDays(today(), ahead), addDays(today(), ahead + length - 1))

type Seed = Partial<StoredCamp> & { name: string }

/** The newest first. */
const camps: () => Seed[] = () => [
  {
    name: 'Forest Camp',
    dates: from(20, 5),
    cost: 320,
    slots: 20,
    including_meal: true,
    banner: pictureFile('header_banner'),
    description:
      'A week in the oak wood behind the school: huts of branches, soup over the fire and a night walk with lanterns. The children need good shoes and clothes that may get dirty. On the last evening families are invited to the fire, and whoever likes brings an instrument. We go out in any weather but a storm.',
    attachments: [file('packing-list.pdf', 'Packing list.pdf'), file('menu.pdf')],
  },
  {
    name: 'Circus Week',
    dates: from(8, 4),
    cost: 280,
    slots: 16,
    including_meal: true,
    banner: pictureFile('event_type_banner'),
    description: 'Juggling, balancing and a show for the families at the end.',
    group_ids: ['Acorn', 'Cedar', 'Pine'].map(roomRef),
  },
  { name: 'Lake Days', dates: from(7, 2), cost: 150, slots: 12, description: 'Rafts, stones and cold feet.' },
  {
    name: 'Robot Workshop',
    dates: from(5, 3),
    cost: 210,
    slots: 10,
    including_meal: true,
    description: 'We build small robots from cardboard, wheels and motors, and let them race.',
  },
  { name: 'Pottery Days', dates: from(3, 2), cost: 120, slots: 3, description: 'Bowls, beasts and beads of clay.' },
  { name: 'Climbing Days', dates: from(2, 3), cost: 190, slots: 8, description: 'Up the wall, and down again.' },
  { name: 'Music Camp', dates: from(0, 3), cost: 200, slots: 14, description: 'A band in three days.' },
  { name: 'Farm Week', dates: from(-2, 5), cost: 260, slots: 12, description: 'Feeding, milking and mucking out.' },
  { name: 'Snow Camp', dates: from(-40, 5), cost: 390, slots: 18, description: 'Sledges and cocoa.' },
  { name: 'Theatre Camp', dates: [], cost: 240, slots: 15, description: 'The dates will follow.' },
  { name: 'Garden Day', dates: from(12, 1), cost: 0, slots: 25, description: 'We plant the new beds. Bring gloves.' },
  {
    name: 'Star Nights',
    dates: [from(17, 1), from(15, 1), from(16, 1)].flat(),
    cost: 90,
    slots: 10,
    description: 'Three evenings with a telescope.',
  },
  { name: 'Museum Days', dates: from(10, 2), cost: 110, slots: 2, description: 'Bones, stones and old machines.' },
]

const diets: (MealSubscriptionType | undefined)[] = ['veg', 'gluten_free', 'non_veg', undefined]

/** The camps with those who take part; two unpaid places are among them, and a child that isn't of the school. */
export function seedCamps(children: Child[]) {
  const stored = camps().map((seed, i): StoredCamp => {
    const _id = idOf(`camp ${seed.name}`)
    return {
      _id,
      ref_id: idOf(`${_id}, by reference`),
      cost: 0,
      slots: 0,
      dates: [],
      group_ids: [],
      attachments: [],
      including_meal: false,
      created_at: new Date(Date.now() - (i + 1) * 86_400_000).toISOString(),
      ...seed,
    }
  })
  const named = (name: string) => stored.find(camp => camp.name === name)!
  const families = children.filter(child => child.state === 'active' && child.memberships.length > 0)
  const others = families.filter(child => !hasAccount(child))
  const order = ({ _id: child_id, parent_ids }: Child, i: number): Order => {
    const meal_type = diets[i % diets.length]
    return { child_id, parent_ids, meal: meal_type !== undefined, meal_type, isLate: false }
  }
  const yuna = idOf('yuna.kim@example.test')
  const guest = { name: 'Haru Kim', date_of_birth: addDays(today(), -1900), user_id: yuna }
  const places = [
    ...others.slice(0, 11).map((child, i) => newParticipation(named('Forest Camp'), order(child, i), monthsAgo())),
    newParticipation(
      named('Forest Camp'),
      { guest, parent_ids: [yuna], meal: true, meal_type: 'veg', isLate: false },
      monthsAgo(),
    ),
    ...others.slice(3, 5).map(child => newParticipation(named('Museum Days'), order(child, 3), monthsAgo())),
  ]
  const unpaid = places.slice(2, 4)
  for (const place of places) if (place.bill) place.bill.state = unpaid.includes(place) ? 'overdue' : 'paid'
  return {
    camps: stored,
    participations: places.map(({ participation }) => participation),
    bills: places.flatMap(({ bill }) => bill ?? []),
  }
}

import { randomUUID } from 'node:crypto'
import type { Voucher } from '../../src/core/api/vouchers.ts'
import type { AvailExtraHoursFlag, ExtraCareRequestState } from '../../src/core/enums/store.ts'
import { addDays, listDays, minutesOf, monthStart, spoken, today, weekdayOf } from '../days.mts'
import { monthsAgo, type StoredBill, storeBill } from './bills.mts'
import { hoursOn, usualHours, weekdays } from './care.mts'
import { type Child, hasAccount } from './children.mts'
import { idOf } from './ids.mts'
import { nidoDay } from './priceList.mts'

type Care = {
  _id: string
  ref_id: string
  child_id: string
  date: string
  start_time: string
  pick_up_time: string
  state: ExtraCareRequestState
  created_at: string
}
export type ExtraDay = Care & {
  /** What all days of one order are paid by. */
  order_id: string
  /** Absent when it costs nothing. */
  bill_id?: string
}
export type ExtraHours = Care & {
  flag: AvailExtraHoursFlag
  /** The hours that it has taken from the child's balance. */
  taken: number
}

export type VoucherPack = Voucher & { created_at: string }
export type Balance = { remaining_hours: number; total_hours: number }

/** Tells the bills of one order apart. */
export const chargeFor = (date: string) => `Extra day on ${spoken(date)}`

/** A day beyond a child's plan, with its bill if it costs anything. */
export function newExtraDay(
  child: Child,
  date: string,
  order_id: string,
  orderedOn?: string,
): { extraDay: ExtraDay; bill?: StoredBill } {
  const { _id: child_id, parent_ids, basic_profile, care } = child
  const charges = [{ event: chargeFor(date), cost: nidoDay.toFixed(2), quantity: 1 }]
  const bill =
    basic_profile.stage === 'nido'
      ? storeBill({ tag: 'extra_day', child_id, parent_ids, charges }, orderedOn)
      : undefined
  const { from: start_time, to: pick_up_time } = usualHours(care)
  const ids = { _id: randomUUID(), ref_id: randomUUID(), child_id, order_id, bill_id: bill?._id }
  const extraDay: ExtraDay = {
    ...ids,
    date,
    start_time,
    pick_up_time,
    state: 'active',
    created_at: new Date().toISOString(),
  }
  return { extraDay, bill }
}

/** Each begun hour counts. */
export const hoursToTake = ({ start_time, pick_up_time }: Pick<Care, 'start_time' | 'pick_up_time'>) =>
  Math.ceil((minutesOf(pick_up_time) - minutesOf(start_time)) / 60)

export const seedVouchers = (): VoucherPack[] =>
  [
    {
      title: 'Ten hours',
      total_hours: 10,
      price: 120,
      created_at: '2024-08-01T08:00:00.000Z',
      description: 'For early birds from 07:30 and late pickups until 18:00, whenever you need them.',
    },
    {
      title: 'Twenty-five hours',
      total_hours: 25,
      price: 275,
      created_at: '2025-02-01T08:00:00.000Z',
      description: 'For families who need an hour more every week.',
    },
  ].map(pack => ({ _id: idOf(`voucher ${pack.title}`), ...pack }))

/** Extra days and extra hours of today, of the next school days and of the next month. */
export function seedExtraCare(children: Child[]) {
  const named = (name: string) => children.find(({ basic_profile }) => basic_profile.first_name === name)!
  const others = children.filter(
    child => child.state === 'active' && !hasAccount(child) && child.care.plan && hoursOn(child.care, today()),
  )
  const isSchoolDay = (day: string) => weekdays.includes(weekdayOf(day))
  const soon = listDays(addDays(today(), 1), addDays(today(), 9)).filter(isSchoolDay).slice(0, 5)
  const nextMonth = listDays(monthStart(today(), 1), addDays(monthStart(today(), 2), -1)).filter(
    day => isSchoolDay(day) && !soon.includes(day),
  )

  let count = 0
  const seeded = <Seeded extends Care>(care: Seeded): Seeded => {
    count += 1
    const _id = idOf(`extra care ${count}`)
    const created_at = new Date(Date.now() - (500 - count) * 3_600_000).toISOString()
    return { ...care, _id, ref_id: idOf(`${_id}, by reference`), created_at }
  }
  /** Here and there somebody doesn't come after all. */
  const someCancelled = <Seeded extends Care>(care: Seeded[]) =>
    care.map(
      (one, i): Seeded => (i % 6 === 5 ? { ...one, state: 'cancelled', ...('taken' in one && { taken: 0 }) } : one),
    )

  const extraDay = (child: Child, date: string, state: StoredBill['state'] = 'paid') => {
    const { extraDay, bill } = newExtraDay(child, date, randomUUID(), monthsAgo())
    return { ...seeded(extraDay), bill: bill && { ...bill, state } }
  }
  /** Some children who don't come on that day otherwise. */
  const extraDaysOn = (date: string, most: number) =>
    others
      .filter(({ care }) => !hoursOn(care, date))
      .slice(0, most)
      .map(child => extraDay(child, date))
  const [malin, jonah, zoe] = [named('Malin'), named('Jonah'), named('Zoé')]
  /** The first school day so many days ahead on which a child comes, or doesn't. */
  const dayOf = (child: Child, comes: boolean, from: number) =>
    listDays(addDays(today(), from), addDays(today(), from + 7)).find(
      day => isSchoolDay(day) && Boolean(hoursOn(child.care, day)) === comes,
    )!
  const days = [
    ...others.slice(0, 2).map(child => extraDay(child, today())),
    extraDay(zoe, today(), 'overdue'),
    extraDay(malin, today()),
    extraDay(malin, dayOf(malin, false, 35)),
    ...someCancelled([...soon, ...nextMonth].flatMap(day => extraDaysOn(day, 2))),
    // The office is told that this one has been given up.
    { ...extraDay(zoe, soon[0]!), state: 'cancelled' as const },
  ]

  const extraHours = (child: Child, date: string, flag: AvailExtraHoursFlag): ExtraHours[] => {
    const hours = hoursOn(child.care, date)
    if (!hours || hours.early_birds || hours.evenings || hours.special_days) return []
    const [start_time, pick_up_time] =
      flag === 'morning' ? ['07:30', hours.from] : [hours.to, hours.to < '16:30' ? '16:30' : '17:45']
    const care = { start_time, pick_up_time, date, child_id: child._id, flag, state: 'active' as const }
    return [seeded({ ...care, _id: '', ref_id: '', created_at: '', taken: hoursToTake(care) })]
  }
  const extraHoursOn = (date: string, from: number, most: number) =>
    others
      .slice(from)
      .flatMap((child, i) => extraHours(child, date, i % 2 === 0 ? 'morning' : 'afternoon'))
      .slice(0, most)
  const hours = [
    ...extraHoursOn(today(), 4, 3),
    ...extraHours(malin, today(), 'afternoon'),
    ...extraHours(jonah, dayOf(jonah, true, 14), 'afternoon'),
    ...someCancelled([
      ...soon.flatMap((day, i) => extraHoursOn(day, i * 3, 3)),
      ...nextMonth.flatMap((day, i) => extraHoursOn(day, i, 1)),
    ]),
  ]

  const balances = new Map<Child['_id'], Balance>([
    [malin._id, { remaining_hours: 4, total_hours: 10 }],
    [jonah._id, { remaining_hours: 5, total_hours: 10 }],
    [named('Moritz')._id, { remaining_hours: 10, total_hours: 10 }],
    [named('Flavia')._id, { remaining_hours: 0, total_hours: 10 }],
  ])
  for (const { child_id, taken } of hours) {
    if (child_id === malin._id || child_id === jonah._id) continue
    const { remaining_hours, total_hours } = balances.get(child_id) ?? { remaining_hours: 3, total_hours: 3 }
    balances.set(child_id, { remaining_hours, total_hours: total_hours + taken })
  }
  return {
    extraDays: days.map(({ bill: _, ...day }) => day),
    extraHours: hours,
    balances,
    bills: days.flatMap(({ bill }) => bill ?? []),
  }
}

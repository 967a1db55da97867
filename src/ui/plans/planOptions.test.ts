import type { PlanAdditions, PlanFragment } from '@/core/api/carePlans'
import { getPlanTitleLabel } from './AfternoonCare'
import { careGroups } from './careGroups'
import {
  chooseDays,
  daysError,
  findFault,
  isSamePlan,
  mergeFragments,
  missingDays,
  morningDays,
  offeredDays,
  type PlanOption,
} from './planOptions'
import { weekRows } from './weekRows'

const option = (_id: string, day: number, more: Partial<PlanOption> = {}): PlanOption => ({
  _id,
  day,
  type: 'add_on',
  day_part: 'afternoon',
  cost: 50,
  start_time: '12:00',
  end_time: '15:00',
  plan_id: 'p',
  ...more,
})
const week = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday']
const chosen = (option_id: string, days: number) => ({ option_id, selected_days: week.slice(0, days) })

test('options that differ in their number of days alone become one, in the place of the first', () => {
  const kinds: Record<string, Partial<PlanFragment>> = {
    A: { cost: 10 },
    B: { cost: 20 },
    C: { cost: 10, day_part: 'morning' },
    S: { cost: 10, type: 'special' },
  }
  const merge = (...ids: string[]) =>
    mergeFragments(ids.map(id => option(id, Number(id[1]), kinds[id[0]!]))).map(
      ({ _id, ids }) => `${_id}: ${ids?.join(' ')}`,
    )
  expect(merge('A1', 'A2', 'B1', 'C1', 'B2')).toEqual(['A2: A1 A2', 'B2: B1 B2', 'C1: C1'])
  expect(merge('A1', 'S1', 'B1', 'A2', 'S2')).toEqual(['A2: A1 A2', 'S1: undefined', 'B1: B1', 'S2: undefined'])
})

const upToFour = option('four', 4, { ids: ['one', 'two', 'three', 'four'] })

test.each([
  ['several ids name that for as many days', chooseDays(upToFour, ['Tuesday', 'Monday']).option_id, 'two'],
  ['one id stands for itself', chooseDays(option('three', 3, { ids: ['three'] }), ['Monday']).option_id, 'three'],
  ['no day, no option', chooseDays(upToFour, []).option_id, ''],
  ['one day is enough', daysError(upToFour, ['Monday']), undefined],
  ['fixed days', daysError(option('three', 3), ['Monday']), expect.stringContaining('at least 3')],
  ['too many days', daysError(option('one', 1), week), 'ERROR_MAX_LENGTH'],
  [
    'what is still to be chosen',
    missingDays(option('three', 3), ['Monday']),
    expect.stringMatching(/^Choose 2 days more/),
  ],
  ['a day of one to four', missingDays(upToFour, []), expect.stringMatching(/^Choose one day\./)],
  ['1 to 4 for three mornings', getPlanTitleLabel(upToFour, week.slice(0, 3)), '1 - 3 Afternoons'],
  ['1 to 4 for one morning', getPlanTitleLabel(upToFour, ['Monday']), '4 Afternoons'],
  ['a single afternoon', getPlanTitleLabel(option('one', 1), week), '1 Afternoon'],
  ['four from Tuesday on', morningDays(option('m', 4), 'Tuesday'), week.slice(1)],
  [
    'a forbidden day',
    morningDays(option('m', 4, { disallowed_days: ['Wednesday'] })).join(),
    'Monday,Tuesday,Thursday,Friday',
  ],
  [
    'another forbidden day',
    offeredDays(option('a', 2, { disallowed_days: ['Monday'] }), ['Tuesday', 'Monday']),
    ['Tuesday'],
  ],
])('choosing days: %s', (_, result, expected) => expect(result).toEqual(expected))

test('a day lasts from its first part to its last, and only mornings make a day', () => {
  const on = (days: string[], start_time: string, end_time: string) => ({ selected_days: days, start_time, end_time })
  const rows = weekRows(on(['Tuesday', 'Monday'], '08:00', '12:00'), [
    on(['Monday', 'Friday'], '12:00', '15:00'),
    on(['Monday'], '15:00', '18:00'),
    on(['Tuesday'], '07:30', '08:00'),
    undefined,
  ])
  expect(rows).toEqual([
    { day: 'Tuesday', timeRange: '7:30am - 12:00pm' },
    { day: 'Monday', timeRange: '8:00am - 6:00pm' },
  ])
})

test('extended care is offered for the days on which the child is there', () => {
  const special = (name: string) => option(name, 1, { type: 'special', name })
  const options = [
    option('early', 4, { day_part: 'morning' }),
    option('evening', 2),
    special('Wednesday'),
    special('Friday'),
  ]
  const groups = (mornings: string[], afternoons: string[] = [], option_ids: string[] = []) =>
    careGroups(options, {
      mornings: { option_id: 'm', selected_days: mornings },
      afternoons: { option_id: 'a', selected_days: afternoons },
      special_days: { option_ids },
    }).map(group => group.label)
  expect(groups(week, week.slice(0, 2))).toEqual(['Early Bird', 'Extended Care', 'Wed & Fri Extended Care'])
  expect(groups(week, ['Monday'])).toEqual(['Early Bird', 'Wed & Fri Extended Care'])
  expect(groups(['Friday'])).toEqual(['Friday Extended Care'])
  expect(groups(['Friday'], [], ['Wednesday'])).toEqual(['Wed & Fri Extended Care'])
  expect(groups(['Monday'])).toEqual([])
})

test.each<[string, PlanAdditions, string | undefined]>([
  ['too few afternoons', { afternoons: chosen('three', 1) }, 'The option for afternoons has 3 days, not 1.'],
  [
    'too many evenings',
    { extended_care: { evenings: chosen('one', 2) } },
    'The option for evenings has one day, not 2.',
  ],
  [
    'as many as it has',
    { afternoons: chosen('three', 3), extended_care: { early_birds: chosen('one', 1) } },
    undefined,
  ],
  ['an option that was given back', { afternoons: chosen('three', 0) }, undefined],
])('a plan that the school doesn’t take: %s', (_, plan, fault) => {
  const found = findFault(plan, [option('one', 1), option('three', 3)])
  expect(found).toEqual(fault && expect.stringContaining(fault))
})

test('a plan is the same whatever the order of its days and whatever else is known of it', () => {
  const plan = { mornings: chosen('four', 4), afternoons: chosen('two', 2), extended_care: {} }
  const turned = { ...plan, afternoons: { option_id: 'two', selected_days: ['Tuesday', 'Monday'], cost: 420 } }
  expect(isSamePlan(plan, { ...turned, extended_care: { evenings: chosen('', 0) } })).toBe(true)
  expect(isSamePlan(plan, { ...plan, afternoons: chosen('one', 1) })).toBe(false)
  expect(isSamePlan(plan, { ...plan, special_days: { option_ids: ['friday'] } })).toBe(false)
})

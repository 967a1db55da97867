import type { Camp } from '@/core/api/camps'
import { dayjs } from '@/core/utils/dates'
import { replaceDays, toValues } from './campForm'
import { participationOf, type RegistrationValues } from './registration'

const day = (ahead: number) => dayjs().add(ahead, 'day').format('YYYY-MM-DD')
const camp = (change: Partial<Camp> = {}): Camp => ({
  _id: '1',
  ref_id: 'a',
  name: 'Forest Camp',
  cost: 0,
  slots: 8,
  slot_availability: 8,
  dates: [day(20)],
  ...change,
})

test('a running camp keeps the days that are over, and a free one its price', () => {
  expect(replaceDays(['2026-07-01', '2026-07-03'], ['2026-07-04'], '2026-07-02')).toEqual(['2026-07-01', '2026-07-04'])
  expect(toValues(camp())).toMatchObject({ cost: '0', slots: '8', slot_availability: 8 })
})

const answers: RegistrationValues = {
  campId: 'a',
  parentType: 'newParent',
  child_id: 'mia',
  name: 'Timo',
  date_of_birth: '2021-05-01',
  admin_fine: true,
  ordering_meal: true,
  meal_type: 'veg',
}
test.each([
  [
    'in a camp that asks for everything',
    camp({ dates: [day(2)], including_meal: true }),
    answers,
    undefined,
    {
      child_id: 'mia',
      late_registered: true,
      admin_fine: true,
      ordering_meal: true,
      meal_type: 'veg',
    },
  ],
  ['in one that asks for nothing', camp(), answers, undefined, { child_id: 'mia', late_registered: false }],
  [
    'without the lunch for which a diet was chosen',
    camp({ including_meal: true }),
    { ...answers, ordering_meal: false },
    undefined,
    { child_id: 'mia', late_registered: false, ordering_meal: false },
  ],
  [
    'as a guest',
    camp(),
    answers,
    'rahel',
    {
      name: 'Timo',
      date_of_birth: '2021-05-01',
      user_id: 'rahel',
      late_registered: false,
    },
  ],
])('a child is registered %s', (_, wanted, values, parent, participation) => {
  expect(participationOf(wanted, values, parent)).toEqual({ participation })
})

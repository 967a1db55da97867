import type { Student } from '@/core/api/children'
import type { InformationRow } from '@/ui/layout/InformationRows'
import { listBasics, listDetails } from './childTexts'

beforeAll(() => {
  jest.useFakeTimers({ now: new Date('2026-03-10T12:00:00') })
})
afterAll(() => {
  jest.useRealTimers()
})

const ida: Student = {
  _id: 'ida',
  ref_id: 'ref',
  state: 'active',
  basic_profile: {
    first_name: 'Ida',
    last_name: 'Brunner',
    gender: 'female',
    dob: '2023-10-10',
    stage: 'toddler',
    languages: ['German', 'English'],
    start_date: '2025-08-18',
    school_leaving_date: '2029-07-13',
    meal_subscription: 'gluten_free',
  },
  rooms: [
    { _id: '1', name: 'Hazel' },
    { _id: '2', name: 'Oak' },
  ],
  parents: [
    { _id: 'mara', name: 'Mara Brunner', relation: 'Mother' },
    { _id: 'tobias', name: 'Tobias Brunner', relation: 'Father' },
    { _id: 'kim', name: 'Kim Frei' },
  ],
  custody: [{ _id: 'mara' }],
}
const hardlyKnown: Student = {
  _id: 'new',
  ref_id: 'ref',
  basic_profile: { first_name: 'Nils', stage: 'nido', languages: [], meal_subscription: '' },
}

const values = (rows: InformationRow[]) => rows.map(({ value }) => value)

test('a phone shows what the school has stored, and marks what is missing', () => {
  expect(values(listBasics(ida))).toEqual([
    'Ida Brunner',
    'female',
    '10th Oct, 2023 (2 years, 5 months)',
    'German, English',
    'TODDLER',
    '13th Jul, 2029',
    'Gluten Free',
    'Mara Brunner (Mother - Custodian)\nTobias Brunner (Father)\nKim Frei',
  ])
  expect(values(listBasics(hardlyKnown))).toEqual(['Nils', 'N/A', 'N/A', '', 'NIDO', 'N/A', '-', ''])
})

test('a large screen puts it into words, and leaves out the rooms of a child without any', () => {
  expect(values(listDetails(ida))).toEqual([
    'Ida Brunner',
    'Toddler',
    'Active',
    'Hazel, Oak',
    'Tuesday October 10th, 2023',
    'Mara Brunner (Mother - Custodian), Tobias Brunner (Father), Kim Frei',
    'Monday August 18th, 2025',
    'Friday July 13th, 2029',
    'German, English',
    'Gluten Free',
  ])
  expect(values(listDetails(hardlyKnown))).toEqual(['Nils', 'Nido', ...Array(7).fill('-')])
})

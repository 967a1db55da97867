import type { UserProfile } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { findFaults, listSteps, type ProfileValues, toErrors, toProfile, toValues } from './profileSteps'

const home = { street: 'Lindenweg', street_no: '12', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }
const noa: UserProfile = { first_name: 'Noa', last_name: 'Steiner', phone: '+41791112233', addresses: [home] }
const unknown: UserProfile = { first_name: 'Noa', last_name: 'Steiner' }
const steps = listSteps(UserRole.TEACHER, true)

const faultsOf = (profile: UserProfile, change: Partial<ProfileValues>, savedFrom?: number) => {
  const start = toValues(profile, true)
  return findFaults(steps, { ...start, ...change }, start, savedFrom).map(({ step, name }) => `${step} ${name}`)
}
const record = ['1 date_of_entry', '1 work_percentage', '1 bank_account_number', '1 monthly_salary']

test.each([
  ['untouched fields of other steps hold nobody up', unknown, {}, 2, []],
  ['a step is asked for in full by a save from there', noa, {}, 1, record],
  [
    'what was spoilt on another step is found',
    noa,
    { first_name: '', monthly_salary: '6’200' },
    2,
    ['0 first_name', '1 monthly_salary'],
  ],
  [
    'before the first save only changes are looked at',
    unknown,
    { personal_email: 'noa@school' },
    undefined,
    ['0 personal_email'],
  ],
  [
    'what the form has filled in beforehand is no answer',
    unknown,
    {},
    0,
    ['0 phone', ...['street', 'street_no', 'zip_code', 'city'].map(part => `0 addresses[0].${part}`)],
  ],
])('%s', (_, profile, change, savedFrom, expected) => {
  expect(faultsOf(profile, change, savedFrom)).toEqual(expected)
})

test.each([
  ['', 'ERROR_NOT_NUMBER'],
  ['12.5', 'ERROR_NOT_NUMBER'],
  ['101', 'ERROR_INVALID_PERCENTAGE'],
  ['050', undefined],
  ['0', undefined],
])('a work percentage of "%s"', (work_percentage, error) => {
  const faults = findFaults(steps, { work_percentage }, {}, 1)
  expect((toErrors(faults) as Record<string, string>).work_percentage).toBe(error)
})

test('the whole profile is saved, without what the form has only filled in beforehand', () => {
  const values = toValues({ ...unknown, avatar: { url: 'a', blob: 'a' } }, false)
  expect(values).toMatchObject({ phone: '+41', addresses: [{ country: 'Switzerland' }] })
  expect(JSON.parse(JSON.stringify(toProfile({ ...values, work_percentage: '050' }, unknown)))).toEqual({
    ...unknown,
    avatar: { url: 'a', blob: 'a' },
    work_percentage: 50,
  })
  const away = { city: 'Lugano' }
  const moved = { ...toValues({ ...noa, addresses: [home, away] }, true), addresses: [{ ...home, city: 'Bern' }, away] }
  expect(toProfile(moved, noa)).toMatchObject({ addresses: [{ city: 'Bern' }, away], discount_type: 0 })
})

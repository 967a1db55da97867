import type { User, UserProfile } from '@/core/api/users'
import { UserMaritalStatus, UserRole } from '@/core/enums/users'
import { listBasics, listEmployment } from './personRows'

const { ADMIN, AUTHORIZED_PICKER, PARENT, TEACHER } = UserRole

const person = (name: UserRole, profile: Partial<UserProfile> = {}, others: Partial<User> = {}) =>
  ({ email: 'mara@example.test', role: { name }, profile: { first_name: 'Mara', ...profile }, ...others }) as User

const office = { seesAll: true, isAdmin: true }
const oneself = { seesAll: true, isAdmin: false }
const colleague = { seesAll: false, isAdmin: false }

const discount = ['DISCOUNT_CODE', 'DISCOUNT']

test.each([
  [
    'a parent to the office',
    PARENT,
    office,
    [
      'NAME',
      'RELATION',
      'DATE_OF_BIRTH',
      'PHONE_NUMBER',
      'EMAIL',
      'MARITAL_STATUS',
      'WORKPLACE',
      'ADDRESS',
      ...discount,
    ],
  ],
  [
    'a pickup person to the office',
    AUTHORIZED_PICKER,
    office,
    ['NAME', 'RELATION', 'DATE_OF_BIRTH', 'PHONE_NUMBER', 'EMAIL', 'WORKPLACE', 'ADDRESS', ...discount],
  ],
  ['a parent to a teacher', PARENT, colleague, ['NAME', 'RELATION', 'PHONE_NUMBER', 'EMAIL']],
  [
    'a teacher to herself',
    TEACHER,
    oneself,
    ['NAME', 'DATE_OF_BIRTH', 'PHONE_NUMBER', 'EMAIL', 'GROUPS', 'MARITAL_STATUS', 'ADDRESS', ...discount],
  ],
  ['a teacher to a colleague', TEACHER, colleague, ['NAME', 'PHONE_NUMBER', 'EMAIL', 'GROUPS']],
  ['an administrator to a teacher', ADMIN, colleague, ['NAME', 'PHONE_NUMBER', 'EMAIL']],
])('what is told of %s', (_, role, reader, expected) => {
  const rows = listBasics(person(role, { discount_type: 50 }), reader)
  expect(rows.map(({ title }) => title)).toEqual(expected.map(name => `LABEL_${name}`))
})

test('what isn’t known shows a dash, what was emptied nothing, and an address that nobody reads isn’t shown', () => {
  const values = (user: User) => listBasics(user, office).map(({ value }) => value)
  expect(values(person(PARENT, {}, { email: 'migrated+7@example.test' }))).toEqual([
    'Mara',
    '-',
    '-',
    '',
    '',
    '',
    '-',
    '-',
  ])
  expect(
    values(
      person(PARENT, {
        last_name: 'Brunner',
        relation: '',
        dob: '1990-03-03',
        phone: '+41791234567',
        marital_status: UserMaritalStatus.MARRIED,
        workplace: '',
        addresses: [{ street: 'Lindenweg', street_no: '12', city: 'Thalwil' }, { city: 'Lugano' }],
        discount_type: 50,
        discount_code: 'OAK50',
      }),
    ),
  ).toEqual([
    'Mara Brunner',
    '',
    '3rd Mar, 1990',
    '+41 79 123 45 67',
    'mara@example.test',
    'Married',
    '-',
    'Lindenweg 12, Thalwil',
    'OAK50',
    '50% off on tuition fees',
  ])
  expect(
    [0, 80].map(work_percentage => listEmployment({ ...person(TEACHER).profile, work_percentage })[1]?.value),
  ).toEqual(['-', '80 %'])
})

import type { User, UserProfile } from '@/core/api/users'
import { UserMaritalStatus, UserRole } from '@/core/enums/users'
import { listPersonDetails } from './personTexts'
import { listSections } from './profileSections'

const home = { street: 'Lindenweg', street_no: '12', zip_code: '8800', city: 'Thalwil', country: 'Switzerland' }
const away = { city: 'Lugano' }

test.each<[who: string, profile: UserProfile, others: Parameters<typeof listPersonDetails>[1], values: string[]]>([
  [
    'somebody well known',
    {
      first_name: 'Mara',
      last_name: 'Brunner',
      relation: 'Mother',
      personal_email: 'mara@example.test',
      phone: '+41791234567',
      workplace: 'Hospital',
      marital_status: UserMaritalStatus.MARRIED,
      addresses: [home, away],
      attendance_pin_code: '012345',
    },
    { billingEmail: 'pays@example.test', seesPin: true },
    [
      'Mara Brunner',
      'Mother',
      'mara@example.test',
      '+41 79 123 45 67',
      'Hospital',
      'Married',
      'Lindenweg 12 8800\nThalwil, Switzerland\n\nLugano',
      'pays@example.test',
      '012345',
    ],
  ],
  [
    'somebody hardly known',
    { first_name: '', last_name: '' },
    { seesPin: true },
    ['', '-', '-', '-', '-', '-', '-', '-', '-'],
  ],
  [
    'somebody whose PIN is not for the reader',
    { first_name: 'Mara', last_name: '', addresses: [], phone: '079', attendance_pin_code: '012345' },
    { seesPin: false },
    ['Mara', '-', '-', '079', '-', '-', '', '-', '-'],
  ],
])('the information about %s', (_, profile, others, values) => {
  expect(listPersonDetails({ profile } as User, others).map(({ value }) => value)).toEqual(values)
})

test.each([
  [UserRole.PARENT, '/my-profile/7'],
  [UserRole.AUTHORIZED_PICKER, '/my-profile/7'],
  [UserRole.TEACHER, '/teacher/7'],
  [UserRole.SUPER_ADMIN, '/admins/7'],
])('a profile of the role %s leads to pages below %s, and parents to the one for more children', (name, home) => {
  const paths = (isSeenByParent: boolean) =>
    listSections({ _id: '7', role: { _id: name, name } }, isSeenByParent).map(({ href }) => href)
  expect(paths(true)).toEqual([`${home}/general`, `${home}/quick-actions`, `${home}/children`])
  expect(paths(false)).toEqual([`${home}/general`, `${home}/quick-actions`])
})

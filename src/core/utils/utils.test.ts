import { AuthorityUtils } from './AuthorityUtils'
import { FormValidators } from './FormValidators'
import { StringUtils } from './StringUtils'

test.each([
  ['', 'ERROR_REQUIRED'],
  ['mara', 'ERROR_INVALID_EMAIL'],
  ['mara@oakvane.t', 'ERROR_INVALID_EMAIL'],
  ['mara@oakvane.test ', 'ERROR_INVALID_EMAIL'],
  ['Mara.B+school@Oak-Vane.test', undefined],
])('a required e-mail address of %j gives %s', (value, error) => {
  expect(FormValidators.compose(FormValidators.required, FormValidators.email)(value)).toBe(error)
})

test('roles fall into their classes; guests, unknown roles and no role into none', () => {
  const { isUserExternal, isUserInternal, isUserSecurity } = AuthorityUtils
  const roles = [
    'super_admin',
    'admin',
    'teacher',
    'authorized_pickup',
    'parent',
    'security',
    'guest_user',
    'PARENT',
    '',
    undefined,
  ]
  expect(roles.filter(isUserInternal)).toEqual(['super_admin', 'admin', 'teacher'])
  expect(roles.filter(isUserExternal)).toEqual(['authorized_pickup', 'parent'])
  expect(roles.filter(isUserSecurity)).toEqual(['security'])
})

test('names begin with a capital', () => {
  expect(['sUNNY', 'OAKVANE', 'é', ''].map(StringUtils.capitalizeFirstLetter)).toEqual(['Sunny', 'Oakvane', 'É', ''])
})

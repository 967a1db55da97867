import { FormValidators } from './FormValidators'

const { required, arrayMinLength, number, percentage, email, phone } = FormValidators
const { minLength, maxLength, minSpecialChars, confirmPassword, compose } = FormValidators

test.each([
  ['required', required, { pass: [' ', [], true, 1], fail: [undefined, null, '', 0, false] }],
  ['arrayMinLength', arrayMinLength, { pass: [undefined, ['a'], ''], fail: [[]] }],
  ['number', number, { pass: ['007', 12], fail: ['7.0', '-3', ' 7', '', undefined, 1.5] }],
  ['percentage', percentage, { pass: ['0', '100', ' 12.5 %', 50], fail: ['100.5', '-1', '', undefined, 'ten', 101] }],
  [
    'email',
    email,
    {
      pass: ['', undefined, 'Mara.B+school@Oak-Vane.test'],
      fail: ['mara', 'mara@oakvane.t', 'mara@oakvane.test ', 'ma ra@oakvane.test'],
    },
  ],
  ['phone', phone, { pass: ['', undefined, '+41 79 123 45 67'], fail: ['0791234567', '+41'] }],
  ['minLength(2)', minLength(2), { pass: ['ab', ['a', 'b']], fail: ['a', [], undefined] }],
  ['maxLength(2)', maxLength(2), { pass: ['ab', undefined], fail: ['abc'] }],
  ['minSpecialChars(2)', minSpecialChars(2), { pass: ['', undefined, 'a.b!', '"|'], fail: ['a.b', "-_+=[];'/\\~"] }],
])('%s tells what it takes from what it refuses', (_, validate, { pass, fail }) => {
  const passes = (value: unknown) => validate(value) === undefined
  expect(pass.filter(value => !passes(value))).toEqual([])
  expect(fail.filter(passes)).toEqual([])
})

test('a form may bring its own message', () => {
  expect(minLength(1, 'ERROR_ADD_AT_LEAST_ONE_DATE')([])).toBe('ERROR_ADD_AT_LEAST_ONE_DATE')
  expect(maxLength(4)('12345')).toBe('ERROR_MAX_LENGTH')
})

test('the repeated password has to be the same', () => {
  expect(confirmPassword('Secret', { password: 'secret' })).toBe('ERROR_PASSWORD_MISMATCH')
  expect(confirmPassword('secret', { password: 'secret' })).toBeUndefined()
  expect(confirmPassword(undefined, {})).toBeUndefined()
})

test('composed checks stop at the first error, or at the one that asks the school', async () => {
  const isTaken = jest.fn(async () => 'ERROR_EMAIL_TAKEN')
  const validate = compose(required, email, isTaken)
  expect(['', 'mara'].map(value => validate(value))).toEqual(['ERROR_REQUIRED', 'ERROR_INVALID_EMAIL'])
  expect(isTaken).not.toHaveBeenCalled()
  expect(await validate('mara@oakvane.test')).toBe('ERROR_EMAIL_TAKEN')
})

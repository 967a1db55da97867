import { Linking } from 'react-native'
import { PhoneUtils } from './PhoneUtils'
import { pickPhoneCode, readPhone, typePhone } from './phoneField'

test.each([
  ['+41791234567', '+41 79 123 45 67', true],
  ['+1 (684) 633-1234', '+1 684 633 1234', true],
  ['0791234567', '0791234567', false],
  ['+4179123', '+4179123', false],
  ['+41791234567 or so', '+41791234567 or so', false],
  [undefined, '', false],
])('%s shows as "%s"', (phone, shown, isValid) => {
  expect(PhoneUtils.formatPhoneNumber(phone)).toBe(shown)
  expect(PhoneUtils.validatePhoneNumber(phone)).toBe(isValid)
})

test('calling code and national number, also of an unfinished one', () => {
  const parts = (phone: string) => [PhoneUtils.dialCodeFromPhone(phone), PhoneUtils.getNationalNumber(phone)]
  expect(parts('+41 79 123 45 67')).toEqual(['+41', '791234567'])
  expect(parts('+4179')).toEqual(['+41', '79'])
  expect(parts('0791234567')).toEqual(['+', ''])
  expect(parts('')).toEqual(['', ''])
})

test('a call keeps the plus that a number has, a chat takes digits only', () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no such app'))
  PhoneUtils.openDialer('+41 79 123 45 67')
  PhoneUtils.openDialer('079 123 45 67')
  PhoneUtils.openInWhatsApp('+1 684-633 1234')
  PhoneUtils.openDialer('')
  expect(openURL.mock.calls).toEqual([['tel://+41791234567'], ['tel://0791234567'], ['https://wa.me/16846331234']])
})

/** What a person does: picks a code ("pick +41"), types at the end, or deletes a character ("<"). */
function play(steps: string[], value = '') {
  let picked = ''
  for (const step of steps) {
    const code = step.match(/^pick (.*)/)?.[1]
    if (code) {
      value = pickPhoneCode(value, picked, code)
      picked = code
    } else {
      for (const key of step) {
        const { national } = readPhone(value, picked)
        value = typePhone(value, picked, key === '<' ? national.slice(0, -1) : national + key)
      }
    }
  }
  const { code, national } = readPhone(value, picked)
  return [value, code, national]
}

test.each([
  ['no code yet', ['0791234567'], ['0791234567', '', '0791234567']],
  ['a code after the number', ['0791234567', 'pick +41'], ['+41791234567', '+41', '791234567']],
  ['a code before the number', ['pick +41', '0791234567'], ['+41791234567', '+41', '791234567']],
  ['an unfinished number', ['pick +41', '0x7 9'], ['+41079', '+41', '079']],
  ['the code typed along', ['+4179'], ['+4179', '+41', '79']],
  ['a code longer than the formatter’s', ['pick +1684', '6331234'], ['+16846331234', '+1684', '6331234']],
  ['a number that isn’t one there', ['79', 'pick +33'], ['+33', '+33', '']],
  ['another country', ['pick +41', '791234567', 'pick +33'], ['+33791234567', '+33', '791234567']],
  ['the same code once more', ['pick +41', '79', 'pick +41'], ['+4179', '+41', '79']],
  ['all deleted', ['pick +41', '79<<'], ['+41', '+41', '']],
])('typing a phone number: %s', (_, steps, shown) => {
  expect(play(steps)).toEqual(shown)
})

test('a stored number opens with its code, formatted or not, and goes on from there', () => {
  expect(play([], '+41 79 123 45 67')).toEqual(['+41 79 123 45 67', '+41', '791234567'])
  expect(play(['<8'], '+41 79 123 45 67')).toEqual(['+41791234568', '+41', '791234568'])
  expect(play(['pick +1684'], '+16846331234')).toEqual(['+16846331234', '+1684', '6331234'])
})

import { AddressUtils } from './AddressUtils'
import { ArrayUtils } from './ArrayUtils'
import { AuthorityUtils } from './AuthorityUtils'
import { CharUtils } from './CharUtils'
import { ColorUtils } from './ColorUtils'
import { DigitalUnitUtils } from './DigitalUnitUtils'
import { NumberUtils } from './NumberUtils'
import { StringUtils } from './StringUtils'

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

test('a text keeps its colour, whatever its case and blanks, in two shades', () => {
  expect(['abc', 'a b C', 'abc'].map(text => ColorUtils.seedColor(text))).toEqual(['#f5d2f9', '#f5d2f9', '#f5d2f9'])
  expect(ColorUtils.seedColor('abc', true)).toBe('#91169c')
  expect(ColorUtils.seedColor(undefined)).toBe(ColorUtils.seedColor(null))
  expect(ColorUtils.hslToHex(210, 0, 50)).toBe('#808080')
})

test('file names keep the letters that every storage takes', () => {
  expect(['Résumé été.pdf', 'Żółć 🎈 ß.png', 'файл.jpg'].map(CharUtils.normalize)).toEqual([
    'Resume ete.pdf',
    'Zoc  ß.png',
    '.jpg',
  ])
})

test('numbers in words and with their endings', () => {
  expect([1, 10, 11, 0].map(NumberUtils.formatOrdinalWord)).toEqual(['First', 'Tenth', '11th', '0th'])
  expect([1, 2, 3, 4, 12, 21, 111, 122, 213].map(NumberUtils.formatOrdinal).join(' ')).toBe(
    '1st 2nd 3rd 4th 12th 21st 111th 122nd 213th',
  )
})

test('sizes step up beyond a thousand', () => {
  expect([0, 1000, 1001, 1_000_000, 1_500_000].map(DigitalUnitUtils.humanizeUnit)).toEqual([
    '0 KB',
    '1000 KB',
    '1.00 MB',
    '1000.00 MB',
    '1.50 GB',
  ])
})

test('lines and lists leave out what is missing', () => {
  const { returnIf, joinTruthyStrings } = ArrayUtils
  expect([...returnIf(true, 'edit', 'remove'), ...returnIf(0, 'admit'), 'close']).toEqual(['edit', 'remove', 'close'])
  expect(joinTruthyStrings([undefined, 'Keller'])).toBe('Keller')

  const address = { street: 'Seestrasse', street_no: '12', zip_code: '', city: 'Zurich' }
  expect([address, { street_no: '12' }, { city: '' }, null].map(AddressUtils.format)).toEqual([
    'Seestrasse 12, Zurich',
    '12',
    '-',
    '-',
  ])
})

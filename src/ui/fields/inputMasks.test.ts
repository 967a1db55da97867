import { maskTyped } from './inputMasks'

/** Types at the end of a text, or deletes there ("<"). */
function play(keys: string, masking: Parameters<typeof maskTyped>[2], value = '') {
  for (const key of keys) value = maskTyped(key === '<' ? value.slice(0, -1) : value + key, value, masking) ?? value
  return value
}

const date = { mask: '99/99/9999' }
const francs = { maskType: 'currency', currency: 'CHF' }

test.each([
  ['a date', date, '12345678', '12/34/5678'],
  ['a separator goes with what followed it', date, '123<', '12'],
  ['what is longer than its pattern', date, '123456789', '12/34/56789'],
  ['an amount', { maskType: 'currency' }, '1234567', '1.234.567'],
  ['an amount with another divider', { maskType: 'currency', currencyDivider: ',' }, '1234567.5', '1,234,567.5'],
  ['a digit less', { maskType: 'currency' }, '1234<', '123'],
  ['a second decimal mark', { maskType: 'currency' }, '1234,5,6', '1.234,56'],
  ['a letter in an amount', francs, '12x34', 'CHF1.234'],
  ['no mask', {}, 'Mia, 4', 'Mia, 4'],
])('%s', (_, masking, keys, text) => {
  expect(play(keys, masking)).toBe(text)
})

import { money } from './money'

test.each([
  [money(475), '475 CHF'],
  [money(150.5), '150.50 CHF'],
  [money('475.00', 'CHF 475'), 'CHF 475.00'],
  [money(0, 'CHF 475'), 'CHF 0'],
  [money('15.00', '475 (CHF)'), '15.00 (CHF)'],
  [money('20.00', '475 CHF', 'EUR'), '20.00 EUR'],
  [money(''), '-'],
  [money(undefined, 'CHF 475'), '-'],
])('%s', (shown, expected) => expect(shown).toBe(expected))

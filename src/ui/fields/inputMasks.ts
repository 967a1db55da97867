// What a field makes of a typed text before it reports it.

type Amount = {
  /** The text so far, to which a keystroke that makes no number falls back. */
  value?: string
  newValue: string
  /** "," groups as in 1,234.5, everything else as in 1.234,5. */
  currencyDivider?: string
}

export type Masking = {
  /** A pattern such as "99/99/9999". */
  mask?: string
  /** "currency" groups the digits of an amount. */
  maskType?: string
  /** Stands before the amount. */
  currency?: string
  currencyDivider?: string
}

/** The text to report; nothing when the keystroke doesn't count. */
export function maskTyped(typed: string, value: string, { mask, maskType, currency = '', currencyDivider }: Masking) {
  if (maskType === 'currency') {
    const [newValue, current] = [typed, value].map(text => text.replace(currency, '')) as [string, string]
    if (/[^\d.,]/.test(newValue)) return undefined
    return currency + getValueWithCurrencyMask({ value: current, newValue, currencyDivider })
  }
  return mask ? getValueWithNonCurrencyMask({ value: typed, mask }) : typed
}

/** Lays letters and digits into the pattern; every letter or digit of the pattern is a place for either. */
export function getValueWithNonCurrencyMask({ value, mask }: { value: string; mask: string }) {
  let text = ''
  let place = 0
  for (const character of value.replace(/[^a-z\d]/gi, '')) {
    // A separator comes with what follows it, so that deleting never stops at one.
    while (/[^a-z\d]/i.test(mask.charAt(place))) text += mask.charAt(place++)
    text += character
    place++
  }
  return text
}

export function getValueWithCurrencyMask({ value, newValue, currencyDivider }: Amount) {
  const { divider, decimal } = getCurrencyDividerAndDecimal(currencyDivider)
  if (value === undefined) return newValue
  const [, ...fractions] = newValue.split(decimal)
  if (fractions.length > 0) return fractions.length > 1 || fractions[0]?.includes(divider) ? value : newValue
  return newValue.replace(/[.,]/g, '').replace(/\B(?=(\d{3})+$)/g, divider)
}

export const getCurrencyDividerAndDecimal = (divider?: string) =>
  divider === ',' ? { divider: ',', decimal: '.' } : { divider: '.', decimal: ',' }

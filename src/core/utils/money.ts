const forms = {
  /** Prices, what they consist of, and a family's bills. */
  '475 CHF': (amount: string, currency: string) => `${amount} ${currency}`,
  /** The office's bills, and whatever is about to be paid. */
  'CHF 475': (amount: string, currency: string) => `${currency} ${amount}`,
  /** What is taken off a price. */
  '475 (CHF)': (amount: string, currency: string) => `${amount} (${currency})`,
}

/**
 * An amount as people read it, in one of the forms that the app knows. Text of the school stays as it was sent
 * ("150.50"); a number gets its cents if it has any. Where there is no amount stands "-".
 */
export function money(amount: number | string | undefined, form: keyof typeof forms = '475 CHF', currency = 'CHF') {
  if (amount === undefined || amount === '') return '-'
  const digits = typeof amount === 'number' && !Number.isInteger(amount) ? amount.toFixed(2) : String(amount)
  return forms[form](digits, currency)
}

import parsePhoneNumber, { AsYouType } from 'libphonenumber-js/min'
import { openDialer, openInWhatsApp } from './phoneApps'

/** A whole international number; nothing when the text lacks the calling code, or holds anything else. */
export function readValidPhone(phone: string) {
  const number = parsePhoneNumber(phone, { extract: false })
  return number?.isValid() ? number : undefined
}

/** What can be told of a number that may still be unfinished. */
function readTyped(phone: string) {
  const reader = new AsYouType()
  reader.input(phone)
  return reader
}

/**
 * Phone numbers, which are kept as one text with "+" and calling code. The numbering plans behind them weigh as much as
 * several screens: import this only where phones are shown or asked for.
 */
export const PhoneUtils = {
  /** "+41 79 123 45 67"; whatever is no valid number stays as it is. */
  formatPhoneNumber(phone?: string | number | null): string {
    const text = String(phone ?? '')
    return readValidPhone(text)?.formatInternational() ?? text
  },

  validatePhoneNumber: (phone?: string | null) => readValidPhone(phone ?? '') !== undefined,

  /** "+41"; only "+" when the number has no calling code. */
  dialCodeFromPhone: (phone?: string | null) => (phone ? `+${readTyped(phone).getCallingCode() ?? ''}` : ''),

  /** The digits after the calling code. */
  getNationalNumber: (phone?: string | null) => (phone && readTyped(phone).getNumber()?.nationalNumber) || '',

  openInWhatsApp,
  openDialer,
}

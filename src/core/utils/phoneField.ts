import { PhoneUtils, readValidPhone } from './PhoneUtils'

// The rules of a phone field. Its owner keeps the whole number as one text, the field only the code that was last
// picked ("" before any pick).

const bare = (phone: string) => phone.replace(/[^\d+]/g, '')

/** What the picker and the text entry show. */
export function readPhone(value: string, picked: string): { code: string; national: string } {
  const phone = bare(value)
  // The formatter knows "+1684", the code of American Samoa, only as "+1".
  const code = picked && phone.startsWith(picked) ? picked : PhoneUtils.dialCodeFromPhone(phone)
  // A number without a code of its own shows as it was typed.
  return code.length > 1 ? { code, national: phone.slice(code.length) } : { code: picked, national: value }
}

/** The number after typing into the text entry. */
export function typePhone(value: string, picked: string, typed: string): string {
  // Whoever types or pastes a whole number brings the code along.
  if (typed.startsWith('+')) return typed
  const { code } = readPhone(value, picked)
  return code ? (join(code, typed) ?? bare(code + typed)) : typed
}

/** The number after picking a code: the whole one when it is valid there, otherwise the code alone. */
export function pickPhoneCode(value: string, picked: string, code: string): string {
  if (bare(value).startsWith(code)) return value
  return join(code, readPhone(value, picked).national) ?? code
}

/** The valid number that both parts make, without the 0 that is dialled only at home: +41 and 0791234567. */
const join = (code: string, national: string): string | undefined => readValidPhone(code + national)?.number

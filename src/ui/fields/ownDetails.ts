import { createContext, use } from 'react'
import { Platform, type TextInputProps } from 'react-native'

/** Whether people enter their own name, phone and address: their device may fill those in. */
export const OwnDetailsContext = createContext(false)

type Purpose = TextInputProps['autoComplete']

const purposes: Record<string, Purpose> = {
  first_name: 'given-name',
  last_name: 'family-name',
  phone: 'tel',
  street: 'address-line1',
  zip_code: 'postal-code',
  city: Platform.OS === 'web' ? ('address-level2' as Purpose) : 'postal-address-locality',
}

/** What a device may put into a field of a form, such as "addresses[0].city". */
export function usePurpose(fieldName = ''): Purpose {
  const isOwn = use(OwnDetailsContext)
  return (isOwn && purposes[fieldName.split('.').at(-1)!]) || 'off'
}

import type { AddressSearchFieldProps } from '@/ui/forms/AddressSearchField'

/** On a phone addresses are typed. */
export const AddressSearchField = (_: AddressSearchFieldProps) => null

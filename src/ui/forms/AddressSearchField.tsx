import type { Address } from '@/core/api/tenant'

export type AddressSearchFieldProps = {
  /** Told of an address that was found; parts that aren't known are left out. */
  onAddressChanged: (address: Address) => void
}

/** The place of an address search above the fields of an address. There is none yet: all is typed by hand. */
export const AddressSearchField = (_: AddressSearchFieldProps) => null

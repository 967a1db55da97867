/*
 * Turns an address into one line, joining street and number with a blank before commas join the
 * rest, so missing parts leave no stray separators.
 */
import type { Address } from '../api/tenant'
import { ArrayUtils } from './ArrayUtils'

const { joinTruthyStrings } = ArrayUtils

export const AddressUtils = {
  /** "Seestrasse 12, 8002, Zurich, Switzerland"; "-" when nothing is known. */
  format(address?: Address | null): string {
    const { street, street_no, zip_code, city, country } = address ?? {}
    return joinTruthyStrings([joinTruthyStrings([street, street_no]), zip_code, city, country], ', ') || '-'
  },
}

import type { UserProfile } from '@/core/api/users'
import { UserMaritalStatus } from '@/core/enums/users'
import { CommonValidators } from '@/core/utils/CommonValidators'
import type { SingleFieldItem } from '@/ui/forms/FormUtils'

// What the forms of a person's profile have in common.

const { required } = CommonValidators

export const maritalStates = Object.values(UserMaritalStatus).map(value => ({
  name: `LABEL_${value.toUpperCase()}`,
  value,
}))

export const addressFields: SingleFieldItem[] = [
  { formName: 'addresses[0].street', label: 'LABEL_STREET', validate: required },
  { formName: 'addresses[0].street_no', label: 'LABEL_STREET_NO', validate: required },
  { formName: 'addresses[0].zip_code', label: 'LABEL_ZIP_CODE', validate: required },
  { formName: 'addresses[0].city', label: 'LABEL_CITY', validate: required },
  { formName: 'addresses[0].country', label: 'LABEL_COUNTRY', type: 'country', validate: required },
]

/** Most people live near the school. Further addresses aren't edited here, and travel back as they came. */
export function withDefaults(profile: UserProfile): UserProfile {
  const [home, ...others] = profile.addresses ?? []
  return {
    ...profile,
    phone: profile.phone || '+41',
    addresses: [{ ...home, country: home?.country || 'Switzerland' }, ...others],
  }
}

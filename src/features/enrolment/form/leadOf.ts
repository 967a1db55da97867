import type { CreateLeadBody, LeadParent } from '@/core/api/leads'
import type { UserProfile } from '@/core/api/users'
import { UserMaritalStatus } from '@/core/enums/users'
import { type LeadFormDraft, payerOf } from '@/core/store/leadFormSlice'
import { withPayer } from '../draft/onLatestLead'

/** What the school gets of a draft: without a blank parent or unfinished steps, and with the one who pays. */
export function leadOf(whole: LeadFormDraft): CreateLeadBody['lead'] {
  const { invoice_email_index: _, ...draft } = whole
  const parents = draft.parents.filter(({ basic_profile }) => basic_profile.email)
  return { ...draft, ...withPayer(parents, payerOf(whole)) }
}

/** A parent who works at the school, as far as its staff's records tell. The e-mail there is the school's. */
export function parentOfStaff(profile: UserProfile): LeadParent {
  const { first_name, last_name, sex = '', phone = '', workplace = '', addresses: [address] = [] } = profile
  const { street = '', street_no = '', city = '', country = '', zip_code = '' } = address ?? {}
  return {
    basic_profile: {
      first_name,
      last_name,
      sex,
      phone,
      workplace,
      email: '',
      relation: '',
      primary: false,
      marital_status: profile.marital_status ?? UserMaritalStatus.MARRIED,
      addresses: [{ street, street_no, city, country, zip_code }],
    },
  }
}

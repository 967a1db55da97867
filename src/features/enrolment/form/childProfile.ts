import type { LeadChild, LeadChildProfile, LeadParent } from '@/core/api/leads'
import type { Address } from '@/core/api/tenant'
import { DateUtils } from '@/core/utils/DateUtils'
import { dayjs } from '@/core/utils/dates'
import { parentEmails } from './parentEmails'

function homeOf(parents: LeadParent[]): Address | undefined {
  const { street, street_no, zip_code, city, country } = parents[0]?.basic_profile.addresses[0] ?? {}
  return street ? { street, street_no, zip_code, city, country } : undefined
}

/** What the form about a child starts from: it lives with its parents, and one who is alone has custody. */
export function startingProfile(profile: LeadChildProfile, parents: LeadParent[]): LeadChildProfile {
  const address = profile.addresses[0] ?? homeOf(parents)
  const emails = parentEmails(parents)
  return {
    ...profile,
    addresses: [{ ...address, country: address?.country || 'Switzerland' }],
    custody_emails: profile.custody_emails.length === 0 && emails.length === 1 ? emails : profile.custody_emails,
  }
}

/** The school needs two weeks, counted from the birth of a child that is still to be born. Days are "YYYY-MM-DD". */
export const firstStart = (dob: string, today: string) =>
  DateUtils.serializeDate(dayjs(dob > today ? dob : today).add(2, 'week'))

const isFilled = (value: unknown) => (value as { length?: number } | undefined)?.length !== 0 && value !== undefined
const filled = <Fields extends object>(fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => isFilled(value))) as Partial<Fields>

/** What somebody leaves behind who gives the form up: nothing that was there before is emptied, but for the languages. */
export function leftProfile(entered: LeadChildProfile, before: LeadChildProfile): LeadChildProfile {
  const address = { ...before.addresses[0], ...filled(entered.addresses[0] ?? {}) }
  return { ...before, ...filled(entered), languages: entered.languages, addresses: [address] }
}

/** Where a child stands in the draft by now; -1 once it has gone. */
export const findChildIndex = ({ _id, creation_id }: LeadChild, children: LeadChild[]) =>
  children.findIndex(other => (_id ? other._id === _id : other.creation_id === creation_id))

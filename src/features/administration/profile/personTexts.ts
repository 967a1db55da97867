import type { Address } from '@/core/api/tenant'
import type { User } from '@/core/api/users'
import { nameValue } from '@/core/texts/nameValue'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { fullName } from '@/core/utils/fullName'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import type { InformationRow } from '@/ui/layout/InformationRows'

const { joinTruthyStrings } = ArrayUtils
const unknown = '-'

/** As on a letter: the street, and under it the town. */
const writeAddress = ({ street, street_no, zip_code, city, country }: Address) =>
  joinTruthyStrings([joinTruthyStrings([street, street_no, zip_code]), joinTruthyStrings([city, country], ', ')], '\n')

type Knowledge = {
  /** The address of the parent who pays for the person's first child. */
  billingEmail?: string
  /** The PIN opens the kiosk: it is for its owner and for administrators. */
  seesPin: boolean
}

/** What the school knows about a parent or a pickup person. */
export const listPersonDetails = ({ profile }: User, { billingEmail, seesPin }: Knowledge): InformationRow[] => [
  { title: 'LABEL_NAME', value: fullName(profile) },
  { title: 'LABEL_RELATION', value: profile.relation || unknown },
  { title: 'LABEL_PERSONAL_EMAIL', value: profile.personal_email || unknown },
  { title: 'LABEL_PHONE_NUMBER', value: PhoneUtils.formatPhoneNumber(profile.phone) || unknown },
  { title: 'LABEL_WORK_PLACE', value: profile.workplace || unknown },
  { title: 'LABEL_MARITAL_STATUS', value: nameValue(profile.marital_status) || unknown },
  { title: 'LABEL_ADDRESS', value: profile.addresses?.map(writeAddress).join('\n\n') ?? unknown },
  { title: 'LABEL_BILLING_ADDRESS', value: billingEmail || unknown },
  { title: 'LABEL_PIN', value: (seesPin && profile.attendance_pin_code) || unknown },
]

import type { User, UserProfile } from '@/core/api/users'
import { UserRole } from '@/core/enums/users'
import { nameValue } from '@/core/texts/nameValue'
import { translate } from '@/core/texts/translate'
import { AddressUtils } from '@/core/utils/AddressUtils'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import { DateUtils } from '@/core/utils/DateUtils'
import { fullName } from '@/core/utils/fullName'
import { ownEmail } from '@/core/utils/ownEmail'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import type { InformationRow } from '@/ui/layout/InformationRows'

const { returnIf } = ArrayUtils
const unknown = '-'

const writeDate = (date?: string) => (date ? DateUtils.formatDate(date) : unknown)

type Reader = {
  /** Oneself, or an administrator. */
  seesAll: boolean
  isAdmin: boolean
}

/** What the staff read about a person. Colleagues find no more than they need to reach each other. */
export function listBasics({ email, role, group_ids, profile }: User, { seesAll, isAdmin }: Reader): InformationRow[] {
  const { relation, dob, phone, marital_status, workplace, addresses, discount_code, discount_type } = profile
  const isOfFamily = AuthorityUtils.isUserExternal(role.name)
  const hasDiscount = seesAll && !!discount_type
  return [
    { title: 'LABEL_NAME', value: fullName(profile) },
    ...returnIf(isOfFamily, { title: 'LABEL_RELATION', value: relation ?? unknown }),
    ...returnIf(seesAll, { title: 'LABEL_DATE_OF_BIRTH', value: writeDate(dob) }),
    { title: 'LABEL_PHONE_NUMBER', value: PhoneUtils.formatPhoneNumber(phone) },
    { title: 'LABEL_EMAIL', value: ownEmail(email) },
    ...returnIf(role.name === UserRole.TEACHER, { title: 'LABEL_GROUPS', value: group_ids?.join(', ') ?? unknown }),
    ...returnIf(seesAll && role.name !== UserRole.AUTHORIZED_PICKER, {
      title: 'LABEL_MARITAL_STATUS',
      value: nameValue(marital_status),
    }),
    ...returnIf(isOfFamily && isAdmin, { title: 'LABEL_WORKPLACE', value: workplace || unknown }),
    ...returnIf(seesAll, { title: 'LABEL_ADDRESS', value: AddressUtils.format(addresses?.[0]) }),
    ...returnIf(
      hasDiscount,
      { title: 'LABEL_DISCOUNT_CODE', value: discount_code ?? unknown },
      {
        title: 'LABEL_DISCOUNT',
        value: translate('LABEL_PERCENT_DISCOUNT_TUITION', { percent: discount_type ?? 0 }),
      },
    ),
  ]
}

export const listEmployment = ({ date_of_entry, work_percentage }: UserProfile): InformationRow[] => [
  { title: 'LABEL_DATE_OF_ENTRY', value: writeDate(date_of_entry) },
  { title: 'LABEL_WORK_PERCENTAGE', value: work_percentage ? `${work_percentage} %` : unknown },
]

export const listResidence = ({ nationality, residence_permit, ahv_number }: UserProfile): InformationRow[] => [
  { title: 'LABEL_NATIONALITY', value: nationality || unknown },
  { title: 'LABEL_RESIDENCE_PERMIT', value: residence_permit || unknown },
  { title: 'LABEL_AHV_NUMBER', value: ahv_number || unknown },
]

export const listPay = ({ bank_account_number, monthly_salary }: UserProfile): InformationRow[] => [
  { title: 'LABEL_BANK_ACCOUNT_NUMBER', value: bank_account_number ?? unknown },
  { title: 'LABEL_MONTHLY_SALARY', value: monthly_salary ?? unknown },
]

import { getIn, setIn } from 'final-form'
import type { UserProfile } from '@/core/api/users'
import { PARENTAL_RELATIONSHIPS, PICKUP_RELATIONSHIPS } from '@/core/enums/students'
import { UserRole } from '@/core/enums/users'
import { ArrayUtils } from '@/core/utils/ArrayUtils'
import { AuthorityUtils } from '@/core/utils/AuthorityUtils'
import { FormValidators } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { addressFields, maritalStates, withDefaults } from '@/features/administration/parts/profileFields'
import type { SingleFieldItem } from '@/ui/forms/FormUtils'

const { compose, email, number, percentage, phone, required } = FormValidators
const { returnIf } = ArrayUtils

/** Who somebody is, as far as that is asked of people of the role. */
export const listPersonalFields = (role: UserRole): SingleFieldItem[] => [
  { formName: 'first_name', label: 'LABEL_FIRST_NAME', validate: required },
  { formName: 'last_name', label: 'LABEL_LAST_NAME', validate: required },
  ...returnIf<SingleFieldItem>(AuthorityUtils.isUserExternal(role), {
    formName: 'relation',
    label: 'LABEL_RELATION',
    type: 'select',
    items: role === UserRole.PARENT ? PARENTAL_RELATIONSHIPS : PICKUP_RELATIONSHIPS,
    validate: required,
  }),
  { formName: 'dob', label: 'LABEL_DATE_OF_BIRTH', type: 'date' },
  {
    formName: 'phone',
    label: 'LABEL_PHONE_NUMBER',
    type: 'tel',
    formatValue: PhoneUtils.formatPhoneNumber,
    validate: compose(required, phone),
  },
  { formName: 'personal_email', label: 'LABEL_PERSONAL_EMAIL', type: 'emailAddress', validate: email },
  ...returnIf<SingleFieldItem>(AuthorityUtils.isUserExternal(role), {
    formName: 'workplace',
    label: 'LABEL_WORK_PLACE',
  }),
  ...returnIf<SingleFieldItem>(role !== UserRole.AUTHORIZED_PICKER, {
    formName: 'marital_status',
    label: 'LABEL_MARITAL_STATUS',
    type: 'select',
    items: maritalStates,
  }),
]

export const employmentFields: SingleFieldItem[] = [
  { formName: 'date_of_entry', label: 'LABEL_DATE_OF_ENTRY', type: 'date', validate: required },
  { formName: 'work_percentage', label: 'LABEL_WORK_PERCENTAGE', validate: compose(number, percentage) },
]

export const payFields: SingleFieldItem[] = [
  {
    formName: 'bank_account_number',
    label: 'LABEL_BANK_ACCOUNT_NUMBER',
    type: 'number',
    validate: compose(required, number),
  },
  { formName: 'monthly_salary', label: 'LABEL_MONTHLY_SALARY', type: 'number', validate: compose(required, number) },
]

export const residenceFields: SingleFieldItem[] = [
  { formName: 'nationality', label: 'LABEL_NATIONALITY' },
  { formName: 'residence_permit', label: 'LABEL_RESIDENCE_PERMIT' },
  { formName: 'ahv_number', label: 'LABEL_AHV_NUMBER', type: 'number' },
]

/** The fields of each step. Only the staff have a record of employment, pay and residence. */
export const listSteps = (role: UserRole, hasRecord: boolean) => [
  [...listPersonalFields(role), ...addressFields],
  ...returnIf(hasRecord, [...employmentFields, ...payFields], residenceFields),
]

type Fault = { step: number; name: string; error: string }

/**
 * What is wrong in a form of several steps. Everything on the step from which somebody saves has to be right; of the
 * others only what was changed, so that nobody is held up by what they have never looked at.
 */
export const findFaults = (steps: SingleFieldItem[][], values: object, start: object, savedFrom?: number): Fault[] =>
  steps.flatMap((fields, step) =>
    fields.flatMap(({ formName: name, validate }) => {
      const value = getIn(values, name)
      const isChecked = step === savedFrom || (value ?? '') !== (getIn(start, name) ?? '')
      const error = isChecked && validate?.(value, values)
      return typeof error === 'string' ? { step, name, error } : []
    }),
  )

/** The same as the form wants it: each error at the place of its field. */
export const toErrors = (faults: Fault[]) =>
  faults.reduce<object>((errors, { name, error }) => setIn(errors, name, error)!, {})

/** A profile in the form, where a percentage is typed. */
export type ProfileValues = Omit<UserProfile, 'work_percentage'> & { work_percentage?: string }

export const toValues = (profile: UserProfile, editsDiscount: boolean): ProfileValues => ({
  ...withDefaults(profile),
  work_percentage: profile.work_percentage?.toString(),
  ...(editsDiscount && { discount_type: profile.discount_type ?? 0 }),
})

/** What is saved: the whole profile, but for what the form has filled in beforehand and nobody has touched. */
export function toProfile({ work_percentage, ...values }: ProfileValues, profile: UserProfile): UserProfile {
  const start = withDefaults(profile)
  const isTouched = (name: 'phone' | 'addresses') => JSON.stringify(values[name]) !== JSON.stringify(start[name])
  return {
    ...values,
    phone: isTouched('phone') ? values.phone : profile.phone,
    addresses: isTouched('addresses') ? values.addresses : profile.addresses,
    work_percentage: work_percentage ? Number(work_percentage) : undefined,
  }
}

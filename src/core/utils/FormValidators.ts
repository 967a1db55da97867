import { CommonValidators, type FieldError } from './CommonValidators'
import { PhoneUtils } from './PhoneUtils'

export type { FieldError, Validator } from './CommonValidators'

/** Every check that a form field can have. */
export const FormValidators = {
  ...CommonValidators,

  phone: (value: unknown): FieldError =>
    !value || PhoneUtils.validatePhoneNumber(String(value)) ? undefined : 'ERROR_INVALID_PHONE',
}

/** A field's error: a key of the texts or a finished text; nothing when the value passes. */
export type FieldError = string | undefined
export type Validator = (value: unknown, allValues?: object) => FieldError | Promise<FieldError>

const emailForm = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i

/** Characters of a text or entries of a list. */
const lengthOf = (value: unknown) => (value as { length?: number } | null | undefined)?.length ?? 0

/** The field checks that need nothing else, for the pages that have to open fast; `FormValidators` has them all. */
export const CommonValidators = {
  /** A text of blanks and an empty list pass; 0 and an unticked box don't. */
  required: (value: unknown): FieldError => (value ? undefined : 'ERROR_REQUIRED'),

  arrayMinLength: (value: unknown): FieldError =>
    Array.isArray(value) && value.length === 0 ? 'ERROR_REQUIRED' : undefined,

  /** Digits only: no sign, no decimal point. */
  number: (value: unknown): FieldError => (/^\d+$/.test(String(value)) ? undefined : 'ERROR_NOT_NUMBER'),

  percentage(value: unknown): FieldError {
    const percent = Number.parseFloat(String(value))
    return percent >= 0 && percent <= 100 ? undefined : 'ERROR_INVALID_PERCENTAGE'
  },

  email: (value: unknown): FieldError => (!value || emailForm.test(String(value)) ? undefined : 'ERROR_INVALID_EMAIL'),

  minLength:
    (minimum: number, message = 'ERROR_MIN_LENGTH') =>
    (value: unknown): FieldError =>
      lengthOf(value) < minimum ? message : undefined,

  maxLength:
    (maximum: number, message = 'ERROR_MAX_LENGTH') =>
    (value: unknown): FieldError =>
      lengthOf(value) > maximum ? message : undefined,

  minSpecialChars:
    (minimum: number) =>
    (value: unknown): FieldError => {
      const found = String(value).match(/[!@#$%^&*(),.?":{}|<>]/g) ?? []
      return value && found.length < minimum ? 'ERROR_MIN_SPECIAL_CHARS' : undefined
    },

  /** Compares with the form's `password`. */
  confirmPassword: (value: unknown, allValues?: object): FieldError =>
    value === (allValues as { password?: unknown } | undefined)?.password ? undefined : 'ERROR_PASSWORD_MISMATCH',

  /** The first error of its members; those after it aren't asked. One that asks the school therefore comes last. */
  compose:
    (...validators: Validator[]): Validator =>
    (value, allValues) => {
      for (const validate of validators) {
        const error = validate(value, allValues)
        if (error) return error
      }
    },
}

/** A field's error: a key of the texts or a finished text; nothing when the value passes. */
export type FieldError = string | undefined
export type Validator = (value: unknown, allValues?: object) => FieldError | Promise<FieldError>

const emailForm = /^[a-z0-9._%+-]+@[a-z0-9.-]+\.[a-z]{2,}$/i

export const FormValidators = {
  /** A text of blanks and an empty list pass; 0 and an unticked box don't. */
  required: (value: unknown): FieldError => (value ? undefined : 'ERROR_REQUIRED'),

  email: (value: unknown): FieldError => (!value || emailForm.test(String(value)) ? undefined : 'ERROR_INVALID_EMAIL'),

  /** The first error of its members; those after it aren't asked. */
  compose:
    (...validators: Validator[]): Validator =>
    (value, allValues) => {
      for (const validate of validators) {
        const error = validate(value, allValues)
        if (error) return error
      }
    },
}

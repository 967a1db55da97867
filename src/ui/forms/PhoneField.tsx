import { FormValidators, type Validator } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'

const { compose, required, phone } = FormValidators

type PhoneFieldProps = {
  name: string
  testID?: string
  /** Of the people who are entered beside this one. */
  others?: string[]
  /** Keeps the number without blanks in place of its international form. */
  isPlain?: boolean
}

const digits = (number: unknown) => String(number).replace(/\D/g, '')

/** A form's field for a phone number, which is kept in its international form. */
export function PhoneField({ name, testID = 'phoneInput', others = [], isPlain = false }: PhoneFieldProps) {
  const findOther: Validator = number =>
    others.some(other => digits(other) === digits(number)) ? 'This number is already taken' : undefined
  return (
    <LuField name={name} validate={compose(required, phone, findOther)}>
      {({ onChange, ...input }) => (
        <LuInput
          {...input}
          type="tel"
          label="LABEL_PHONE_NUMBER"
          testID={testID}
          onChange={text => onChange(isPlain ? text : PhoneUtils.formatPhoneNumber(text))}
        />
      )}
    </LuField>
  )
}

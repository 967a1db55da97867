import type { Validator } from '@/core/utils/CommonValidators'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'

type PasswordFieldProps = {
  name: string
  label?: string
  validate: Validator
  /** Keeps browsers from filling in the old one. */
  isNew?: boolean
}

/** A form's field for a password, which whoever types it can have a look at. */
export const PasswordField = ({ name, label = 'LABEL_PASSWORD', validate, isNew }: PasswordFieldProps) => (
  <LuField name={name} validate={validate}>
    {input => (
      <LuInput
        {...input}
        testID={name}
        nativeID={name}
        label={label}
        type={isNew ? 'newPassword' : 'password'}
        isPassword
      />
    )}
  </LuField>
)

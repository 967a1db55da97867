import { FormValidators } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'

const { compose, required, phone } = FormValidators

/** A form's field for a phone number, which is kept in its international form. */
export const PhoneField = ({ name }: { name: string }) => (
  <LuField name={name} validate={compose(required, phone)}>
    {({ onChange, ...input }) => (
      <LuInput
        {...input}
        type="tel"
        label="LABEL_PHONE_NUMBER"
        testID="phoneInput"
        onChange={text => onChange(PhoneUtils.formatPhoneNumber(text))}
      />
    )}
  </LuField>
)

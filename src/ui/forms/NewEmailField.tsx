import { useState } from 'react'
import { useLazyCheckEmailQuery } from '@/core/api/session'
import { CommonValidators, type Validator } from '@/core/utils/CommonValidators'
import { LuField } from '@/ui/fields/LuField'
import { LuInput, type LuInputProps } from '@/ui/fields/LuInput'

const { compose, required, email } = CommonValidators
const takenError = 'ERROR_EMAIL_TAKEN'

type NewEmailFieldProps = Omit<LuInputProps, 'label' | 'value' | 'onChange'> & {
  name: string
  label?: string
  /** A blank passes, too. */
  isOptional?: boolean
  /** Whether it is that of the person who is entered all the same, told by all values of the form. */
  isOwn?: (values: object) => boolean
  /** Of the people who are entered beside this one. */
  others?: string[]
}

/** A form's field for an address at which nobody has an account yet. */
export function NewEmailField({
  name,
  label = 'LABEL_EMAIL',
  isOptional = false,
  isOwn,
  others = [],
  ...line
}: NewEmailFieldProps) {
  const [checkEmail] = useLazyCheckEmailQuery()
  // Every key press in any field asks all of them again; an error that is known must not blink meanwhile.
  const [taken] = useState(() => new Set<unknown>())

  async function askSchool(address: unknown) {
    // When the school can't tell, the invitation itself will.
    const { data: isTaken } = await checkEmail({ email: String(address) }, true)
    if (isTaken) taken.add(address)
    return isTaken ? takenError : undefined
  }
  const findOwner: Validator = (address, values = {}) => {
    if (isOwn?.(values)) return undefined
    return taken.has(address) ? takenError : askSchool(address)
  }

  const findOther: Validator = address =>
    others.some(other => other.toLowerCase() === String(address).toLowerCase()) ? takenError : undefined

  const validate = compose(required, email, findOther, findOwner)
  return (
    <LuField
      name={name}
      validate={(address, values) => (address || !isOptional ? validate(address, values) : undefined)}
    >
      {input => <LuInput {...input} type="emailAddress" label={label} testID="emailInput" {...line} />}
    </LuField>
  )
}

import { useState } from 'react'
import { useLazyCheckEmailQuery } from '@/core/api/session'
import { FormValidators, type Validator } from '@/core/utils/FormValidators'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'

const { compose, email, required } = FormValidators
const takenError = 'ERROR_EMAIL_TAKEN'

type NewEmailFieldProps = {
  name: string
  /** Whether the one who is entered, told by all values of the form, has the address already. */
  isOwn?: (values: object) => boolean
}

/** An address at which nobody has an account yet. */
export function NewEmailField({ name, isOwn }: NewEmailFieldProps) {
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

  return (
    <LuField name={name} validate={compose(required, email, findOwner)}>
      {input => <LuInput {...input} type="emailAddress" label="LABEL_EMAIL" testID="emailInput" />}
    </LuField>
  )
}

import { useState } from 'react'
import { useForm } from 'react-final-form'
import { View } from 'react-native'
import { useLazyCheckEmailQuery } from '@/core/api/session'
import { PICKUP_RELATIONSHIPS } from '@/core/enums/students'
import { FormValidators, type Validator } from '@/core/utils/FormValidators'
import { PhoneUtils } from '@/core/utils/PhoneUtils'
import { takeFocus } from '@/ui/basics/takeFocus'
import { UIText } from '@/ui/basics/UIText'
import { LuDropdown } from '@/ui/fields/LuDropdown'
import { LuField } from '@/ui/fields/LuField'
import { LuInput } from '@/ui/fields/LuInput'
import { EditorArea } from '@/ui/forms/EditorForm'
import { CardGrid } from '@/ui/layout/CardGrid'
import { themed } from '@/ui/theme/theme'

type OpenPickupProps = {
  name: string
  /** Where the form around it holds this person, such as "guardians[0]". */
  path: string
  isNew: boolean
  onCancel: () => void
}

const { compose, required, email, phone } = FormValidators

const useStyles = themed(theme => ({
  box: {
    gap: theme.space(5),
    padding: theme.space(4),
    borderWidth: 1,
    borderRadius: 2,
    borderColor: theme.color('primary.500'),
  },
}))

/** The fields of one pickup person. The e-mail address is the account's and stands once the person is invited. */
export function OpenPickup({ name, path, isNew, onCancel }: OpenPickupProps) {
  const styles = useStyles()
  const form = useForm()
  const profile = `${path}.profile_attributes`
  return (
    <View role="group" aria-label={name} style={styles.box}>
      {/* Where a keyboard is at hand, the form passes the focus on to its first field. */}
      <View ref={takeFocus} tabIndex={-1}>
        <UIText heading={3} size={16} weight="semiBold" numberOfLines={1}>
          {name}
        </UIText>
      </View>
      <EditorArea onSend={form.submit} submitText={isNew ? 'BTN_ADD' : 'BTN_SAVE'} onCancel={onCancel}>
        <CardGrid columns={{ base: 1, lg: 2 }}>
          <LuField name={`${profile}.first_name`} validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name={`${profile}.last_name`} validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
          <LuField name={`${profile}.relation`} validate={required}>
            {input => (
              <LuDropdown {...input} label="LABEL_RELATIONSHIP" testID="selectRelation" items={PICKUP_RELATIONSHIPS} />
            )}
          </LuField>
          {isNew && <EmailField name={`${path}.email`} />}
          <LuField name={`${profile}.phone`} validate={compose(required, phone)}>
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
        </CardGrid>
      </EditorArea>
    </View>
  )
}

const takenError = 'ERROR_EMAIL_TAKEN'

/** An address at which nobody has an account yet. */
function EmailField({ name }: { name: string }) {
  const [checkEmail] = useLazyCheckEmailQuery()
  // Every key press in any field asks all of them again; an error that is known must not blink meanwhile.
  const [taken] = useState(() => new Set<unknown>())

  async function askSchool(address: unknown) {
    // When the school can't tell, the invitation itself will.
    const { data: isTaken } = await checkEmail({ email: String(address) }, true)
    if (isTaken) taken.add(address)
    return isTaken ? takenError : undefined
  }
  const findOwner: Validator = address => (taken.has(address) ? takenError : askSchool(address))

  return (
    <LuField name={name} validate={compose(required, email, findOwner)}>
      {input => <LuInput {...input} type="emailAddress" label="LABEL_EMAIL" testID="emailInput" />}
    </LuField>
  )
}

import { useState } from 'react'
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
import { CardGrid } from '@/ui/layout/CardGrid'
import { EditorForm, type EditorFormProps } from '@/ui/overlays/EditorForm'
import type { FormOwner } from '@/ui/overlays/formSession'
import { themed } from '@/ui/theme/theme'
import type { PickupRow } from './pickupRows'

type OpenPickupProps = FormOwner<PickupRow> & {
  name: string
  pickup: PickupRow
  /** What was typed before another row was opened. */
  unsent: EditorFormProps<PickupRow>['unsent']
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
export function OpenPickup({ name, pickup, ...form }: OpenPickupProps) {
  const styles = useStyles()
  return (
    <View role="group" aria-label={name} style={styles.box}>
      {/* Where a keyboard is at hand, the form passes the focus on to its first field. */}
      <View ref={takeFocus} tabIndex={-1}>
        <UIText heading={3} size={16} weight="semiBold" numberOfLines={1}>
          {name}
        </UIText>
      </View>
      <EditorForm<PickupRow> {...form} initialValues={pickup} submitText={pickup._id ? 'BTN_SAVE' : 'BTN_ADD'}>
        <CardGrid columns={{ base: 1, lg: 2 }}>
          <LuField name="profile_attributes.first_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_FIRST_NAME" testID="firstNameInput" />}
          </LuField>
          <LuField name="profile_attributes.last_name" validate={required}>
            {input => <LuInput {...input} label="LABEL_LAST_NAME" testID="lastNameInput" />}
          </LuField>
          <LuField name="profile_attributes.relation" validate={required}>
            {input => (
              <LuDropdown {...input} label="LABEL_RELATIONSHIP" testID="selectRelation" items={PICKUP_RELATIONSHIPS} />
            )}
          </LuField>
          {!pickup._id && <EmailField />}
          <LuField name="profile_attributes.phone" validate={compose(required, phone)}>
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
      </EditorForm>
    </View>
  )
}

const takenError = 'ERROR_EMAIL_TAKEN'

/** An address at which nobody has an account yet. */
function EmailField() {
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
    <LuField name="email" validate={compose(required, email, findOwner)}>
      {input => <LuInput {...input} type="emailAddress" label="LABEL_EMAIL" testID="emailInput" />}
    </LuField>
  )
}
